/** What a habit has earned and spent, for the diary. */
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName, getNumById } from '@/game';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { me } from '../session';

/** Amounts by name, with all cards as one. */
export type Holdings = Map<string, number>;

export function holdings(): Holdings {
  const amounts: Holdings = new Map();
  const add = (name: string, num: number) => amounts.set(name, (amounts.get(name) ?? 0) + num);
  for (const { id, type } of rowsOf(EXlsName.GLOBAL_ITEM)) if (!type) add(getItemNameByID(id), getNumById(id));
  for (const item of Object.values(me().view.bag).flat()) if (item) add(getItemNameByID(item.id), item.num);
  add('cards', me().view.cards.length);
  return amounts;
}

export function changesSince(before: Holdings): string {
  const after = holdings();
  return [...new Set([...before.keys(), ...after.keys()])]
    .map((name) => [(after.get(name) ?? 0) - (before.get(name) ?? 0), name] as const)
    .filter(([change]) => change)
    .map(([change, name]) => `${change > 0 ? '+' : ''}${change} ${name}`)
    .join(', ');
}
