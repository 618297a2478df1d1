/*
 * Plays the dialog through taps against the test realm, covering a packet out of reach, a refused
 * request, a win and the next day, and then checks `amountIn` alone on lists of pairs.
 */
import { expect, it } from 'vitest';
import { enter, me, open, refuseNext, skip, takeTips } from '#play';
import { amountOf } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { EStatusCode } from '@/game';
import { GIFT_VOUCHER } from '@/recharge/rechargeRules';
import { ActivityProto } from '../activityProto';
import { amountIn, redBags } from './redBagRules';

it('opens each packet once a day for players who have recharged enough', async () => {
  // A count of 6 just meets the small packet's need and falls short of the big one's 36.
  await enter('new', { arrange: (player) => count(player, 'payMulti', 6) });
  const dialog = await open('lyExpandRedBag');
  await dialog.tap('big closed');
  expect(takeTips()).toEqual(['Recharge 36 king’s jade in all to open it']);
  // The refusal must leave the packet closed, or the second tap below would have nothing to open.
  refuseNext(ActivityProto.GET_EXPANDREDBAG_REWARD, EStatusCode.NOT_OPEN);
  await dialog.tap('small closed');
  takeTips();
  await dialog.tap('small closed');
  const won = amountOf(me(), GIFT_VOUCHER);
  expect([dialog.textOf('amount'), dialog.has('small closed')]).toEqual([`King’s jade\n×${won}`, false]);
  // The dialog stays open over midnight, so it has to fetch the new day's state by itself.
  await skip({ days: 1 });
  expect(dialog.has('small closed')).toBe(true);
});

it.each([
  [[41102, 88], 0, 88],
  [[41101, 10, 41102, 300], 10, 300],
  [[], 0, 0],
])('reads the amounts of %j', (giftIds, small, big) => {
  expect([amountIn(redBags.small, giftIds), amountIn(redBags.big, giftIds)]).toEqual([small, big]);
});
