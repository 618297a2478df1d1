/** The wish event's tables, prices and odds. The realm shares them. */
import '@/activities/tables/parameterAccessor';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EDrawSpendType } from '@/core/constants/goods';
import { cardRowOf } from '../../cardValues';

interface WishParams {
  /** The items for one draw and for ten, and the jade for one. */
  xinYuanSpend: Goods[];
  xianYuSpend: Goods[];
  /** Draws a day that are free, and that jade can pay for. */
  xinYuanFree: number;
  xinYuanMax: number;
  /** The coins that each draw gives. */
  xinYuanScore: Goods;
  /** The price of uncovering a piece of the jigsaw. */
  pinTuSpend: Goods[];
}

declare module '@/activities/tables/parameterAccessor' {
  interface ActivityParams extends Partial<WishParams> {}
}

declare module '@/config/tables' {
  interface Tables {
    /** The id is the activity's; the items are item, count and weight. `headStart` draws count at the turn's beginning. */
    xinYuan: { id: number; items: Goods[]; headStart?: number };
    xinYuanItems: WishItemRow;
    xinYuanGift: WishPackRow;
    xinYuanCreditGift: WishPackRow;
  }
}

/** A card that can be wished for in the activity `type`. */
export interface WishItemRow {
  id: number;
  type: number;
  itemId: Goods[];
  weight: number;
  guarantees: number;
  /** What the screen shows of the pool, and what only this wish adds to it: item, number and weight. */
  preview?: Goods[];
  specialPool?: Goods[];
}

export interface WishPackRow {
  id: number;
  pay: number;
  reward: number;
  txtDesc: number;
}

export const WISH_LINK = 3060;
export const JIGSAW_PIECES = 9;

const NONE: WishParams = {
  xinYuanSpend: [],
  xianYuSpend: [],
  xinYuanFree: 0,
  xinYuanMax: 0,
  xinYuanScore: [0, 0],
  pinTuSpend: [],
};

export const wishParams = (): WishParams => ({ ...NONE, ...gxls.getter.getActivityParam() });

export const wishItemsOf = (activityId: number): WishItemRow[] =>
  rowsOf(EXlsName.XIN_YUAN_ITEMS).filter(({ type }) => type === activityId);

export const wishRewardsOf = (activityId: number): Goods[] =>
  gxls.getter.getByIdAndName(EXlsName.XIN_YUAN, activityId)?.items ?? [];

/** The event's pool with the wish as its high reward. */
export function wishPoolOf(activityId: number, { itemId, weight, guarantees, specialPool = [] }: WishItemRow) {
  const [item, num] = itemId[0]!;
  const highRewards: Goods[] = [[item, num, weight]];
  return { rewards: [...specialPool, ...wishRewardsOf(activityId)], highRewards, guarantees };
}

/** Whether a prize is the wish itself. Some pools also hold smaller numbers of the same item. */
export const isGranted = ({ itemId: [wish] }: Pick<WishItemRow, 'itemId'>, [id, num]: Goods): boolean =>
  id === wish?.[0] && num === wish[1];

export function wishPrice(type: EDrawSpendType, size: number): Goods[] {
  const { xinYuanSpend, xianYuSpend } = wishParams();
  if (type === EDrawSpendType.FREE) return [];
  if (type === EDrawSpendType.CURRENCY) return xianYuSpend.map(([id, num]) => [id, num * size]);
  return size === 1 ? xinYuanSpend.slice(0, 1) : xinYuanSpend.slice(1, 2);
}

/** A share in percent, rounded to three decimals and then cut to two. */
export const wishRate = (weight: number, total: number): number =>
  Math.floor(Math.round((weight / total) * 1e5) / 10) / 100;

/** The card that an item gives; nothing for other items. */
export function cardOfItem(itemId: number | undefined): { id: number; star: number } | undefined {
  const item = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, itemId);
  const card = item?.type === EBagType.CARD && Array.isArray(item.effectPara) && cardRowOf(item.effectPara[0]?.[0]);
  return card ? { id: card.id, star: item.star ?? card.initialStar } : undefined;
}
