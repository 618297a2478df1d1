/*
 * Builds a battle role from just a level and a list of artifacts, without reading the player's own
 * growth.
 */
import { gxls } from '@/game';
import '@/battle/attributes/accessors';
import type { Grown } from '@/battle/attributes/growthOptions';
import type { FightRole } from '../flowTypes';

/** A role that has nothing but a level and artifacts. */
export function localRole(lv: number, shenQi: Grown[] = []): FightRole {
  // Each artifact in the list also gets a slot, in list order.
  const growth = { roleLv: lv, shenQi: { slots: shenQi.map(({ id }) => id), actList: shenQi } };
  const baseAttr = gxls.getter.calcRoleAttr(growth);
  return { uid: '', lv, ce: 0, baseAttr, shenQi, skillConfigs: gxls.getter.getRoleSkills(growth), model: { actor: 0 } };
}
