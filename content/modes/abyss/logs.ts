import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { t, table } from '../../table';

const EVENT = '%|txtDesc_name%|';

export default table(EXlsName.TXT_LOG, [
  { id: ELogId.ABYSS_WON, _desc: t(`击败“${EVENT}”`, `You won against: ${EVENT}`) },
  { id: ELogId.ABYSS_FOUND, _desc: t(`途中所得：${EVENT}`, `Found on the way: ${EVENT}`) },
  { id: ELogId.ABYSS_HELPED, _desc: t(`队友替你击败了“${EVENT}”`, `A team-mate won for you against: ${EVENT}`) },
  { id: ELogId.ABYSS_TEAM_WON, _desc: t(`%s 击败了“${EVENT}”`, `%s won against: ${EVENT}`) },
  { id: ELogId.ABYSS_TEAM_HELP, _desc: t(`%s 应求援击败了“${EVENT}”`, `%s came to help and won against: ${EVENT}`) },
  {
    id: ELogId.MAIL_ABYSS_HELP,
    title: t('深渊求援所得', 'Won for you in the abyss'),
    _desc: t(
      '上季深渊中，%s替你击败了强敌，战利品尚未领取，今随信附上。',
      'Last season %s beat an enemy for you in the abyss. You had not fetched the spoils, so here they are.',
    ),
  },
]);

export const statusCodes = table(EXlsName.RC, [
  { id: EStatusCode.ABYSS_EVENT_OPEN, type: 0, txt: t('先了结眼前之事', 'Deal with what stands before you first') },
  { id: EStatusCode.ABYSS_NO_STAMINA, type: 0, txt: t('灯油不足', 'Your lamp is out of oil') },
  { id: EStatusCode.ABYSS_ENEMY_RESTS, type: 0, txt: t('它正回洞休养，稍后再战', 'It has withdrawn. Come back later') },
]);
