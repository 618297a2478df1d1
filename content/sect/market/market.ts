import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { idsOf } from '../../ids';
import { t, table, texts } from '../../table';

const id = idsOf('sect');
const ICON = '<img src=%s width=28 height=28 align=center/>';

/** What the seller says, from the full price down. */
export const remarks = table(EXlsName.TXT_DESC, [
  { id: id(4003), desc: t('此乃镇店之宝，一文也不能少！', 'The jewel of my stall. Not one jade less!') },
  { id: id(4004), desc: t('哎，诸位莫要一起开口……', 'Please, not all at once…') },
  { id: id(4005), desc: t('再砍下去，老身只能喝西北风了。', 'Any lower, and I dine on the north wind.') },
  { id: id(4006), desc: t('拿走拿走！别告诉旁人是我卖的。', 'Take it, take it! Just tell nobody who sold it.') },
]);

export const statusCodes = table(EXlsName.RC, [
  { id: EStatusCode.SECT_BARGAINED, type: 0, txt: t('今日已砍过价', 'You have bargained today') },
]);

export default texts({
  LYZMBARGAINIRG_0: t(`%s/%s位同门已砍价，共省下${ICON}%s`, `%s of %s have bargained: ${ICON}%s off`),
  LYZMBARGAINIRG_1: t(`以${ICON}%s购下珍宝？`, `Buy the treasure for ${ICON}%s?`),
  LYZMBARGAINIRG_2: t('尚有同门未砍价，再等等会更便宜。', 'Not everybody has bargained yet. It may become cheaper.'),
  LYZMBARGAINIRG_3: t(`砍去${ICON}%s`, `${ICON}%s off`),
  LYZMBARGAINIRG_4: [t('砍价', 'Bargain'), t('购买', 'Buy'), t('已购', 'Bought')],
  LYZMBARGAINIRG_5: t('还没有人开口。不妨由你先来', 'Nobody has said a word yet. Begin'),
  LYZMBARGAINIRG_6: t('未砍价者', 'Who is missing?'),
  LYZMBARGAINIRG_7: t('同门皆已砍价', 'Everybody has bargained'),
  LYZMBARGAINIRG_8: t('今日珍宝', "Today's treasure"),
  LYZMBARGAINIRG_9: t('原价', 'Full price'),
  LYZMBARGAINIRG_10: t(`一番唇舌，${ICON}%s`, `Well argued! ${ICON}%s`),
}); // prettier-ignore
