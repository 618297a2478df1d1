import type { SevenLoginRow } from '@/activities/opening/gifts/sevenLoginRules';
import { EXlsName } from '@/config/xlsName';
import { ESpecialRewardType } from '@/core/constants/goods';
import { itemOf } from '../../cards/cards';
import { CHOICE, JADE, LAMP } from '../../recharge/goods';
import { layer, layers, links } from '../../shell/link';
import { t, table, texts } from '../../table';

const { CARD, SHEN_QI, LING_BAO, ITEM } = ESpecialRewardType;
const [AZURE_FOX, LUO_GODDESS] = [3101, 5401];
const [PEARL_OF_ICE, BELL] = [2, 1];
const LINK = 8601;

const days: Omit<SevenLoginRow, 'id'>[] = [
  { type: ITEM, reward: [LAMP, 3] },
  { type: SHEN_QI, reward: [PEARL_OF_ICE] },
  { type: ITEM, reward: [JADE, 200] },
  { type: CARD, reward: [itemOf(AZURE_FOX)] },
  { type: LING_BAO, reward: [BELL] },
  { type: ITEM, reward: [CHOICE, 1] },
  { type: CARD, reward: [itemOf(LUO_GODDESS)] },
];

export default table(
  EXlsName.SEVEN_LOGIN,
  days.map((day, index) => ({ id: index + 1, ...day })),
);

export const way = links([{ id: LINK, key: 'lyXSSevenLogin', name: t('七夜灯', 'Seven lanterns'), level: 5 }]);
export const frame = layers([layer('lyXSSevenLogin', LINK)]);

export const words = texts({
  SEVEN_LOGIN_TEXT: t('每登录一日，便亮一盏灯', 'Each day lights a lantern'),
  SEVEN_LOGIN_DAY: t('第%s日', 'Day %s'),
}); // prettier-ignore
