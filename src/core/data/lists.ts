import { assign } from '@/core/data/objects';

/** Cuts a list into groups of `size`. */
export function arrayChange<T>(size: number, list: readonly T[]): T[][] {
  const groups: T[][] = [];
  for (let start = 0; start < list.length; start += size) groups.push(list.slice(start, start + size));
  return groups;
}

/**
 * Merges incoming records into a list by key: existing records are updated and new ones appended. Records that match
 * `drop` are removed.
 */
export function mixinArrByKey<T extends object>(
  incoming: readonly T[],
  held: T[],
  key: keyof T,
  drop?: (item: T) => boolean,
): void {
  for (const item of incoming) {
    const known = held.find((other) => other[key] === item[key]);
    if (known) assign(known, item);
    else held.push(item);
  }
  if (drop) held.splice(0, held.length, ...held.filter((item) => !drop(item)));
}

export const mixinArrById = <T extends { id: unknown }>(
  incoming: readonly T[],
  held: T[],
  drop?: (item: T) => boolean,
): void => mixinArrByKey(incoming, held, 'id', drop);
