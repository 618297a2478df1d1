/** Locks of a re-roll: the positions of the entries that the player keeps, in the order of locking. */

export const toggleLock = (locks: readonly number[], position: number): number[] =>
  locks.includes(position) ? locks.filter((each) => each !== position) : [...locks, position];

/** Whether a request's locks are distinct positions in a list of this length. */
export const areLocks = (locks: readonly number[], length: number): boolean =>
  new Set(locks).size === locks.length && locks.every((each) => Number.isInteger(each) && each >= 0 && each < length);

/** Rolls every entry that is not locked. `taken` holds the locked entries and those rolled so far, to avoid doubles. */
export function rerolled<Entry>(
  current: readonly Entry[],
  locks: readonly number[],
  roll: (position: number, taken: readonly Entry[]) => Entry,
): Entry[] {
  const taken = locks.map((position) => current[position]);
  return current.map((entry, position) => {
    if (locks.includes(position)) return entry;
    taken.push(roll(position, taken));
    return taken[taken.length - 1];
  });
}
