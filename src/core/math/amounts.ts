/** Splits a total into whole parts that differ as little as rounding up allows; the last parts take what is left. */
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

/** The price of the n-th time, counted from 1; the last price goes on for all further times. */
export const getConsumeNumByTimes = (prices: readonly number[], time: number): number =>
  prices[Math.min(time, prices.length) - 1] ?? 0;
