// Daily tries, rewards that are claimed once, and purchases with a limit. The counts reset by themselves.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EStatusCode } from '@/core/constants/statusCode';
import { DAY_MS, getDayStartTime, getWeekStartTime } from '@/core/time/days';
import { MOST_AT_ONCE, type PriceList, priceOfPurchases } from '@/items/prices';
import { dayNumber } from './days';
import { canPay, give, pay, type Received } from './goods';
import type { Player } from './player';
import { Refusal, refuse } from './system';

/** Counts by id that belong together and reset together. */
export interface Tally {
  /** Unique among all systems, such as "shop.3". */
  key: string;
  per: 'day' | 'week' | 'month' | 'ever' | { round: number };
}

declare module './system' {
  interface PlayerRecord {
    /** By key. Counts of another period than the current one are stale. */
    tallies?: Record<string, { period: number; counts: Record<number, number> }>;
  }
}

const isQuantity = (num: number) => Number.isInteger(num) && num >= 1 && num <= MOST_AT_ONCE;

function periodOf({ per }: Tally, now: number): number {
  if (per === 'day') return getDayStartTime(now);
  if (per === 'week') return getWeekStartTime(now);
  if (per === 'month') return getDayStartTime(new Date(now).setDate(1));
  return per === 'ever' ? 0 : per.round;
}

/** Most rounds are named by their number, and all other periods by a midnight. */
const isSame = (saved: number, period: number): boolean =>
  saved === period || (saved > DAY_MS && dayNumber(saved) === dayNumber(period));

/** The current period's counts, by id. */
export function countsOf({ view, realm }: Player, tally: Tally): Record<number, number> {
  const saved = view.tallies?.[tally.key];
  return saved && isSame(saved.period, periodOf(tally, realm.now())) ? { ...saved.counts } : {};
}

/** Counts something that was paid for or granted in another way. */
export function addCount(player: Player, tally: Tally, id: number, num: number): void {
  const counts = countsOf(player, tally);
  counts[id] = (counts[id] ?? 0) + num;
  (player.data.tallies ??= {})[tally.key] = { period: periodOf(tally, player.realm.now()), counts };
}

/** The id under which a tally with a single count keeps it. */
const ONLY = 0;

export const totalOf = (player: Player, tally: Tally): number => countsOf(player, tally)[ONLY] ?? 0;
export const addTo = (player: Player, tally: Tally, num: number): void => addCount(player, tally, ONLY, num);

/** A mode's tries. Bought ones expire with the free ones. */
export interface Tries extends Tally {
  free: number;
  /** How many more can be bought, and for what. */
  purchase?: { limit: number; prices: PriceList };
}

const USED = 0;
const BOUGHT = 1;

export function triesOf(player: Player, tries: Tries): { used: number; bought: number; left: number } {
  const { [USED]: used = 0, [BOUGHT]: bought = 0 } = countsOf(player, tries);
  return { used, bought, left: Math.max(0, tries.free + bought - used) };
}

export function useTries(player: Player, tries: Tries, num = 1): Refusal | undefined {
  if (!isQuantity(num)) return refuse(EStatusCode.INVALID_PARAM);
  if (num > triesOf(player, tries).left) return refuse(EStatusCode.NO_TIMES_LEFT);
  addCount(player, tries, USED, num);
  return undefined;
}

export function buyTries(player: Player, tries: Tries, num = 1): Refusal | undefined {
  if (!isQuantity(num)) return refuse(EStatusCode.INVALID_PARAM);
  const { bought } = triesOf(player, tries);
  if (!tries.purchase || bought + num > tries.purchase.limit) return refuse(EStatusCode.NO_TIMES_LEFT);
  const refusal = pay(player, priceOfPurchases(tries.purchase.prices, bought, num));
  if (!refusal) addCount(player, tries, BOUGHT, num);
  return refusal;
}

/** A try that is taken later, such as at the end of a battle. It can be saved. */
export interface PromisedTry {
  /** The tries of the day or round in which it was promised. */
  tries: Tries;
  /** What it costs if it has to be bought. */
  price: Goods[];
}

/** Promises a try at its present price, without taking it. One that has to be bought needs `mayBuy`. */
export function promiseTry(player: Player, tries: Tries, mayBuy = false): PromisedTry | Refusal {
  const { key, free, purchase } = tries;
  const { left, bought } = triesOf(player, tries);
  const promised = { key, free, per: { round: periodOf(tries, player.realm.now()) } };
  if (left) return { tries: promised, price: [] };
  if (!mayBuy || !purchase || bought >= purchase.limit) return refuse(EStatusCode.NO_TIMES_LEFT);
  const price = priceOfPurchases(purchase.prices, bought);
  return canPay(player, price) ? { tries: promised, price } : refuse(EStatusCode.NOT_ENOUGH_ITEM);
}

/**
 * Takes a promised try for its promised price. If the player has spent either elsewhere in the meantime, it costs
 * nothing more, and it never costs a try of a later day or round. A purchase counts even if it can't be paid any more.
 * Otherwise a player who keeps spending the price during the battle could buy without limit.
 */
export function takePromised(player: Player, { tries, price }: PromisedTry): void {
  const isBought = price.length > 0;
  if (isBought) pay(player, price);
  const period = periodOf(tries, player.realm.now());
  const saved = player.view.tallies?.[tries.key]?.period ?? 0;
  if (saved > period && !isSame(saved, period)) return;
  if (isBought) addCount(player, tries, BOUGHT, 1);
  if (triesOf(player, tries).left) addCount(player, tries, USED, 1);
}

export const claimedIds = (player: Player, tally: Tally): number[] => Object.keys(countsOf(player, tally)).map(Number);

/** Claims that never end. Others are `Prizes` (`social/prizes.ts`), which say what becomes of the rest. */
export interface LastingTally extends Tally {
  per: 'ever';
}

type PrizeOf = (id: number) => { isEarned: boolean; goods: readonly Goods[] } | undefined;

/** Gives the rewards with these ids, all or none. `prizeOf` returns nothing for an id that doesn't exist. */
export const claimOnce = (player: Player, tally: LastingTally, ids: readonly number[], prizeOf: PrizeOf) =>
  claimFrom(player, () => tally, ids, prizeOf);

/** The same for claims of any period, which may be noted in several tallies. */
export function claimFrom(
  player: Player,
  tallyOf: (id: number) => Tally,
  ids: readonly number[],
  prizeOf: PrizeOf,
): { reward: Received } | Refusal {
  if (!ids.length || new Set(ids).size < ids.length) return refuse(EStatusCode.INVALID_PARAM);
  const goods: Goods[] = [];
  for (const id of ids) {
    const prize = prizeOf(id);
    if (!prize) return refuse(EStatusCode.INVALID_PARAM);
    if (countsOf(player, tallyOf(id))[id]) return refuse(EStatusCode.ALREADY_RECEIVED);
    if (!prize.isEarned) return refuse(EStatusCode.CONDITION_NOT_MET);
    goods.push(...prize.goods);
  }
  for (const id of ids) addCount(player, tallyOf(id), id, 1);
  return { reward: give(player, gxls.getter.addXlsGoods(goods)) };
}

/** The reply to a claim or a purchase. `notify` sends what has changed, unless the claim was refused. */
export function claimReply(claim: { reward: Received } | Refusal, notify?: () => void) {
  if (claim instanceof Refusal) return claim;
  notify?.();
  return { reward: claim.reward.items };
}

export interface Offer {
  id: number;
  /** The goods of one purchase. */
  goods: readonly Goods[];
  price: readonly Goods[] | PriceList;
  /** Purchases in a period; 0 or absent for no limit. */
  limit?: number;
}

/** Buys an offer `num` times. `countsOf` tells how often each offer has been bought. */
export function buyWithinLimit(player: Player, tally: Tally, offer: Offer, num = 1): { reward: Received } | Refusal {
  if (!isQuantity(num)) return refuse(EStatusCode.INVALID_PARAM);
  const { id, goods, price, limit } = offer;
  const bought = countsOf(player, tally)[id] ?? 0;
  if (limit && bought + num > limit) return refuse(EStatusCode.NO_TIMES_LEFT);
  const refusal = pay(player, priceOfPurchases(typeof price === 'function' ? price : () => price, bought, num));
  if (refusal) return refusal;
  addCount(player, tally, id, num);
  return { reward: give(player, gxls.getter.arrayMultiplyByTimes(goods, num)) };
}
