import { gxls } from '../gxls';
import type { Goods, RowOf, TableName } from '../tables';
import { EXlsName } from '../xlsName';

/** All rows of a table as a new list, in the table's order; empty if the table is missing. */
export const rowsOf = <N extends TableName>(table: N): RowOf<N>[] =>
  Object.values<RowOf<N>>(gxls.getter.getConfigByName(table) ?? {});

export const getConfigByFilter = <N extends TableName>(table: N, test: (row: RowOf<N>) => boolean): RowOf<N>[] =>
  rowsOf(table).filter(test);

/** The first row that has these values. */
export function findXlsItemByParams<N extends TableName>(table: N, values: Partial<RowOf<N>>): RowOf<N> | undefined {
  const wanted = Object.entries(values) as [keyof RowOf<N>, unknown][];
  return rowsOf(table).find((row) => wanted.every(([cell, value]) => row[cell] === value));
}

/** The text of a row in one of the tables of texts; empty when there is none. */
export function getTxt(table: TableName, id: number | string | null | undefined, field = 'name'): string {
  const row = gxls.getter.getByIdAndName(table, id) as Record<string, unknown> | undefined;
  return String(row?.[field] ?? '');
}

/** A link's name, or another of its texts. */
export const linkTextOf = (link: number | undefined, field = 'name'): string =>
  getTxt(EXlsName.TXT_DESC, gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)?.txtDesc, field);

/** The goods of a GLOBAL_REWARD row; empty when there is none. */
export const goodsOf = (reward: number | undefined): Goods[] => gxls.getter.getRewardById(reward ?? 0) ?? [];

/** The goods for the ranks from `rankMin` to `rankMax`. */
export interface RankingReward {
  rankMin: number;
  rankMax: number;
  rewards: Goods[];
}

/** The `rankMax` of a band that has no end. */
const LAST_RANK = 9999;

/** A band of ranks as players read it: "7", "11-50" or "51+". */
export function ranksText(rankMin: number, rankMax: number): string {
  if (rankMin === rankMax) return String(rankMin);
  return rankMax >= LAST_RANK ? `${rankMin}+` : `${rankMin}-${rankMax}`;
}

/** The rank bands and their rewards, read from a TXT_LOG row. */
export function getRankingData(logId: number): RankingReward[] {
  const bands = (gxls.getter.getByIdAndName(EXlsName.TXT_LOG, logId)?.rankingReward ?? []) as [
    rewardId: number,
    lastRank: number,
  ][];
  return bands.map(([rewardId, rankMax], index) => ({
    rankMin: index ? bands[index - 1]![1] + 1 : rankMax,
    rankMax,
    rewards: goodsOf(rewardId),
  }));
}
