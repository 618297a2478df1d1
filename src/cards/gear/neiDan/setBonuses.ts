/** These functions compute the combined bonuses of one card's pills. */
import { colorStr, gxls, sprintf_g } from '@/game';
import type { AttributeCell } from '@/config/rows/cards';
import { ink } from '@/ui/kit';
import type { NeiDanEntry } from '../gearTypes';
import { attrText } from '../kit';
import { getNeiDanBaseAttr, getNeiDanSuitData, neiDanParam } from './neiDanRules';
import { suitName } from './pillTexts';

const countOf = (pills: readonly NeiDanEntry[], suit: number) =>
  pills.filter(({ suitType }) => suitType === suit).length;

/** The summed main attributes, in the order of their ids. */
export const mainAttrs = (pills: readonly NeiDanEntry[]): AttributeCell =>
  gxls.getter
    .addXlsGoods(pills.flatMap(getNeiDanBaseAttr))
    .map(([attr, value]): [number, number] => [attr, value])
    .sort(([one], [other]) => one - other);

/** One line for each set bonus that counts. */
export const activeBonuses = (pills: readonly NeiDanEntry[]): string[] =>
  getNeiDanSuitData().flatMap((suit) =>
    suit.suitAttr
      .filter(([pieces]) => pieces <= countOf(pills, suit.type))
      .map(
        ([pieces, attr, value]) =>
          suitName(suit) + sprintf_g('LYNEIDAN_40', pieces) + colorStr(attrText(attr, value), ink.good),
      ),
  );

export const fullSuitOf = (pills: readonly NeiDanEntry[]) =>
  getNeiDanSuitData().find(({ type }) => countOf(pills, type) === neiDanParam('neiDanNum'));
