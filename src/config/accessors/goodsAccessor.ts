import { registerAccessor, TableAccessor } from '../accessor';
import type { Goods } from '../tables';
import { EXlsName } from '../xlsName';
import { EXlsSeparator } from '../xlsSeparator';

export interface GoodsItem {
  id: number;
  num: number;
}

/** An entry of a range list: a value, the bound of its range, then any extra values. */
export type RangeEntry = readonly [value: number, bound: number, ...rest: number[]];

/** Rewards, costs and other lists of goods. */
export class GoodsLists extends TableAccessor {
  getRewardById(id: number): Goods[] | undefined {
    return this.xlsMethod.getByIdAndName(EXlsName.GLOBAL_REWARD, id)?.reward;
  }

  getRewardGoodsItemById(id: number): GoodsItem[] {
    return (this.getRewardById(id) ?? []).map(([item, num]) => ({ id: item, num }));
  }

  /** The goods for a rank, from bands such as [reward id, last rank]. */
  getRewardByRank(bands: readonly RangeEntry[] | undefined, rank: number): Goods[] | undefined {
    const band = rank < 1 ? undefined : this.getItemByRange(bands, rank);
    return band && this.getRewardById(band[0]);
  }

  /**
   * The entry whose range holds the value; the bounds rise. A bound is the last value of its range, as in bands of
   * ranks; in a list that starts with the bound 0 it is the first, as in steps of damage to reach.
   * Ranks start at 1, so no band holds the rank of an unranked player.
   */
  getItemByRange(entries: readonly RangeEntry[] | undefined, value: number): RangeEntry | undefined {
    if (entries?.[0]?.[1] === 0) return entries.findLast(([, from]) => value >= from);
    return value < 1 ? undefined : entries?.find(([, to]) => value <= to);
  }

  /** Like `getItemByRange` for descending bounds, where each bound is the lowest value of its range. */
  getItemByRevRange(entries: readonly RangeEntry[] | undefined, value: number): RangeEntry | undefined {
    return entries?.find(([, from]) => value >= from);
  }

  /** The step that applies to a purchase, from steps such as [last purchase, item id, number]; the last one has no end. */
  getPeriodByCount<S extends readonly number[]>(steps: readonly S[] | undefined, count: number): S | undefined {
    return steps?.find(([last]) => count <= last) ?? steps?.at(-1);
  }

  /**
   * Parses a table cell written as a number, list or string into a list. A single item yields its fields: "3001_2" and
   * [[3001, 2]] both give [3001, 2].
   */
  xlxItem2Array<T = number>(cell: unknown): T[] {
    if (cell === undefined || cell === null || cell === '') return [];
    const items =
      typeof cell === 'string' ? cell.split(EXlsSeparator.AND).map(fieldsOf) : Array.isArray(cell) ? cell : [cell];
    if (items.length === 1 && Array.isArray(items[0])) return items[0] as T[];
    return items.map((item) => (Array.isArray(item) && item.length === 1 ? item[0] : item)) as T[];
  }

  /** Sums the amounts of equal ids, in order of first appearance. */
  accIdNumByXlsGoods(goods: readonly Goods[] | undefined): GoodsItem[] {
    const sums = new Map<number, number>();
    for (const [id, num] of goods ?? []) sums.set(id, (sums.get(id) ?? 0) + num);
    return [...sums].map(([id, num]) => ({ id, num }));
  }

  /** Like `accIdNumByXlsGoods` for objects, with the id and amount fields named by the caller. */
  accGoodsItem<I extends string, N extends string>(
    items: readonly Record<I | N, number>[],
    idField: I,
    numField: N,
  ): GoodsItem[] {
    return this.accIdNumByXlsGoods(items.map((item) => [item[idField], item[numField]]));
  }

  /** Merges lists of goods and sums the amounts of equal ids. */
  addXlsGoods(...lists: (readonly Goods[] | undefined)[]): Goods[] {
    return this.accIdNumByXlsGoods(lists.flatMap((goods) => goods ?? [])).map(({ id, num }) => [id, num]);
  }

  arrayMultiplyByTimes(goods: readonly Goods[] | undefined, times: number): Goods[] {
    return (goods ?? []).map(([id, num, ...rest]) => [id, num * times, ...rest]);
  }

  getBagItemByArrayMultiply(goods: readonly Goods[] | undefined, times: number): GoodsItem[] {
    return this.accIdNumByXlsGoods(this.arrayMultiplyByTimes(goods, times));
  }
}

const fieldsOf = (item: string) =>
  item
    .split(EXlsSeparator.COUNT)
    .map((field) => (field !== '' && !Number.isNaN(Number(field)) ? Number(field) : field));

registerAccessor('GoodsLists', GoodsLists);

declare module '../accessor' {
  interface Accessors extends GoodsLists {}
}
