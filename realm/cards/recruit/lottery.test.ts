/*
 * Compares what the lottery really draws with what the game tells the player, then checks the
 * guarantee and the refusals. The statistical tests call drawRewards directly and need no player,
 * while the last one opens a realm and sends requests through the handler. Draws are random, so
 * the rates are compared within a tolerance and not exactly.
 */
import '#content/testing';
import { expect, it } from 'vitest';
import { poolRates } from '@/cards/recruit/altars/poolRates';
import { poolOf } from '@/cards/recruit/drawRules';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { amountOf, give } from '../../server/goods';
import { ask, newPlayer, openTestRealm } from '../../server/testing';
import { drawRewards } from './lottery';

const DRAWS = 100_000;

it.each([1, 2, 3, 4, 5, 6, 7])('draws pool %i at the rates that the screen shows', (poolId) => {
  // The guarantee is set to 0 and the misses start at 0, so that the plain rates are measured.
  const { drawn } = drawRewards({ ...poolOf(poolId)!, guarantees: 0 }, DRAWS, 0);
  const entries = poolRates(poolId).flatMap((group) => group.entries);
  expect(entries.reduce((sum, { rate }) => sum + rate, 0)).toBeCloseTo(100);
  for (const { id, rate } of entries) {
    const expected = (DRAWS * rate) / 100;
    const actual = drawn.filter(([item]) => item === id).length;
    // The tolerance grows with the root of the expected count. A rate of 1% expects 1000 of the
    // draws and may be off by about 190.
    expect(Math.abs(actual - expected)).toBeLessThan(6 * Math.sqrt(expected));
  }
});

it.each([1, 2, 3])('states the rates of pool %i in the help text', (poolId) => {
  const { txtDesc } = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, 2003)!;
  const line = gxls.getter.getByIdAndName(EXlsName.TXT_DESC, txtDesc)!.rule!.split('\n')[poolId - 1]!;
  // Stated rates are rounded, so a difference below 0.05 is accepted.
  const stated = [...line.matchAll(/([\d.]+)%/g)].map(([, rate]) => expect.closeTo(Number(rate), 1));
  const byStar = poolRates(poolId).map(({ entries }) => entries.reduce((sum, { rate }) => sum + rate, 0));
  // The help text lists the star groups in the opposite order to poolRates.
  expect(byStar.toReversed()).toEqual(stated);
});

it('never misses the guarantee, across requests', () => {
  const pool = poolOf(3)!;
  const high = new Set(pool.highRewards!.map(([id]) => id));
  let [misses, run, longest] = [0, 0, 0];
  for (let made = 0; made < DRAWS; made += 10) {
    const result = drawRewards(pool, 10, misses);
    // Carries the count into the next batch of ten, as separate requests would.
    misses = result.misses;
    // `run` counts the prizes since the last high one, independently of the `misses` that the
    // lottery reports.
    for (const [id] of result.drawn) longest = Math.max(longest, (run = high.has(id) ? 0 : run + 1));
  }
  // The guaranteed draw itself is a hit, so a guarantee of 10 would allow at most 9 misses in a
  // row.
  expect(longest).toBe(pool.guarantees! - 1);
});

it('refuses jade without consent, a count that the pool lacks, missing energy and a missing VIP level', async () => {
  const { realm, stop } = await openTestRealm();
  const player = newPlayer(realm);
  give(player, [[202, 5000]]);
  player.data.recruit.power = 599;
  const jade = amountOf(player, 202);
  const requests = [
    { id: 3, num: 10 },
    { id: 4, num: 10 },
    { id: 8, num: 1 },
    { id: 9, num: 1 },
  ];
  expect(requests.map((request) => ask(player, 'main.cardHandler.recurit', request).rc)).toEqual([
    EStatusCode.NOT_ENOUGH_ITEM,
    EStatusCode.INVALID_PARAM,
    EStatusCode.NOT_ENOUGH_ITEM,
    EStatusCode.CONDITION_NOT_MET,
  ]);
  // None of the four refused requests may have cost any jade.
  expect(amountOf(player, 202)).toBe(jade);
  await stop();
});
