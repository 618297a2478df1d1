/** These functions find the bag's materials for raising a weapon. */
import { getNumById, type Goods } from '@/game';
import { EBagType } from '@/core/constants/bagTypes';
import { bagMgr } from '@/items/bag/bagMgr';
import type { Worn } from '../equipment/slotRules';
import { isSpareCopy, weaponCost, weaponFragmentId } from './hunQiRules';

/** How many of a cost's item the player can spend on a weapon. */
export const heldFor = (weapon: number, item: number): number =>
  item === weapon
    ? bagMgr.getListByType(EBagType.WEAPON).filter((piece) => piece && isSpareCopy(piece, weapon)).length
    : getNumById(item);

/** The copies that fragments must replace for the step from a level, and the first cost that can't be met even so. */
export function weaponShortfall(weapon: number, level: number): { fragments: number; missing?: Goods } {
  const lacking = weaponCost(weapon, level)
    .map(([id, num]): Goods => [id, num - heldFor(weapon, id)])
    .filter(([, num]) => num > 0);
  return {
    fragments: lacking.find(([id]) => id === weapon)?.[1] ?? 0,
    missing: lacking.find(([id, num]) => id !== weapon || num > getNumById(weaponFragmentId())),
  };
}

/** The rule of the red dot: copies or fragments must suffice by themselves. */
export function canRaiseWeapon({ id: weapon, lv = 0 }: Worn): boolean {
  const cost = weaponCost(weapon, lv);
  return (
    cost.length > 0 &&
    cost.every(([id, num]) => heldFor(weapon, id) >= num || (id === weapon && getNumById(weaponFragmentId()) >= num))
  );
}
