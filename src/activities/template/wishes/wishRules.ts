// What can be wished for in the events, and what a wish costs. The client and the realm share these rules.
import '@/activities/tables/parameterAccessor';
import '@/activities/template/godCard/godCardRows';
import { wishItemsOf, type WishItemRow, wishPoolOf } from '@/cards/recruit/wish/wishRules';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ETemplateActivityId } from '@/core/constants/activities';
import { type DrawPrices, drawPricesOf, ETopUp } from '../drawCosts';
import type { TemplateActivityInfo } from '../templateTypes';

/** The player's wish in one event, as the activity's record has it. */
export type WishState = NonNullable<TemplateActivityInfo['xinYuan']>;

/** Something that an event lets the player wish for. */
export interface Wish extends Pick<WishItemRow, 'guarantees' | 'weight'> {
  row: WishItemRow;
  itemId: number;
  itemNum: number;
  /** The card or the artifact that the item gives. */
  cId: number;
  preview: Goods[];
}

export const getXinYuanItemsByType = (activityId: number): Wish[] =>
  wishItemsOf(activityId).map((row) => {
    const [itemId, itemNum] = row.itemId[0]!;
    const { guarantees, weight, preview = [] } = row;
    return { row, itemId, itemNum, cId: gxls.getter.getEffectPara(itemId) ?? 0, guarantees, weight, preview };
  });

export const wishOf = (activityId: number, itemId: number | undefined): Wish | undefined =>
  getXinYuanItemsByType(activityId).find((wish) => wish.itemId === itemId);

/** Everything that a draw for this wish can bring, the wish first: item, number and weight. */
export function prizesOf({ row }: Wish): Goods[] {
  const { highRewards, rewards } = wishPoolOf(row.type, row);
  return [...highRewards, ...rewards];
}

/** The draws within which a wish is granted. */
export const drawsToGuarantee = ({ guarantees }: Wish, { curNum = 0 }: WishState): number =>
  Math.max(1, guarantees - curNum);

/** The draws that already count towards the guarantee when a turn begins. */
export const headStartOf = (activityId: number): number =>
  gxls.getter.getByIdAndName(EXlsName.XIN_YUAN, activityId)?.headStart ?? 0;

/** The prices of an event's wishes. The godcard has them among its own parameters. */
export function wishPricesOf(activityId: number): DrawPrices | undefined {
  if (activityId !== ETemplateActivityId.SHEN_KA) return drawPricesOf(activityId, ETopUp.REST);
  const { spend: [one, ten] = [], xianYuSpend = [], max = 0 } = gxls.getter.getShenKaChallengeParam();
  return one && ten && { items: [one, ten], currency: xianYuSpend[0], currencyMax: max, free: 1, topUp: ETopUp.ALL };
}

export const drawsUsed = ({ free, buy }: WishState) => ({ free, currency: buy });
