/*
 * Plays the soil wishes, the fortune wheel and the list of return by tapping on their screens,
 * then checks goods, requests, dots and tips. Each test enters during one activity and sets up the
 * player's data directly where a stock or a count matters. Steps within a test build on each
 * other: goods, counters and days carry over, so an added tap shifts the numbers below it.
 */
import { expect, it, vi } from 'vitest';
import {
  alert,
  arrange,
  enter,
  hasDot,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  requestsTo,
  skip,
  takeTips,
  until,
  wait,
} from '#play';
import { amountOf, give, pay } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { count } from '#realm/server/points';
import { EResourceId, EStatusCode, gui } from '@/game';
import { takeReward } from '@/recharge/testing';
import { NormalActivityProto } from '../activityProto';
import { activityNormal } from '../normal/activityNormal';

const [SEED, PEARL, JADE] = [2608001, 2608002, EResourceId.XIAN_YU];
/**
 * Takes away all that the player holds of the item before giving, so the starting stock doesn't
 * matter. With 0 nothing is given.
 */
const holdExactly = (player: Player, item: number, num: number) => {
  pay(player, [[item, amountOf(player, item)]]);
  if (num) give(player, [[item, num]]);
};

it('wishes for soil: first free, then for seeds, with jade for those that are missing', async () => {
  await enter('rich', { during: 'drawXiRang', arrange: (player) => holdExactly(player, SEED, 3) });
  const earth = await open('lyXiRangActivity');
  const jade = amountOf(me(), JADE);
  refuseNext(NormalActivityProto.DRAW_XI_RANG, EStatusCode.NOT_OPEN);
  await earth.tapText('Wish once');
  takeTips();
  await wait(0.5);
  await earth.tapText('Wish once');
  await earth.tapText('Wish once');
  await takeReward();
  // The two requests are the refused wish and the first of the two quick taps; the second tap
  // sends nothing. All 3 seeds are still there, as the refusal didn't use up the free wish.
  expect(requestsTo(NormalActivityProto.DRAW_XI_RANG)).toHaveLength(2);
  expect([amountOf(me(), SEED), hasDot('lyXiRangActivity_one'), hasDot('lyXiRangActivity_ten')]).toEqual([
    3,
    true,
    false,
  ]);

  await earth.tapText('Wish ten times');
  await alert.confirm();
  await takeReward();
  // Ten wishes need ten seeds. The 3 held are used, and the other 7 cost 80 jade each, 560 in all.
  expect([amountOf(me(), SEED), jade - amountOf(me(), JADE)]).toEqual([0, 7 * 80]);
  // Those 7 come off the day's 30 wishes for jade.
  expect(earth.textOf('lb_left_count')).toContain('23');
  // From here on the tens go through without a confirmation.
  await earth.tap('toggle_coin');
  for (const _ of [1, 2]) {
    await earth.tapText('Wish ten times');
    await takeReward();
  }
  // Two more tens bring 23 down to 3, too few for another ten.
  await earth.tapText('Wish ten times');
  expect(takeTips()).toEqual(['Jade pays for no more wishes today']);
  await skip({ days: 1 });
  expect(earth.textOf('lb_left_count')).toContain('30');

  const wishFree = async () => {
    await earth.tapText('Wish once');
    await takeReward();
    // Tells whether the label for the next free wish is shown once this one is used.
    return earth.has('lb_free_time');
  };
  expect(await wishFree()).toBe(true);
  // On the last day no free wish is to come.
  await skip({ days: 4 });
  expect(await wishFree()).toBe(false);
});

it('bears a featured soil at the fortieth wish at the latest, also for those who leave before the chest opens', async () => {
  // With 39 misses behind the player, the next wish is the fortieth.
  await enter('rich', { during: 'drawXiRang', arrange: ({ data }) => (data.soilDraw.misses = 39) });
  const earth = await open('lyXiRangActivity');
  await earth.tapText('Wish once');
  await until(() => activityNormal.getDrawXiRang()?.curNum === 0);
  // The counter is back at 0, so the wish has been granted. Closing the screen now must not lose
  // the display of the reward.
  gui.closeLayer('lyXiRangActivity');
  await until(() => isOpen('lyShowReward'));
});

it('asks heaven once the stars have fallen, and opens the star boxes', async () => {
  await enter('rich', { during: 'yunShi', arrange: (player) => holdExactly(player, PEARL, 11) });
  const wheel = await open('lyYunShiMain');
  await wait(2);
  // Before its stage is reached, a box shows its contents instead of being claimed.
  await wheel.tap('boxItem', 0);
  expect(layer('lyYunshiReward').text).toContain('Star box');
  gui.closeLayer('lyYunshiReward');

  await wheel.tapText('Ask ten times');
  await wheel.tapText('Ask once');
  // Neither tap has sent anything yet: the request waits for the stars. Of the two taps one
  // counts, so 10 of the 11 pearls are spent and 1 is left.
  expect(requestsTo(NormalActivityProto.YUN_SHI_EXTRACT)).toHaveLength(0);
  await takeReward();
  expect([requestsTo(NormalActivityProto.YUN_SHI_EXTRACT).length, amountOf(me(), PEARL)]).toEqual([1, 1]);
  expect(wheel.textOf('lbHuoYue')).toBe('10');
  await wheel.tapText('Ask ten times');
  expect(takeTips()).toEqual(['Not enough items']);

  // Ten draws have made the first box ready. A refused claim can be repeated, and a claimed box
  // shows its contents again, so three taps make two requests.
  refuseNext(NormalActivityProto.YUN_SHI_RECEIVEREWARD, EStatusCode.NOT_OPEN);
  await wheel.tap('boxItem', 0);
  takeTips();
  await wheel.tap('boxItem', 0);
  await takeReward();
  await wheel.tap('boxItem', 0);
  expect([isOpen('lyYunshiReward'), requestsTo(NormalActivityProto.YUN_SHI_RECEIVEREWARD).length]).toEqual([true, 2]);
  gui.closeLayer('lyYunshiReward');

  await arrange((player) => count(player, 'resource', 5));
  await wheel.tapText('Tasks');
  await wheel.tapText('Claim');
  await takeReward();
  // The task's gift adds one pearl to the one that was left.
  expect(amountOf(me(), PEARL)).toBe(2);
});

it('gives a rare prize only so often, and then takes it out of the pool and the odds', async () => {
  // The lowest number always draws the first prize that is left.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  await enter('rich', { during: 'yunShi' });
  const wheel = await open('lyYunShiMain');
  await wheel.tap('btnSkip');
  await wheel.tapText('Ask ten times');
  await takeReward();
  vi.restoreAllMocks();
  const { luckIds = {} } = activityNormal.getYunShi()!;
  const [first, second] = ['limitNum1', 'limitNum2'].map((name) =>
    wheel
      .textOf(name)
      .match(/(\d+)\/(\d+)/)!
      .slice(1),
  );
  // Each label reads as drawn/limit, so equal halves mean that both rare prizes have run out.
  expect([first![0], second![0]]).toEqual([first![1], second![1]]);
  expect([Object.keys(luckIds).length, wheel.has('kuang')]).toEqual([2, false]);
  await wheel.tap('btnPreview');
  expect(layer('lyRewardGeneralShow').parts('entry')).toHaveLength(8);
});

it("follows the next fortune while the screen stays open, and sells the old one's packs no more", async () => {
  await enter('rich', { during: 'yunShi' });
  // Index 2 is the shop's tab.
  const shop = await open('lyYunShiMain', { idx: 2 });
  const name = shop.textOf('fortune');
  expect(hasDot('lyDFMain_lyYunShiMain_shop')).toBe(true);
  await shop.part('gift', 'A slip a day').tap('btnBuy');
  await takeReward();
  // After seven days the pack is still on screen but can't be bought. Seven more bring another
  // fortune, with a pack of the same name for sale.
  await skip({ days: 7 });
  takeTips();
  await shop.part('gift', 'A slip a day').tap('btnBuy');
  expect(takeTips()).toEqual(['This is no longer on sale']);
  await skip({ days: 7 });
  expect(shop.textOf('fortune')).not.toBe(name);
  await shop.part('gift', 'A slip a day').tap('btnBuy');
  await takeReward();
});

it('starts the list of return over when all its gifts are claimed', async () => {
  await enter('rich', { during: 'lunHuiDian' });
  const hall = await open('lyLunHuiDianMain');
  expect(hall.textOf('countL')).toBe('Round 1');
  // These counts finish all four gifts of the first round, with some to spare.
  await arrange((player) => count(player, 'sixXinYuanCount', 5));
  await arrange((player) => count(player, 'sixXiRangCount', 7));
  await arrange((player) => count(player, 'sixShenQiCount', 5));
  expect(hasDot('lyLunHuiDianMain_gift')).toBe(true);
  for (const _ of [1, 2, 3, 4]) {
    await hall.tapText('Claim');
    await takeReward();
  }
  // What was done beyond the last gift counts for the next round.
  expect([hall.textOf('countL'), hall.textOf('bar', 0)]).toEqual(['Round 2', '1/1']);
  await hall.tapText('Shop');
  await hall.tapText('Free');
  await takeReward();
  expect(hall.part('gift', 'A stick of incense').has('soldOut')).toBe(true);
});
