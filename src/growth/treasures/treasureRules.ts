/** These rules apply to both artifacts and treasures. The realm shares them. */
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';

/** An artifact or treasure that the player owns. Levels count from 0 and stars from 1. */
export interface Treasure {
  id: number;
  lv: number;
  star: number;
  /** The progress that a treasure's passive skill grows with. */
  pointParaValue?: { value?: number };
}

/** A cost in fragments: [OWN_FRAGMENT, number] of its own, or [quality, number] of any. */
export type FragmentCost = readonly [kind: number, num: number];
export const OWN_FRAGMENT = 1;

export const fragmentRow = (fragmentId: number | undefined) =>
  gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, fragmentId);

/** How many fragments compose the whole. */
export const composeNeed = (fragmentId: number | undefined): number => fragmentRow(fragmentId)?.effectSpend ?? 0;

export const ownFragmentsIn = (costs: readonly FragmentCost[] = []): number =>
  costs.reduce((sum, [kind, num]) => sum + (kind === OWN_FRAGMENT ? num : 0), 0);

/** The id of the artifact or treasure that a fragment composes, or 0. */
export function composedOf(fragmentId: number): number {
  const para = fragmentRow(fragmentId)?.effectPara;
  return (Array.isArray(para) && Number(para[0]?.[0])) || 0;
}

/** Logs a broken link between a fragment and what it composes, and passes the id on. */
export function checkedLink(found: number | undefined, system: string, table: string, id: number): number {
  if (!found) console.error(`Please check ${system} the ${table} id:${id}`);
  return found ?? 0;
}

/** The highest level of artifacts or treasures for a player of this level. */
export const levelCap = (column: 'shenQiLimit' | 'lingBaoLimit', playerLv: number): number =>
  gxls.getter.getByIdAndName(EXlsName.BIG_LEVEL, 10 * Math.ceil(playerLv / 10))?.[column] || 99;

export interface Shelves<Entry> {
  /** The entries row by row. Each group is padded to whole rows. */
  realArr: (Entry | undefined)[];
  /** `idx` is the row in which a group begins. */
  titleItems: { first: Entry; idx: number; hasNum: number }[];
}

/** Groups entries by a key, the highest key first. Within a group, the later entry comes first. */
export function shelve<Entry>(
  entries: readonly Entry[],
  keyOf: (entry: Entry) => number,
  columns: number,
): Shelves<Entry> {
  const shelves: Shelves<Entry> = { realArr: [], titleItems: [] };
  for (const key of [...new Set(entries.map(keyOf))].sort((a, b) => b - a)) {
    const group = entries.filter((entry) => keyOf(entry) === key).reverse();
    shelves.titleItems.push({ first: group[0]!, idx: shelves.realArr.length / columns, hasNum: group.length });
    const length = Math.ceil(group.length / columns) * columns;
    shelves.realArr.push(...Array.from({ length }, (_, index) => group[index]));
  }
  return shelves;
}
