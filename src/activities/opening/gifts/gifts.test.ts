import { expect, it } from 'vitest';
import {
  arrange,
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  skip,
  startAtLevel,
  takeTips,
  wait,
} from '#play';
import { amountOf } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { ask } from '#realm/server/testing';
import { EResourceId, EStatusCode, gui } from '@/game';
import { takeReward } from '@/recharge/testing';
import { ActivityProto, NormalActivityProto } from '../../activityProto';

const LAMP = 1102;

it('lights a lantern for each login day, and gives its reward once', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 10) });
  const lanterns = await open('lyXSSevenLogin');
  refuseNext(NormalActivityProto.SEVEN_LOGIN, EStatusCode.NOT_OPEN);
  await lanterns.tap('day1 btn');
  expect(takeTips()).toHaveLength(1);
  const lamps = amountOf(me(), LAMP);
  await lanterns.tap('day1 btn');
  await takeReward();
  expect([amountOf(me(), LAMP) - lamps, lanterns.has('btn'), hasDot('lyXSSevenLogin')]).toEqual([3, false, false]);

  await skip({ days: 1 });
  expect([lanterns.has('day2 btn'), lanterns.has('day3 btn'), hasDot('lyXSSevenLogin')]).toEqual([true, false, true]);
  expect(ask(me(), NormalActivityProto.SEVEN_LOGIN, { day: 3 }).rc).toBe(EStatusCode.CONDITION_NOT_MET);
  await lanterns.tap('day7 item');
  expect(isOpen('lyDFRecruitLiHui')).toBe(true);
});

it('burns down an incense stick, whose gifts appear with the minutes in the game', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 10) });
  const clock = await open('lyXSOnlineReward');
  expect([clock.has('btnClaim'), clock.textOf('next')]).toEqual([false, expect.stringContaining('Next gift in 00:0')]);
  await skip({ minutes: 31 });
  expect([clock.parts('btnClaim').length, hasDot('lyXSOnlineReward')]).toEqual([2, true]);
  for (let gift = 0; gift < 2; gift++) {
    await clock.tap('btnClaim');
    await takeReward();
  }
  expect([clock.has('btnClaim'), hasDot('lyXSOnlineReward')]).toEqual([false, false]);
});

it("rewards the day's summons, and counts anew after midnight", async () => {
  await enter('rich');
  await arrange((player) => count(player, 'anyCard', 35));
  const lamps = await open('lyInfinteCallMain');
  const stones = amountOf(me(), EResourceId.XIAN_SHI);
  await lamps.tapText('Claim');
  await takeReward();
  expect(amountOf(me(), EResourceId.XIAN_SHI)).toBe(stones + 10000);
  expect(lamps.textOf('text')).toContain('35 times');
  loseNextReply(ActivityProto.GET_INFINITECALL_REWARD);
  await lamps.tapText('Claim');
  await takeReward();
  expect(lamps.has('btnClaim')).toBe(false);
  await skip({ days: 1 });
  await wait(1);
  expect(lamps.textOf('text')).toContain('0 times');
  await lamps.tap('btnGo');
  expect(layer('lyDFRecruit').isShown).toBe(true);
  gui.closeLayer('lyDFRecruit');
});
