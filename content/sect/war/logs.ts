// The lines of the war's records. Fights name the enemy, the place and what was lost or taken.
import { EXlsName } from '@/config/xlsName';
import { EWarLog } from '@/sect/war/records/warLogs';
import { t, table } from '../../table';

const ITEM = '%|globalItem_txtItem&txtItem_name%|';
const PLACE = '%|txtDesc_name%|';

export default table(EXlsName.TXT_LOG, [
  // A garrison of the player's was attacked.
  { id: EWarLog.HELD, _desc: t(`%s的%s前来进犯，你的第%s队守住了${PLACE}。`, `%s: %s attacked. Your group %s has held its place: ${PLACE}.`) },
  { id: EWarLog.ROUTED, _desc: t(`%s的%s来袭，你的第%s队在${PLACE}溃散。`, `%s: %s attacked, and your group %s was routed. Place: ${PLACE}.`) },
  { id: EWarLog.PLACE_LOST, _desc: t(`%s的%s击溃你的第%s队，夺走了${PLACE}。`, `%s: %s routed your group %s and took its place: ${PLACE}.`) },
  // The player attacked a garrison.
  { id: EWarLog.BEAT, _desc: t(`击溃%s的%s，战于${PLACE}。`, `%s: you routed %s. Place: ${PLACE}.`) },
  { id: EWarLog.BEATEN, _desc: t(`不敌%s的%s，败于${PLACE}。`, `%s: %s threw you back. Place: ${PLACE}.`) },
  { id: EWarLog.TAKEN, _desc: t(`%s的%s已无力再守，${PLACE}归你盟所有！`, `%s: %s could hold no longer. It is yours: ${PLACE}!`) },
  // Guardians.
  { id: EWarLog.GUARD_UNHURT, _desc: t('%s的%s扰我山门，守阵灵兽毫发无伤。', '%s: %s came to our gate. The guardian has not a scratch.') },
  { id: EWarLog.GUARD_HURT, _desc: t('%s的%s重创我守阵灵兽，气血-%s。', '%s: %s struck our guardian. Health lost: %s.') },
  { id: EWarLog.STRUCK_GUARD, _desc: t('你重创了%s的守阵灵兽，气血-%s。', 'You struck the guardian of %s. Health lost: %s.') },
  { id: EWarLog.MISSED_GUARD, _desc: t('你未能伤及%s的守阵灵兽。', 'You could not hurt the guardian of %s.') },
  // Items, whose id is the second value.
  { id: EWarLog.ITEM_SUFFERED, _desc: t(`%s对我盟用了${ITEM}，${PLACE}受创。`, `%s used this on us: ${ITEM}. Hit: ${PLACE}.`) },
  { id: EWarLog.ITEM_USED, _desc: t(`%s使用了${ITEM}。`, `%s used: ${ITEM}.`) },
  { id: EWarLog.ITEM_FELL, _desc: t(`山门危急，%s的${ITEM}自行落下！`, `The gate was about to fall. Then %s’s ${ITEM} came down!`) },
  // Boxes.
  { id: EWarLog.BOX, _desc: t('%s打开了一只宝匣。', '%s opened a box.') },
  { id: EWarLog.SECT_BOX, _desc: t('%s打开了盟匣，所得已入盟库。', '%s opened a box for all of us. Its contents are in the sect’s bag.') },
  { id: EWarLog.SHARED, _desc: t('战事已毕，盟库所藏已分与众人。', 'The war is over, and the sect’s bag was shared out.') },
]); // prettier-ignore
