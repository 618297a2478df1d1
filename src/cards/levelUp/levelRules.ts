/** These rules give the costs of levels and of a reset. The client and the realm both use them. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';

declare module '@/config/tables' {
  interface GlobalParams {
    /** Up to the second number, a tap gives several levels. */
    level5Open: [range: [from: number, to: number]];
    breakActivation: [levels: number[]];
    /** A reset costs from this level on, and more after each interval. */
    cardResetLv: number;
    cardResetInLv: number;
    cardResetSpends: Goods[];
    cardResetInSpends: Goods[];
  }
}

const BATCH = 5;

const rowOf = (level: number) => gxls.getter.getByIdAndName(EXlsName.CARD_LEVEL, level);

/** The highest card level that a player of this level can reach. */
export const cardLevelCap = (playerLv: number): number =>
  gxls.getter.getByIdAndName(EXlsName.BIG_LEVEL, 10 * Math.ceil(playerLv / 10))?.cardLimit ?? 1;

export const breakLevels = (): number[] => gxls.getter.getGlobalParamById('breakActivation')?.[0] ?? [];

/** The next level that is left by a breakthrough, or 0. */
export const nextBreakLevel = (lv: number): number => breakLevels().find((each) => each >= lv) ?? 0;

/** The cost of all levels and breakthroughs between two levels, one entry for each item. */
export function levelCost(from: number, to: number): Goods[] {
  const rows = Array.from({ length: Math.max(0, to - from) }, (_, step) => rowOf(from + step));
  return gxls.getter.addXlsGoods(rows.flatMap((row) => [...(row?.levelSpend ?? []), ...(row?.breakSpend ?? [])]));
}

/** How much of one item those levels cost. */
export const levelCostIn = (item: number, from: number, to: number): number =>
  levelCost(from, to).find(([id]) => id === item)?.[1] ?? 0;

export interface LevelStep {
  uplv: number;
  spendList: Goods[];
  isBreak: boolean;
}

/**
 * Returns the step for the next tap: a breakthrough, or as many levels of a batch as the player can pay, but at least
 * one.
 */
export function nextLevelStep(lv: number, cap: number, held: (item: number) => number): LevelStep {
  const isBreak = !!rowOf(lv)?.breakSpend;
  const batchesUpTo = gxls.getter.getGlobalParamById('level5Open')?.[0][1] ?? 0;
  const most = isBreak ? 1 : Math.min(BATCH, batchesUpTo - lv, cap - lv);
  const isPlain = (level: number) => !!rowOf(level)?.levelSpend && !rowOf(level)?.breakSpend;
  const canPay = (to: number) => levelCost(lv, to).every(([item, num]) => held(item) >= num);
  let uplv = 1;
  while (uplv < most && isPlain(lv + uplv) && canPay(lv + uplv + 1)) uplv++;
  return { uplv, spendList: levelCost(lv, lv + uplv), isBreak };
}

/** The price of taking a card of this level back to its first; low levels are free. */
export function resetPrice(lv: number): Goods[] {
  const { getter } = gxls;
  const above = lv - (getter.getGlobalParamById('cardResetLv') ?? 100);
  if (above < 0) return [];
  const steps = Math.floor(above / (getter.getGlobalParamById('cardResetInLv') ?? 50));
  return getter.addXlsGoods([
    ...(getter.getGlobalParamById('cardResetSpends') ?? []),
    ...(steps ? getter.arrayMultiplyByTimes(getter.getGlobalParamById('cardResetInSpends'), steps) : []),
  ]);
}
