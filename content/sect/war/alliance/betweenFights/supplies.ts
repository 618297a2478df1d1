// What the alliance war pays and takes besides its fights: grain, dew and merit, the packs and the shop.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { ERechargeType } from '@/core/constants/recharge';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { idsOf } from '../../../../ids';
import { items } from '../../../../items/items';
import { goods, shop } from '../../../../items/shops/define';
import { foundAt } from '../../../../items/sources';
import { CHOICE, CORE, ELIXIR, JADE, LAMP, LANTERN, STAR_SOUL, STONES, THRESHOLD } from '../../../../recharge/goods';
import { type Sale, sales } from '../../../../recharge/sale';
import { t, table } from '../../../../table';
import { DRUM, THUNDER } from '../goods';

/** The ids from 6000 on belong to this folder. */
export const id = idsOf('sectWar');
export const ASSIST_LINK = 1092;
export const DONATION_LINK = 1093;
export const TREE_LINK = 8380;
export const SHOP_LINK = 8381;

/** Feeds the defenders of the sect's city. */
export const GRAIN = id(6001);
/** Opens the buds of the jade tree. */
export const DEW = id(6002);
/** Earned by whoever serves the alliance, and taken by its shop. */
export const MERIT = id(6003);
export const MERIT_BAR = id(6004);
export const DEW_BAR = id(6005);

export const grain = (num: number): Goods => [GRAIN, num];
export const dew = (num: number): Goods => [DEW, num];
export const merit = (num: number): Goods => [MERIT, Math.round(num)];

export const things = items([
  {
    id: GRAIN, type: EBagType.ACTIVITY, icon: 'grain-bundle.gold', quality: 4,
    name: t('军粮', 'Army grain'),
    desc: t('守城将士的口粮。万盟争霸中捐给本盟城池，可令其大为坚固。', 'Bread for those on the wall. Donate it to your sect\'s city in the war of the alliances, and the city grows much stronger.'),
  },
  {
    id: DEW, type: EBagType.ACTIVITY, icon: 'dew.azure', quality: 4,
    name: t('菩提露', 'Bodhi dew'),
    desc: t('晨间凝于玉菩提叶尖。滴在花苞上，花苞便会绽放。', 'Gathers on the leaves of the jade tree at dawn. A bud that it falls on will open.'),
  },
  {
    id: MERIT, type: EBagType.ACTIVITY, icon: 'ribbon-medal.ember', quality: 5,
    name: t('盟功', 'Alliance merit'),
    desc: t('为联盟出力之凭证，可在盟功铺换取珍物。', 'Proof that you have served the alliance. The merit store takes nothing else.'),
  },
]); // prettier-ignore

export const bars = table(
  EXlsName.ITEM_MONITOR,
  [
    { id: MERIT_BAR, items: [MERIT, GRAIN], pos: [[0, 0]] },
    { id: DEW_BAR, items: [DEW, MERIT], pos: [[0, 0]] },
  ],
  { items: EXlsName.GLOBAL_ITEM },
);

const { DAY, WEEK } = ELimitTimeType;
const packs: (Omit<Sale, 'id' | 'type'> & { number: number })[] = [
  { number: 6010, name: t('每日盟礼', 'A gift a day'), money: 0, limit: 1, limitType: DAY, goods: [dew(3), grain(1), [STONES, 20_000]] },
  { number: 6011, name: t('朝露一瓶', 'A flask of dew'), money: 0, price: [merit(30)], limit: 5, limitType: WEEK, goods: [dew(4)] },
  { number: 6012, name: t('仓廪初实', 'The first sacks'), money: 6, limit: 2, limitType: WEEK, goods: [[JADE, 60], grain(6), dew(4)] },
  { number: 6013, name: t('鼓角齐鸣', 'Drums and horns'), money: 30, limit: 2, limitType: WEEK, goods: [[JADE, 300], [DRUM, 10], [THUNDER, 2], grain(10)] },
  { number: 6014, name: t('菩提满枝', 'The tree in bloom'), money: 98, limit: 2, limitType: WEEK, goods: [[JADE, 980], dew(60), [STAR_SOUL, 40]] },
  { number: 6015, name: t('万盟来朝', 'All alliances come'), money: 198, limit: 1, limitType: WEEK, goods: [[JADE, 1980], dew(80), [THUNDER, 8], [LAMP, 12]] },
]; // prettier-ignore

/** The packs of the war. One costs merit, so that a player without purchases can fill a gap. */
export const offers = sales(
  packs.map(({ number, ...pack }) => ({ ...pack, id: id(number), type: ERechargeType.WMZB })),
);

export const exchange = [
  shop({ id: EShopId.SHOP9, refreshType: EShopRefreshType.WEEK, linkId: SHOP_LINK, moneyBarId: MERIT_BAR }),
  ...goods(EShopId.SHOP9, id, [
    [6030, dew(1), merit(10), { maxNum: 20 }],
    [6031, grain(1), merit(15), { maxNum: 20 }],
    [6032, [DRUM, 1], merit(20), { maxNum: 10 }],
    [6033, [THUNDER, 1], merit(60), { maxNum: 5 }],
    [6034, [CHOICE, 1], merit(480), { maxNum: 1 }],
    [6035, [LAMP, 1], merit(160), { maxNum: 6 }],
    [6036, [LANTERN, 1], merit(70), { maxNum: 10 }],
    [6037, [STAR_SOUL, 8], merit(90), { maxNum: 15 }],
    [6038, [THRESHOLD, 20], merit(60), { maxNum: 15 }],
    [6039, [CORE, 2500], merit(50), { maxNum: 20 }],
    [6040, [ELIXIR, 1], merit(80), { maxNum: 8 }],
    [6041, [STONES, 60_000], merit(30), { maxNum: 20 }],
  ], { refreshType: EShopRefreshType.WEEK }),
]; // prettier-ignore

export const sources = [foundAt(ASSIST_LINK, [GRAIN, DEW, MERIT]), foundAt(SHOP_LINK, [GRAIN, DEW, DRUM, THUNDER])];
