/** A daily packet of king's jade for players who have recharged enough. */
export interface RedBag {
  id: number;
  /** The cumulative recharge that opens it. */
  need: number;
  /** What it may hold, with the chances in percent. */
  odds: readonly (readonly [amount: number, percent: number])[];
}

export const redBags: { small: RedBag; big: RedBag } = {
  small: {
    id: 41101,
    need: 6,
    odds: [[6, 30], [10, 30], [12, 30], [14, 9], [60, 1]],
  },
  big: {
    id: 41102,
    need: 36,
    odds: [[30, 30], [36, 30], [42, 30], [50, 9], [300, 1]],
  },
}; // prettier-ignore

/** The amount won from a packet today, or 0 while it is closed. `giftIds` holds pairs of packet and amount. */
export function amountIn({ id }: RedBag, giftIds: readonly number[]): number {
  const at = giftIds.findIndex((value, index) => index % 2 === 0 && value === id);
  return at < 0 ? 0 : (giftIds[at + 1] ?? 0);
}
