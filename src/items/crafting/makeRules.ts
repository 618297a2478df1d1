/** Recipes, chances and times of crafting. Client and realm share these rules. */
import type { RolledEntry } from '@/cards/gear/gearTypes';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EMakeType, type JadeMakeRow, type RecipeRow } from './makeTypes';

export const MAX_BATCH = 999;
export const MIN_JADES = 2;
export const MAX_JADES = 5;

export const asGoods = (items: readonly GoodsItem[]): Goods[] => items.map(({ id, num }) => [id, num]);

export const recipeOf = (type: EMakeType, id: number | undefined): RecipeRow | undefined =>
  gxls.getter.getByIdAndName(type === EMakeType.LIAN_DAN ? EXlsName.MEDICINE_MAKE : EXlsName.EQUIP_MAKE, id);

export const slotsOf = ({ material1, material2 }: RecipeRow): Goods[][] =>
  [material1, material2].filter((slot) => !!slot);

/** Whether `idxArr` names one alternative of each of the recipe's slots. */
export function isChoice(recipe: RecipeRow, idxArr: readonly number[]): boolean {
  const slots = slotsOf(recipe);
  return idxArr.length === slots.length && slots.every((slot, index) => slot[idxArr[index]]);
}

/** Percentages with two decimals. The last entry that has a weight takes the remainder, so that they add up to 100. */
export function chancesOf(weights: readonly number[]): number[] {
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  const last = weights.findLastIndex((weight) => weight > 0);
  let left = 10000;
  return weights.map((weight, index) => {
    const points = index === last ? left : weight && Math.round((10000 * weight) / total);
    left -= points;
    return points / 100;
  });
}

/** The item that shortens a job of this kind, and the seconds that one of it removes. */
export function speedUpOf(type: EMakeType): { item: number; seconds: number } {
  const prefix = type === EMakeType.ITEM_SMELT ? 'st' : 'make';
  return {
    item: gxls.getter.getGlobalParamById(`${prefix}SpeedExchange`)?.[0]?.[0] ?? 0,
    seconds: gxls.getter.getGlobalParamById(`${prefix}SpeedUp`) ?? 1,
  };
}

export const speedUpsNeeded = (type: EMakeType, leftMs: number): number =>
  Math.max(0, Math.ceil(leftMs / 1000 / speedUpOf(type).seconds));

/** The pieces of a batch that are done while `leftMs` remain. */
export const piecesDone = ({ time }: RecipeRow, num: number, leftMs: number): number =>
  Math.max(0, num - Math.ceil(Math.max(0, leftMs) / (time * 1000)));

/** Returns the product of smelting these items, and the seconds that it takes. */
export function stRongLianParm(items: readonly GoodsItem[]): { rcInfo: GoodsItem; rcSecond: number } {
  const rcInfo = { id: 0, num: 0 };
  let rcSecond = 0;
  for (const { id, num } of items) {
    const { consume = 0, acquire } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id) ?? {};
    const [returned = 0, each] = acquire?.[0] ?? [];
    rcSecond += consume * num;
    if (each === undefined) continue;
    rcInfo.id = returned;
    rcInfo.num += each * num;
  }
  return { rcInfo, rcSecond };
}

export const jadeRecipeOf = (jade: number | undefined): JadeMakeRow | undefined =>
  rowsOf(EXlsName.JADE_MAKE).find(({ needJade }) => needJade === jade);

/** The chance in percent that `count` jades fuse. */
export function jadeChance(row: JadeMakeRow, count: number): number {
  const probability = [row.probability2, row.probability3, row.probability4, row.probability5][count - MIN_JADES];
  return probability ? Math.floor((100 * probability) / row.probability5) : 0;
}

export const jadeCosts = ({ spend = [], lockSpend = [] }: JadeMakeRow, count: number, isLocked: boolean): Goods[] => [
  ...gxls.getter.arrayMultiplyByTimes(spend.slice(0, 1), count),
  ...lockSpend.slice(0, isLocked ? 1 : 0),
];

/** The skills that a locked jade passes on, each one level higher. */
export const inheritedSkills = (entries: readonly RolledEntry[] = []): RolledEntry[] =>
  entries.flatMap(({ id, num }) => {
    const nextId = !num && gxls.getter.getByIdAndName(EXlsName.PASSIVE_SKILL_BASE, id)?.nextId;
    return nextId ? [{ id: nextId }] : [];
  });
