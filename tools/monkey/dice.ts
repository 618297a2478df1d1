let state = 1;

export const seedDice = (seed: number): void => void (state = seed);

/** A seeded generator (mulberry32), apart from the game's own so that neither disturbs the other. */
export function random(): number {
  state = (state + 0x6d2b79f5) | 0;
  let bits = Math.imul(state ^ (state >>> 15), 1 | state);
  bits = (bits + Math.imul(bits ^ (bits >>> 7), 61 | bits)) ^ bits;
  return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32;
}

export const between = (low: number, high: number): number => low + random() * (high - low);
export const anyOf = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!;
