/** The rows, costs and limits of treasures. The realm shares these rules. */
import { gxls } from '@/config/gxls';
import type { TreasureLevelRow, TreasureRow } from '@/config/rows/growth';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import {
  checkedLink,
  composedOf,
  type FragmentCost,
  fragmentRow,
  levelCap,
  OWN_FRAGMENT,
  ownFragmentsIn,
  type Treasure,
} from '../treasures/treasureRules';
import type { Fragments } from './lingBaoTypes';

export const treasureRow = (id: number | undefined): TreasureRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.LING_BAO, id);
export const treasureIds = (): number[] =>
  Object.keys(gxls.getter.getConfigByName(EXlsName.LING_BAO) ?? {}).map(Number);

export const lbCreateInitInfo = (id: number): Treasure => ({ id, lv: 0, star: 1 });

export const lbTranSuiPianID = (id: number): number =>
  checkedLink(treasureRow(id)?.fragmentId, 'lingBao', EXlsName.LING_BAO, id);
export const lbSuiPianTranID = (itemId: number): number =>
  checkedLink(composedOf(itemId), 'lingBao', EXlsName.GLOBAL_ITEM, itemId);

export const passiveOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.SKILL_PERKS, treasureRow(id)?.equipSkill);

export const lbGetXlsSLv = ({ lv }: Treasure): Partial<TreasureLevelRow> =>
  gxls.getter.getByIdAndName(EXlsName.LING_BAO_LV, lv) ?? {};

/** The costs of the next level; nothing at the cap of a player of this level. */
export const lbLevelUpCosts = (treasure: Treasure, playerLv: number): Goods[] | undefined =>
  treasure.lv < levelCap('lingBaoLimit', playerLv) ? lbGetXlsSLv(treasure).levelSpend : undefined;

/** The costs of the next star; nothing at the last star. */
export function lbGetUpStarSuiPianSpends({ id, star }: Treasure) {
  const row = treasureRow(id);
  if (!row || star >= row.maxStar) return undefined;
  const rows = gxls.getter.getTempByIdAndName(EXlsName.TEMP_LING_BAO_STAR, row.quality);
  const { starDebris = [], starSpend = [] } = rows?.find((each) => each.star === star) ?? {};
  return { suiPianSpend: starDebris, itemSpend: starSpend };
}

export const totalOf = (fragments: readonly Fragments[]): number => fragments.reduce((sum, { num }) => sum + num, 0);

export const ofQuality = (fragments: readonly Fragments[], quality: number): Fragments[] =>
  fragments.filter(({ id }) => fragmentRow(id)?.type === EBagType.LB_FRAGMENT && fragmentRow(id)?.quality === quality);

/** Returns the held fragments minus the claimed ones. */
export const without = (held: readonly Fragments[], claimed: readonly Fragments[]): Fragments[] =>
  held
    .map(({ id, num }) => ({ id, num: num - totalOf(claimed.filter((claim) => claim.id === id)) }))
    .filter(({ num }) => num > 0);

/** How many fragments the costs ask of each quality. */
function needsByQuality(costs: readonly FragmentCost[]): [quality: number, need: number][] {
  const needs = new Map<number, number>();
  for (const [kind, num] of costs) if (kind !== OWN_FRAGMENT) needs.set(kind, (needs.get(kind) ?? 0) + num);
  return [...needs];
}

/** Whether the held fragments cover the costs. No fragment counts twice. */
export function lbHasEnoughSpends(
  costs: readonly FragmentCost[],
  fragmentId: number,
  held: readonly Fragments[],
): boolean {
  const own = ownFragmentsIn(costs);
  if (totalOf(held.filter(({ id }) => id === fragmentId)) < own) return false;
  const free = without(held, [{ id: fragmentId, num: own }]);
  return needsByQuality(costs).every(([quality, need]) => totalOf(ofQuality(free, quality)) >= need);
}

/** Whether the picked fragments are exactly what the costs that name a quality ask for. */
export function isExactPick(costs: readonly FragmentCost[], picked: readonly Fragments[]): boolean {
  const needs = needsByQuality(costs);
  const total = needs.reduce((sum, [, need]) => sum + need, 0);
  return totalOf(picked) === total && needs.every(([quality, need]) => totalOf(ofQuality(picked, quality)) === need);
}
