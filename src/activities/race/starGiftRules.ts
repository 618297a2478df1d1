// The star gifts of the race, for one card that the player chooses.
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { StarGiftRow } from '../tables/activityRows';

/** Stands for the chosen card in a paid gift while none is chosen. */
export const ANY_CARD = -1;

/** The items of the cards to choose from. */
export const candidateItems = (): number[] => gxls.getter.getActivityParam().starGiftChooseShenMo?.[0] ?? [];

/** The card that a candidate's item stands for; 0 for anything else. */
export function chosenCardOf(item: number): number {
  if (!candidateItems().includes(item)) return 0;
  const { effectPara } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, item) ?? {};
  return Array.isArray(effectPara) ? (effectPara[0]?.[0] ?? 0) : 0;
}

/** The goods of a gift with so many of the chosen card, or with `ANY_CARD` in its place. */
export function withChosenCard(goods: readonly Goods[], chosenItem: number, num: number): Goods[] {
  const others = goods.filter(([item]) => item !== ANY_CARD);
  return num ? [...others, [chosenItem || ANY_CARD, num]] : others;
}

/** The goods of a paid gift. One gift also holds the chosen card. */
export function starGiftGoods({ id, payReward }: StarGiftRow, chosenItem: number): Goods[] {
  const [special, num = 0] = gxls.getter.getActivityParam().starGiftSpecial?.[0] ?? [];
  return withChosenCard(goodsOf(payReward), chosenItem, id === special ? num : 0);
}
