/** Returns a random number in [0, 1). */
export type DrawFunction = () => number;

/** A random integer from `min` to `max`, inclusive. Pass `draw` for a seeded result. */
export function getRandomNum(min = 0, max = 10, draw = Math.random()): number {
  const low = Math.min(min, max);
  const high = Math.max(min, max);
  return low + Math.floor(draw * (high - low + 1));
}

/** Any entry of the list; `undefined` if it is empty. */
export const oneOf = <T>(list: readonly T[], draw: DrawFunction = Math.random): T | undefined =>
  list[Math.floor(draw() * list.length)];

/** Picks `count` distinct entries at random. Picking all entries, or none, consumes no random number. */
export function getRandomItems<T>(list: T[], count = 1, draw: DrawFunction = Math.random): T[] {
  if (list.length === 0 || count >= list.length) return list;
  if (count < 1) return [list[0]!];
  const picked = new Set<number>();
  while (picked.size < count) picked.add(getRandomNum(0, list.length - 1, draw()));
  return [...picked].map((index) => list[index]!);
}

/** All entries in a random order. */
export function shuffled<T>(list: readonly T[]): T[] {
  const mixed = [...list];
  for (let last = mixed.length - 1; last > 0; last--) {
    const other = getRandomNum(0, last);
    [mixed[last], mixed[other]] = [mixed[other]!, mixed[last]!];
  }
  return mixed;
}

export interface Weighted {
  weight: number;
}

/** Picks `count` entries by weight, with replacement. */
export function getRandomWeight<T extends Weighted>(entries: readonly T[], count = 1): T[] {
  if (!entries.length) return [];
  const total = entries.reduce((sum, entry) => sum + entry.weight, 0);
  return Array.from({ length: count }, () => {
    const draw = Math.random() * total;
    let sum = 0;
    return entries.find((entry) => (sum += entry.weight) > draw) ?? entries[0]!;
  });
}

/**
 * Like `getRandomWeight`, but picks each entry at most `maxNum` times. It decrements `maxNum` and removes exhausted
 * entries from the list.
 */
export function getRandomItemsByWeight<T extends Weighted & { id: number | string; maxNum: number }>(
  entries: T[],
  count: number,
): T[] {
  const picked: T[] = [];
  let left = Math.min(
    count,
    entries.reduce((sum, entry) => sum + entry.maxNum, 0),
  );
  while (left > 0 && entries.length) {
    const entry = getRandomWeight(entries)[0]!;
    if (entry.maxNum > 0) {
      entry.maxNum--;
      left--;
      picked.push(entry);
    } else {
      entries.splice(0, entries.length, ...entries.filter(({ id }) => id !== entry.id));
    }
  }
  return picked;
}

/** True with the given probability. */
export const checkChance = (probability: number): boolean =>
  probability >= 1 || (probability > 0 && probability > Math.random());

/**
 * Picks a random id from the first list, avoiding excluded ids unless all are excluded. Returns 0 if the list is empty.
 */
export function randomPos<T>(lists: T, excluded: readonly number[]): number | T {
  if (!Array.isArray(lists)) return lists;
  const ids = (lists[0] ?? []) as number[];
  const free = ids.filter((id) => !excluded.includes(id));
  return getRandomItems(free.length ? free : ids)[0] ?? 0;
}
