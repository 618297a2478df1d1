import type { EGouYuType } from '@/battle/sim/kinds/fightTypes';
import type { AttrNum, GouYuItem } from '@/cards/gear/gearTypes';
import { quenchPool } from '@/cards/gear/gouYu/gouYuRules';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { type DrawFunction, getRandomItems } from '@/core/math/random';

/** The client merges a worn piece into the one that it replaces, so every piece spells out what it lacks. */
export const PLAIN = { type: 0, nextType: 0, nextAttr: null };

export const idsOfStar = (star: number): number[] =>
  (gxls.getter.getTempByIdAndName(EXlsName.TEMP_GOU_YU_STAR, star) ?? []).map(({ id }) => id);

/** Undefined above the highest star. */
export function randomOfStar(star: number): GouYuItem | undefined {
  const [id] = getRandomItems(idsOfStar(star));
  return id ? { id, ...PLAIN } : undefined;
}

export function rollQuench(type: EGouYuType, draw?: DrawFunction): AttrNum {
  const [[id, num]] = getRandomItems([...quenchPool(type)], 1, draw);
  return { id, num };
}

export const awoken = (piece: GouYuItem, type: EGouYuType, draw?: DrawFunction): GouYuItem => ({
  ...piece,
  type,
  attr: rollQuench(type, draw),
});
