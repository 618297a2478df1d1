// The levels of the lantern road, for its screens and the realm.
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { type PriceList, risingPrices } from '@/items/prices';
import type { BoardRow } from '@/modes/miniGames/board/boardRows';
import { EFestivalTask, type FestivalMiniGameLevel, type FestivalTaskRow } from '../festivalTypes';

declare module '../../tables/parameterAccessor' {
  interface GreatFestiParams {
    /** Card flips in a run, and what each of their boxes holds. */
    gfYunYouNum: number;
    gfYunYouChallengeReward: Goods[];
    /** What fills the empty step slots. A run begins with full ones and some of it. */
    gfYunYouEvaluateSpend: Goods[];
    gfYunYouStart: Goods[];
    /** Free runs a day, how many more are sold, and the price of the first. */
    gfYunYouFree: number;
    gfYunYouBuy: number;
    gfYunYouBuySpend: Goods[];
  }
}

export type Levels = Record<number, FestivalMiniGameLevel>;

export const roadParams = () => gxls.getter.getGreatFestiBase();

export const levelRows = (): FestivalTaskRow[] =>
  getConfigByFilter(EXlsName.GREAT_FESTI_TASK, ({ type }) => type === EFestivalTask.LEVEL);

export const stonesOf = (level: number): BoardRow[] =>
  gxls.getter.getTempByIdAndName(EXlsName.TEMP_GREAT_FESTI_YUNYOU, level) ?? [];

/** Whether a level's best run has reached its score. */
export const isReached = ({ id, para }: FestivalTaskRow, levels: Levels = {}): boolean =>
  (levels[id]?.maxScore ?? 0) >= para;

/** Each level opens when the one before it is reached. */
export function isLevelOpen(id: number, levels: Levels = {}): boolean {
  const rows = levelRows();
  const index = rows.findIndex((row) => row.id === id);
  return index === 0 || (index > 0 && isReached(rows[index - 1]!, levels));
}

/** Each further run of a day costs more. */
export const runPrices: PriceList = (bought) => {
  const { gfYunYouBuySpend: first = [] } = roadParams();
  return risingPrices(first, first)(bought);
};
