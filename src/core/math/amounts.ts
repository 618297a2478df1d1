/** Splits a total into nearly equal integers, rounding up. The last parts get the remainder. */
export function splitnum(total: number, parts: number): number[] {
  const piece = Math.ceil(total / parts);
  const list: number[] = [];
  let left = total;
  for (let part = 1; part < parts; part++) {
    const taken = Math.min(piece, left);
    list.push(taken);
    left -= taken;
  }
  return [...list, left];
}

export interface IdNum {
  id: number;
  num: number;
}

/** Pairs of id and count, summed by id. */
export function dyadicArrayToIdNumArray(pairs: readonly (readonly [id: number, num: number])[]): IdNum[] {
  const sums: Record<number, number> = {};
  for (const [id, num] of pairs) sums[id] = (sums[id] ?? 0) + num;
  return Object.entries(sums).map(([id, num]) => ({ id: Number(id), num }));
}

/** The price of the n-th purchase, counted from 1. The last price applies to all later purchases. */
export const getConsumeNumByTimes = (prices: readonly number[], time: number): number =>
  prices[Math.min(time, prices.length) - 1] ?? 0;
