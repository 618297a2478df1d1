import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { parameters } from '../../parameters';
import { CASKET, CHOICE, CORE, ELIXIR, JADE, LAMP, LANTERN, PILL, STONES, THRESHOLD } from '../../recharge/goods';
import { layer, layers, links } from '../../shell/link';
import { t, table, texts } from '../../table';
import { activityParameters } from '../define';

const LINK = 8604;
const LEVEL = 7;

const stages: [days: number, atOnce: Goods, forActivity: Goods][] = [
  [1, [LANTERN, 5], [STONES, 30000]],
  [1, [JADE, 100], [LAMP, 1]],
  [1, [CORE, 800], [ELIXIR, 1]],
  [2, [PILL, 5], [THRESHOLD, 60]],
  [2, [CASKET, 2], [CHOICE, 1]],
]; // prettier-ignore

export default table(
  EXlsName.SERVER_GIFT,
  stages.map(([days, first, second], index) => ({ id: index + 1, days, reward1: [first], reward2: [second] })),
  { reward1: EXlsName.GLOBAL_ITEM, reward2: EXlsName.GLOBAL_ITEM },
);
export const terms = activityParameters({ serverGiftContinue: stages.reduce((sum, [days]) => sum + days, 0) });
export const popUp = parameters({ serverGiftLevel: LEVEL });

export const way = links([
  { id: LINK, key: 'lyActivityNewServerGift', level: LEVEL, name: t('开天贺礼', 'Gifts of dawn') },
]);
export const frame = layers([layer('lyActivityNewServerGift', LINK)]);

export const words = texts({
  ActivityGiftBtnState: [t('领取', 'Claim'), t('已领取', 'Claimed'), t('前往', 'Go')],
  ActivityGiftTitle: [t('见面礼', 'A welcome'), t('活跃礼', 'For a busy day')],
  ActivityGiftHuoYue: t('每日活跃 %s/%s', 'Daily activity %s/%s'),
  ActivityGiftNextTitle: t('第%s阶段', 'Stage %s'),
  ActivityGiftNextTime: t('第%s阶段将于%s后开启', 'Stage %s begins in %s'),
  SERVER_GIFT_NOW: t('本阶段', 'This stage'),
  SERVER_GIFT_LEFT: t('未领取', 'Left over'),
  SERVER_GIFT_NEXT: t('下一阶段', 'Next stage'),
  SERVER_GIFT_TEXT: t('新界初开，晨光七日，日日有礼。', 'A new world dawns. For seven days each light brings a gift.'),
}); // prettier-ignore
