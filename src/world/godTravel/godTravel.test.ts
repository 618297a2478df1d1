/*
 * Plays god travel from end to end: a test enters as a player, opens windows and taps buttons,
 * then compares what the screen shows with what the server has booked. Expected amounts are worked
 * out as minutes times the rate in the player's current travel row, so they follow the tables
 * instead of being fixed numbers. Requests sent with `ask` go past the windows and check the
 * server's own rules. Time moves through `skip` and `wait`, and most of the sums rely on a new
 * traveller having one hour in hand.
 */
import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  closeAll,
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  requestsTo,
  screen,
  skip,
  skipGuides,
  startAtLevel,
  takeTips,
  wait,
} from '#play';
import { TRAVEL_PILL } from '#content/world/godTravel/pill';
import { amountOf, give, pay } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { announcePoint } from '#realm/server/points';
import { ask } from '#realm/server/testing';
import { EResourceId, EStatusCode, EXlsName, gxls } from '@/game';
import { BagProto } from '@/items/bag/bagData';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { payWithVouchers } from '@/recharge/testing';
import { EGlobalTaskType } from '@/social/tasks/taskTypes';
import { takeReward } from '@/recharge/testing';
import { WanJieProto } from '../worldProto';
import { EShenYouSpendType } from '../worldTypes';
import { quickOffer, travelRow } from './godTravelRules';
import { EShenYouState } from './godTravelTypes';
import { QUICK_DOT, REWARD_DOT, shenyouMgr } from './shenyouMgr';

const { XIAN_YU, YOU_LI, XIU_WEI } = EResourceId;
const { FREE, BUY, EXTRA } = EShenYouSpendType;
/** Only god travel yields cores, while stones also come from the pools. */
const CORES = 3001;
const VOUCHER = 2226;

/**
 * Looks the rate up at the moment of the call, so it follows the player's travel row when that
 * changes. An item without a regular reward in the row makes it throw.
 */
const perMinute = (item: number) => travelRow(me().view.godTravel.id)!.regularReward.find(([id]) => id === item)![1];
/**
 * Sets the level before `more` runs, so `more` can top up or empty what the player owns at that
 * level.
 */
const enterAt = (level: number, more?: (player: Player) => void) =>
  enter('new', { arrange: (player) => void (startAtLevel(player, level), more?.(player)) });

it('opens at its level with an hour in hand, stops at the cap, and pays what it shows', async () => {
  await enterAt(12);
  expect([shenyouMgr.shenYouState, hasDot(REWARD_DOT), hasDot(QUICK_DOT)]).toEqual([EShenYouState.None, false, false]);
  await arrange((player) => {
    player.data.userInfo.lv = 13;
    player.notify({ userInfo: { lv: 13 } });
    announcePoint(player, 'actorLevel');
  });
  await wait(3);
  expect([shenyouMgr.shenYouState, hasDot(REWARD_DOT), hasDot(QUICK_DOT)]).toEqual([EShenYouState.Adding, true, true]);

  // The hour in hand and these 13 make 14 hours, which is past the cap. The clock therefore stands
  // at 12:00:00, and the sums below use 720 minutes.
  await skip({ hours: 13 });
  await closeAll();
  const main = await open('lySYMain');
  await wait(1);
  expect([main.textOf('spendNum'), shenyouMgr.shenYouState]).toEqual(['12:00:00', EShenYouState.MaxTime]);
  const before = amountOf(me(), CORES);
  refuseNext(WanJieProto.RECEIVE_REWARD, EStatusCode.NOT_OPEN);
  // The first tap meets the refusal and must leave the window open with the same reward; the
  // second is paid. As the amount is compared after both, a payment for the refused tap would show
  // up as a double sum.
  for (const _attempt of ['refused', 'paid']) {
    await main.tap('btnReward');
    expect(layer('lySYRewards').texts).toContain(String(720 * perMinute(CORES)));
    await layer('lySYRewards').tap('btnOk');
  }
  expect(amountOf(me(), CORES)).toBe(before + 720 * perMinute(CORES));
  await wait(1);
  expect([isOpen('lySYRewards'), isOpen('lyShowReward'), hasDot(REWARD_DOT)]).toEqual([false, true, false]);
  expect(shenyouMgr.shenYouState).toBe(EShenYouState.Adding);

  await closeAll();
  takeTips();
  await (await open('lySYRewards')).tap('btnOk');
  expect(takeTips()).toContain('Your spirit has only just set out');
  // Sends the same claim without the window, so that the server's refusal is checked apart from
  // the tip on the screen.
  expect(ask(me(), WanJieProto.RECEIVE_REWARD, {}).rc).toBe(EStatusCode.CONDITION_NOT_MET);
});

it('loses no begun hour to frequent claims', async () => {
  await enterAt(13);
  // Claims the hour in hand first, so the count below starts without a full hour.
  ask(me(), WanJieProto.RECEIVE_REWARD, {});
  const [item, num] = travelRow()!.itemReward[0]!;
  const before = amountOf(me(), item);
  // Six claims 20 minutes apart cover 120 minutes, though no gap reaches an hour. Two hourly
  // rewards come out only if a claim keeps the begun hour; if it started the hour anew, there
  // would be none.
  for (let claim = 0; claim < 6; claim++) {
    await skip({ minutes: 20 });
    ask(me(), WanJieProto.RECEIVE_REWARD, {});
  }
  expect(amountOf(me(), item)).toBe(before + 2 * num);
});

it('pays the bonus and the longer cap of a VIP level', async () => {
  await enter('rich');
  const { xiuWeiIncrease, timeLimitIncrease } = gxls.getter.getByIdAndName(EXlsName.VIP_BASE, chongZhiMgr.vipLv)!;
  // With a bonus of zero the checks below would pass without proving anything.
  expect(Math.min(xiuWeiIncrease, timeLimitIncrease)).toBeGreaterThan(0);
  await skip({ days: 2 });
  await closeAll();
  // The increase counts in ten-thousandths: 2500 on a rate of 10 gives 12.5 a minute.
  const rate = (perMinute(XIU_WEI) * (10000 + xiuWeiIncrease)) / 10000;
  expect((await open('lySYRewards')).text).toContain(`+${Math.floor(rate)}/`);
  // The window shows the rate rounded down, but the payment is rounded only after the
  // multiplication. At 12.5 a minute the window says 12, while 720 minutes pay 9000 and not 8640.
  // The longer cap is given in seconds, hence the division by 60.
  expect(ask(me(), WanJieProto.RECEIVE_REWARD, {}).data?.reward).toContainEqual({
    id: XIU_WEI,
    num: Math.round(rate * (720 + timeLimitIncrease / 60)),
  });
});

// The rows hold the uses so far, the levels behind, and the expected type, number left and price.
// After two of the bought rewards one is left at 60; once three are used up, the extra ones depend
// on the gap, with none at 0 levels and three at 50.
it.each([
  [{ free: 0 }, 0, [FREE, 1, 0]],
  [{ free: 1, buy: 2 }, 9, [BUY, 1, 60]],
  [{ free: 1, buy: 3 }, 0, [EXTRA, 0, 0]],
  [{ free: 1, buy: 3, extra: 1 }, 9, [EXTRA, 1, 20]],
  [{ free: 1, buy: 3 }, 50, [EXTRA, 3, 20]],
])('after %j, %i levels behind, the next quick reward is %j', async (used, gap, expected) => {
  await enter('new');
  const { type, left, price } = quickOffer(used, {}, gap);
  expect([type, left, price[0]?.[1] ?? 0]).toEqual(expected);
});

it('steps from free over bought to extra quick rewards, and charges what the button shows', async () => {
  await enterAt(13, (player) => give(player, [[XIAN_YU, 1000]]));
  await arrange((player) => {
    player.data.cultivation.worldAvgLv = 14;
    player.notify({ external: { worldAvg: { lv: 15 } } });
  });
  // One free reward, three bought ones at rising prices, then the single extra one that this small
  // gap allows. The order matters, since every round uses up the offer that the round before it
  // left.
  for (const price of [0, 30, 50, 60, 20]) {
    const [jade, cores] = [amountOf(me(), XIAN_YU), amountOf(me(), CORES)];
    const quick = await open('lySYQuick');
    // A label without a number counts as 0, which is how the free offer matches the first price.
    expect([quick.textOf('btnOk label').match(/\d+/)?.[0] ?? '0', quick.has('extTip')]).toEqual([
      `${price}`,
      price === 20,
    ]);
    // Here the free reward is gone but bought ones remain, so the server must not let a player
    // jump ahead to the cheaper extra one.
    if (price === 30) expect(ask(me(), WanJieProto.SPEEDUP_REWARD, { type: EXTRA }).rc).toBe(EStatusCode.NO_TIMES_LEFT);
    await quick.tap('btnOk');
    expect([amountOf(me(), XIAN_YU), amountOf(me(), CORES)]).toEqual([jade - price, cores + 120 * perMinute(CORES)]);
    await closeAll();
  }
  const quick = await open('lySYQuick');
  expect([quick.textOf('btnOk label'), hasDot(QUICK_DOT)]).toEqual(['None left today', false]);
  expect(ask(me(), WanJieProto.SPEEDUP_REWARD, { type: EXTRA }).rc).toBe(EStatusCode.NO_TIMES_LEFT);
  // The window stays open over the change of day, so it has to refresh its count by itself.
  await skip({ days: 1 });
  await wait(1.1);
  expect([quick.textOf('spendNum'), hasDot(QUICK_DOT)]).toEqual(['Free today: 1', true]);
});

it('shows the next price after a lost reply, and sends nothing that the player cannot pay', async () => {
  // Pays away all the jade, so the free quick reward is the last one this player can afford.
  await enterAt(13, (player) => pay(player, [[XIAN_YU, amountOf(player, XIAN_YU)]]));
  const quick = await open('lySYQuick');
  loseNextReply(WanJieProto.SPEEDUP_REWARD);
  await quick.tap('btnOk');
  await takeReward();
  // The server has already counted the free reward although its reply was lost. The window must
  // therefore offer the three bought ones, not the free one again.
  expect(quick.textOf('spendNum')).toBe('Left today: 3');
  const sent = requestsTo(WanJieProto.SPEEDUP_REWARD).length;
  await quick.tap('btnOk');
  expect(requestsTo(WanJieProto.SPEEDUP_REWARD)).toHaveLength(sent);
});

it('asks first when the travel points are full, and adds none', async () => {
  // Tops the travel points up to exactly 5000, the full amount that the alert names.
  await enterAt(30, (player) => give(player, [[YOU_LI, 5000 - amountOf(player, YOU_LI)]]));
  await (await open('lySYRewards')).tap('btnOk');
  expect(alert.text).toContain('5000/5000');
  await alert.confirm();
  // Confirming sends the claim, yet the points stay at 5000 instead of running over.
  expect([requestsTo(WanJieProto.RECEIVE_REWARD).length, amountOf(me(), YOU_LI)]).toEqual([1, 5000]);
  await closeAll();
  await (await open('lySYQuick')).tap('btnOk');
  await alert.cancel();
  // Cancelling leads to the missions window and sends no request, so the quick reward isn't spent.
  expect([isOpen('lyMissionsMain'), requestsTo(WanJieProto.SPEEDUP_REWARD)]).toEqual([true, []]);
});

it('rises with a chapter and compares the yields', async () => {
  await enterAt(13);
  // Runs the server's task hooks directly, as if the main task 1505 had just been finished.
  const finish = () =>
    arrange((player) =>
      player.realm.hooks('onWorldTask').forEach((hook) => hook(player, { id: 1505 }, EGlobalTaskType.MAIN)),
    );
  await finish();
  await wait(1);
  const row = layer('lyBuildingEventShenYou').part('itemP', 0);
  expect([row.textOf('oldNum'), row.textOf('newNum')]).toEqual(
    [1001, 1002].map((id) => `${travelRow(id)!.regularReward[0]![1]}/min`),
  );
  await closeAll();
  // Reporting the same task a second time must not bring the window up again.
  await finish();
  expect(isOpen('lyBuildingEventShenYou')).toBe(false);
});

it('gives for a travel pill what its description promises', async () => {
  await enterAt(13, (player) => give(player, [[TRAVEL_PILL, 1]]));
  const before = amountOf(me(), CORES);
  showItemDetail(TRAVEL_PILL);
  await wait(1);
  // A pill is worth 480 minutes, or eight hours, at the player's current rate. The item detail,
  // the source window and the actual payment must agree on that sum.
  const promise = `${480 * perMinute(CORES)} spirit cores`;
  expect(screen.text).toContain(promise);
  const sources = await open('lyItemSource', { id: TRAVEL_PILL });
  expect(sources.text).toContain(promise);
  expect(ask(me(), BagProto.ITEM_USE, { items: [{ id: TRAVEL_PILL, num: 1 }] }).rc).toBe(0);
  expect(amountOf(me(), CORES)).toBe(before + 480 * perMinute(CORES));
});

it('sums up an absence, and one tap claims', async () => {
  await enterAt(13);
  // The absence comes in milliseconds, so 7200_000 reads as two hours, and the increase in
  // ten-thousandths, so 1250 reads as 12.5%. Neither changes the reward, which still comes from
  // the hour in hand.
  const summary = await open('lySYLiLian', { offlineTs: 7200_000, speed: 92, increase: 1250 });
  expect(['lbTime', 'lbSum'].map((name) => summary.textOf(name))).toEqual(['02:00:00', '12.5%']);
  expect(summary.textOf('desc')).toContain('3 free quick travels a day, and 8 more');
  expect(summary.texts).toContain(String(60 * perMinute(CORES)));
  // The player puts the phone away for an hour.
  await skip({ hours: 1 });
  await wait(60);
  // The open window keeps counting: 60 minutes in hand, 60 skipped and one more from the 60
  // seconds of waiting make 121.
  expect(summary.texts).toContain(String(121 * perMinute(CORES)));
  const before = amountOf(me(), CORES);
  await summary.tap('btnOk');
  await wait(1);
  expect([isOpen('lySYLiLian'), isOpen('lyShowReward'), takeTips()]).toEqual([false, false, ['Claimed']]);
  expect(amountOf(me(), CORES)).toBe(before + 121 * perMinute(CORES));
});

it.each([
  ['lySYQuick', 'btnGoTo'],
  ['lySYLiLian', 'btnBuy'],
] as const)('sells the token on %s, which adds free quick rewards at once', async (name, button) => {
  await enterAt(30, (player) => give(player, [[VOUCHER, 30]]));
  // Uses up the free quick reward first, so that the dot is off and can come back only through the
  // purchase.
  ask(me(), WanJieProto.SPEEDUP_REWARD, { type: FREE });
  const seller = await open(name);
  expect(hasDot(QUICK_DOT)).toBe(false);
  await seller.tap(button);
  await payWithVouchers();
  expect([seller.has(button), hasDot(QUICK_DOT)]).toEqual([false, true]);
  await closeAll();
  // Two are left after one was used, so the token raises the free quick rewards of the day from
  // one to three.
  expect((await open('lySYQuick')).textOf('spendNum')).toBe('Free today: 2');
});

it('is listed among the daily tips, which lead to it', async () => {
  await enter('new', {
    home: true,
    arrange(player) {
      skipGuides(player);
      startAtLevel(player, 30);
    },
  });
  await closeAll();
  await wait(2);
  await screen.tap('pfDailyTips btn');
  // The last digit is left out because a few seconds have passed since the player entered with an
  // hour in hand.
  expect(screen.part('lyCommonUIDailyTip').text).toContain('01:00:0');
  await screen.part('lyCommonUIDailyTip').tapText('God travel');
  await wait(3);
  expect(isOpen('lySYMain')).toBe(true);
});
