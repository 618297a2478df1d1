/** One draw in [0, 1). */
export type DrawFunction = () => number;

/**
 * A battle's only source of chance: two multiply-with-carry words of 32 bits.
 * The same seed gives the same draws on every machine.
 */
export function seed(s: number): DrawFunction {
  let w = s | 0;
  let z = 987654321;
  return () => {
    z = (36969 * (z & 65535) + (z >> 16)) | 0;
    w = (18000 * (w & 65535) + (w >> 16)) | 0;
    return (((z << 16) + w) | 0) / 4294967296 + 0.5;
  };
}

/** A whole number from `min` to `max`, both included. Without a draw handed in it is unseeded. */
export function getRandomNum(min = 0, max = 10, draw = Math.random()): number {
  const low = Math.min(min, max);
  const high = Math.max(min, max);
  return low + Math.floor(draw * (high - low + 1));
}

/** `count` distinct elements in the order picked. Picking all, or fewer than one, costs no draw. */
export function getRandomItems<T>(list: T[], count = 1, draw: DrawFunction = Math.random): T[] {
  if (list.length === 0 || count >= list.length) return list;
  if (count < 1) return [list[0]!];
  const picked: number[] = [];
  while (picked.length < count) {
    const index = getRandomNum(0, list.length - 1, draw());
    if (!picked.includes(index)) picked.push(index);
  }
  return picked.map((index) => list[index]!);
}

/** Sorts in place by the fields named, 1 ascending and -1 descending; equal elements keep their order. */
export function bubbling<T>(list: T[], keys: { [K in keyof T]?: number }): T[] {
  for (let last = list.length - 1; last > 0; last--) {
    for (let i = 0; i < last; i++) {
      const left = list[i]!;
      const right = list[i + 1]!;
      if (!isAfter(left, right, keys)) continue;
      list[i] = right;
      list[i + 1] = left;
    }
  }
  return list;
}

/** A field that is no number on both sides leaves the pair as it is. */
function isAfter<T>(a: T, b: T, keys: { [K in keyof T]?: number }): boolean {
  for (const field in keys) {
    const difference = (Number(a[field]) - Number(b[field])) * (keys[field] || 1);
    if (difference !== 0) return difference > 0;
  }
  return false;
}
