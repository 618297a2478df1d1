import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Goods } from '@/config/tables';
import { EStatusCode } from '@/core/constants/statusCode';
import { risingPrices, steppedPrices } from '@/items/prices';
import { amountOf, give, pay } from './goods';
import {
  buyTries,
  buyWithinLimit,
  claimedIds,
  claimFrom,
  countsOf,
  promiseTry,
  takePromised,
  type Tally,
  type Tries,
  triesOf,
  useTries,
} from './limits';
import type { Player } from './player';
import { Refusal } from './system';
import { newPlayer, openTestRealm, type TestRealm } from './testing';

const { SUCCESS, INVALID_PARAM, NO_TIMES_LEFT, NOT_ENOUGH_ITEM, ALREADY_RECEIVED, CONDITION_NOT_MET } = EStatusCode;
const COINS = 201;
const JADE = 202;

/** January 2030; the 28th is a Monday. */
const jan = (day: number) => new Date(2030, 0, day).getTime();

let open: TestRealm;
let player: Player;
beforeEach(async () => {
  open = await openTestRealm([], () => jan(26));
  player = newPlayer(open.realm);
  open.realm.transact(() => give(player, [[JADE, 100]]));
});
afterEach(() => open.stop());

function codeOf(action: () => unknown): EStatusCode {
  const result = open.realm.transact(action);
  return result instanceof Refusal ? result.code : SUCCESS;
}

test('tries are used up, bought at rising prices, and renewed at midnight', () => {
  const prices = risingPrices([[JADE, 20]], [[JADE, 10]]);
  const tries: Tries = { key: 'tower', per: 'day', free: 2, purchase: { limit: 4, prices } };
  const use = (num: number) => codeOf(() => useTries(player, tries, num));
  const buy = (num: number) => codeOf(() => buyTries(player, tries, num));

  expect([use(-1), use(0.5), buy(-1)]).toEqual([INVALID_PARAM, INVALID_PARAM, INVALID_PARAM]);
  expect([use(3), use(2), use(1)]).toEqual([NO_TIMES_LEFT, SUCCESS, NO_TIMES_LEFT]);
  expect([buy(1), buy(2), buy(2), buy(1)]).toEqual([SUCCESS, SUCCESS, NO_TIMES_LEFT, NOT_ENOUGH_ITEM]);
  expect([amountOf(player, JADE), triesOf(player, tries)]).toEqual([10, { used: 2, bought: 3, left: 3 }]);

  open.realm.moveClock(jan(27));
  expect(triesOf(player, tries)).toEqual({ used: 0, bought: 0, left: 2 });
});

test('a promised purchase counts, also for a player who has spent its price by then', () => {
  const prices = risingPrices([[JADE, 20]], [[JADE, 10]]);
  const tries: Tries = { key: 'mirage', per: 'day', free: 0, purchase: { limit: 2, prices } };
  const playAndSpend = () =>
    codeOf(() => {
      const promised = promiseTry(player, tries, true);
      if (promised instanceof Refusal) return promised;
      pay(player, [[JADE, amountOf(player, JADE)]]);
      takePromised(player, promised);
      return give(player, [[JADE, 100]]);
    });
  expect([playAndSpend(), playAndSpend(), playAndSpend()]).toEqual([SUCCESS, SUCCESS, NO_TIMES_LEFT]);
  expect(triesOf(player, tries)).toEqual({ used: 2, bought: 2, left: 0 });
});

test('a reward is claimed once in a round, and only when it is earned', () => {
  const prizeOf = (id: number) => (id < 4 ? { isEarned: id < 3, goods: [[COINS, id]] as Goods[] } : undefined);
  const inRound = (round: number): Tally => ({ key: 'boss', per: { round } });
  const claim = (round: number, ...ids: number[]) =>
    codeOf(() => claimFrom(player, () => inRound(round), ids, prizeOf));

  expect([claim(1), claim(1, 1, 1), claim(1, 4)]).toEqual([INVALID_PARAM, INVALID_PARAM, INVALID_PARAM]);
  expect([claim(1, 1, 3), claim(1, 1, 2), claim(1, 2)]).toEqual([CONDITION_NOT_MET, SUCCESS, ALREADY_RECEIVED]);
  expect([claimedIds(player, inRound(1)), claimedIds(player, inRound(2))]).toEqual([[1, 2], []]);
  expect([claim(2, 2), amountOf(player, COINS)]).toEqual([SUCCESS, 5]);
});

test.each([
  ['day', 27],
  ['week', 28],
  ['month', 32],
] as const)('a limit by %s holds until its last millisecond', (per, resetDay) => {
  const shop: Tally = { key: 'shop', per };
  const price = steppedPrices([[1, JADE, 5], [2, JADE, 10]]); // prettier-ignore
  const buy = (num: number) =>
    codeOf(() => buyWithinLimit(player, shop, { id: 7, goods: [[COINS, 2]], price, limit: 3 }, num));

  expect([buy(4), buy(3), countsOf(player, shop)]).toEqual([NO_TIMES_LEFT, SUCCESS, { 7: 3 }]);
  open.realm.moveClock(jan(resetDay) - 1);
  expect(buy(1)).toBe(NO_TIMES_LEFT);
  open.realm.moveClock(jan(resetDay));
  expect([buy(1), amountOf(player, JADE), amountOf(player, COINS)]).toEqual([SUCCESS, 70, 8]);
});
