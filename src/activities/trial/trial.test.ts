import { expect, it } from 'vitest';
import {
  arrange,
  enter,
  hasDot,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  relogin,
  skip,
  startAtLevel,
  takeTips,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { announcePoint, count } from '#realm/server/points';
import { EResourceId, EStatusCode, gui } from '@/game';
import { payWithVouchers, takeReward } from '@/recharge/testing';
import { NormalActivityProto } from '../activityProto';

const DOT = 'lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivitySXSL';
const [JADE, VOUCHER] = [EResourceId.XIAN_YU, 2226];

/** A player on the first day of a trial, at a level that has unlocked it. */
const begin = () =>
  enter('new', {
    during: 'sxsl',
    arrange(player) {
      startAtLevel(player, 45);
      give(player, [[VOUCHER, 100], [JADE, 1000]]);
    },
  }); // prettier-ignore

it('pays tasks in moonlight, which raises the level and opens its reward', async () => {
  await begin();
  const page = await open('lyActivitySXSL');
  expect(page.textOf('topNode tip2')).toBe('3/17 - 4/13');
  await arrange((player) => {
    count(player, 'resource', 2);
    give(player, [[237, 90]]);
  });
  expect([page.textOf('jiFen num'), page.textOf('jifenProgress bar')]).toEqual(['0', '90/100']);

  await page.tap('btnJiFen btnSelected');
  refuseNext(NormalActivityProto.SXSL_RECEIVE_TASK, EStatusCode.NOT_OPEN);
  await page.tapText('Claim');
  takeTips();
  await page.tapText('Claim');
  await takeReward();
  expect([page.textOf('jiFen num'), page.textOf('jifenProgress bar')]).toEqual(['1', '0/100']);

  await page.tap('btnReward btnSelected');
  await page.tap('btnClaim');
  await takeReward();
  expect([amountOf(me(), EResourceId.XIAN_SHI), hasDot(DOT)]).toEqual([100_000, false]);
});

it("counts today's login for whoever unlocks the trial later that day", async () => {
  await enter('new', { during: 'sxsl', arrange: (player) => startAtLevel(player, 38) });
  await arrange((player) => {
    player.data.userInfo.lv = 39;
    announcePoint(player, 'actorLevel');
    announcePoint(player, 'actorLevel');
  });
  await relogin();
  const page = await open('lyActivitySXSL');
  await page.tap('btnJiFen btnSelected');
  expect(page.part('task', 'Log in today').text).toContain('1/1');
});

it('sells moonlight within the limit, and the paid track once', async () => {
  await begin();
  const page = await open('lyActivitySXSL');
  await page.tap('btnGetJifen');
  const buy = layer('lyActivitySXSLBuy');
  await buy.tap('add');
  expect(buy.textOf('totalSpend num')).toBe('8');
  await buy.doubleClick('btnSure');
  expect([amountOf(me(), JADE), buy.textOf('limitNum'), buy.textOf('slider num')]).toEqual([992, '598', '1/100']);
  gui.closeLayer('lyActivitySXSLBuy');

  await arrange((player) => give(player, [[237, 98]]));
  await page.tap('btnClaim');
  await takeReward();
  await page.tap('btnUnlock');
  await layer('lyActivitySXSLGift').tap('btnBuy');
  await payWithVouchers();
  expect(isOpen('lyActivitySXSLGift')).toBe(false);
  await page.tap('btnClaimAll');
  await takeReward();
  expect(amountOf(me(), JADE)).toBe(992 + 980 + 60);
});

it('closes the tasks two days before the rewards, and starts over with the next trial', async () => {
  await begin();
  const page = await open('lyActivitySXSL');
  await arrange((player) => give(player, [[237, 130]]));
  await page.tap('btnJiFen btnSelected');
  await skip({ days: 1 });
  expect(page.textOf('pfActivitySXSLTask countdown')).toContain('Resets in 13:');
  await skip({ days: 24 });
  // Fifty points for the week, which bring the second level. The day's task that nobody has claimed completes them.
  await arrange((player) => count(player, 'dailyTaskActivity', 490));
  await skip({ days: 1 });
  expect(page.textOf('jiFen num')).toBe('2');
  await arrange((player) => count(player, 'resource', 2));
  expect(page.textOf('pfActivitySXSLTask countdown')).toContain('The tasks are over');
  expect(page.part('pfActivitySXSLTask').texts).not.toContain('Claim');
  expect(hasDot(DOT)).toBe(true);
  await skip({ days: 2 });
  expect([page.textOf('jiFen num'), page.textOf('topNode tip2')]).toEqual(['0', '4/14 - 5/11']);
});

it('keeps the tasks of the level at which the day began, from the first day on', async () => {
  await begin();
  const page = await open('lyActivitySXSL');
  await page.tap('btnJiFen btnSelected');
  await arrange((player) => {
    startAtLevel(player, 75);
    count(player, 'resource', 2);
  });
  await page.tapText('Claim');
  await takeReward();
  expect(takeTips()).toEqual([]);
});
