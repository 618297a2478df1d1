/*
 * Plays the boss event through its screens with a prepared player, and checks both what the layers
 * show and what the player's data or the sent requests hold. Most cases enter while the event
 * runs, open a layer and tap on from there. `refuseNext` tests how a screen takes a refusal,
 * `arrange` changes the player in mid-game, and `skip` moves time so that mails, resets and the
 * end of the event come due. `fightOnce` is the shared path through one battle and expects the
 * challenge screen to be open.
 */
import { expect, it } from 'vitest';
import {
  arrange,
  enter,
  finishBattle,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  requestsTo,
  screen,
  skip,
  startAtLevel,
  takeTips,
  tapOutside,
  until,
} from '#play';
import { amountOf, give, pay } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { convertNum, EStatusCode, EXlsName, gui, rowsOf } from '@/game';
import { fightMgr } from '@/battle/flow/fightMgr';
import { playback } from '@/battle/flow/playback';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { ELogId } from '@/core/constants/logIds';
import { payWithVouchers, takeReward } from '@/recharge/testing';
import { EPointKey } from '@/shell/points/pointKeys';
import { NormalActivityProto } from '../activityProto';
import { activityNormal } from '../normal/activityNormal';
import { refreshSYXSDrawLotsRedPoints } from '../normal/claimRules';
import { BOSS_CARD, sticks } from './bossEventRules';

/**
 * The second oracle draw and those after it are paid with COIN, while VOUCHER pays for the packs.
 */
const [COIN, VOUCHER] = [2606000, 2226];
const DRAW = NormalActivityProto.GET_SYXS_TURNTABLE;
const mailsOf = (id: number) => me().data.mails.filter(({ mailId }) => mailId === id);

/**
 * Gives the tier named on the result and whether the result marks a new record. Both are read
 * before the tap outside, while the result is still there.
 */
async function fightOnce() {
  await layer('lyActivitySYXSChallenge').tap('btnTz');
  await layer('lyFormationMain').tap('btnSave');
  const result = await finishBattle();
  const texts = [result.textOf('lvBg'), result.has('newRecord')];
  await tapOutside();
  return texts;
}

it('turns the damage of a fight into a tier, and tasks', async () => {
  await enter('rich', { during: 'syxs', home: true });
  await screen.tap('lyActivitySYXSEnter');
  await layer('lyActivitySYXSEnter').tap('btnGoTo');
  const mountain = layer('lyActivitySYXSChallenge');
  expect([mountain.textOf('curlv'), mountain.has('rewardsPanel pfItem')]).toEqual(['Lv 4', true]);
  // The refusal hits the start of the battle. It must leave exactly one tip and no formation
  // screen, so that the next `fightOnce` can start from the challenge again.
  refuseNext(FightProto.DATA, EStatusCode.NOT_OPEN);
  await mountain.tap('btnTz');
  await layer('lyFormationMain').tap('btnSave');
  expect([takeTips().length, isOpen('lyFormationMain')]).toEqual([1, false]);

  const [tier, isRecord] = await fightOnce();
  expect([isRecord, mountain.textOf('curlv')]).toEqual([true, tier]);
  const harm = me().data.bossEvent.maxHarm;
  // A tenfold record puts the next fight below it. That fight must show no record mark, and the
  // stored best must stay at exactly ten times the first damage instead of being overwritten.
  await arrange((player) => void (player.data.bossEvent.maxHarm *= 10));
  expect((await fightOnce())[1]).toBe(false);
  expect(me().data.bossEvent.maxHarm).toBe(10 * harm);

  await mountain.tap('btnTask');
  const tasks = layer('lyActivitySYXSTask');
  refuseNext(NormalActivityProto.GET_SYXS_RECEIVETASK, EStatusCode.CONDITION_NOT_MET);
  // The first tap is refused and must leave the task claimable, so the same button is tapped
  // again. The single id in `receivedIds` then shows that just one claim was booked.
  await tasks.tapText('Claim');
  await tasks.tapText('Claim');
  await takeReward();
  expect(activityNormal.getSYXSData().receivedIds).toEqual([1]);
  gui.closeLayer('lyActivitySYXSTask');
});

it('offers a beginner the main team, and keeps damage below the first tier', async () => {
  await enter('new', { during: 'syxs', arrange: (player) => startAtLevel(player, 50) });
  const mountain = await open('lyActivitySYXSChallenge');
  // A first fight is a record even when it reaches no tier, so the damage is shown as `power`
  // while the tier stays at its "none yet" text.
  expect((await fightOnce())[1]).toBe(true);
  expect(mountain.textOf('power')).toBe(convertNum(me().data.bossEvent.maxHarm));
  expect([mountain.textOf('curlv'), mountain.has('noTips')]).toEqual(['No level yet', true]);
});

it('pays each day of battle and the ranking, and closes its screens when the event ends', async () => {
  await enter('rich', { during: 'syxs', home: true });
  await open('lyActivitySYXSEnter');
  await layer('lyActivitySYXSEnter').tap('btnGoTo');
  await fightOnce();
  const mountain = layer('lyActivitySYXSChallenge');
  await mountain.tap('btnTask');
  // The task list stays open over the change of day. The mail for the day of battle must arrive,
  // and the daily task must be back at 0/1 without reopening the list.
  await skip({ days: 1 });
  expect(mailsOf(ELogId.MAIL_SYXS_DAILY)).toHaveLength(1);
  const list = layer('lyActivitySYXSTask').part('list');
  await list.scrollTo('task', 'Fight the shadow today');
  expect(list.part('task', 'Fight the shadow today').texts).toContain('0/1');
  gui.closeLayer('lyActivitySYXSTask');
  await mountain.tap('btnRankReward');
  expect(layer('lyActivitySYXSRank').textOf('ownRow note')).toMatch(/M$/);
  // Seven days have now passed since the player entered. The event's screens must have closed by
  // themselves, and the home screen must have lost its entry.
  await skip({ days: 6 });
  const screens = ['lyActivitySYXSEnter', 'lyActivitySYXSChallenge', 'lyActivitySYXSRank'] as const;
  expect(screens.filter((name) => isOpen(name))).toEqual([]);
  expect([screen.has('lyActivitySYXSEnter'), mailsOf(ELogId.MAIL_SYXS_RANK).length]).toEqual([false, 1]);
  // There is still one daily mail, because the six later days had no fight.
  expect(mailsOf(ELogId.MAIL_SYXS_DAILY)).toHaveLength(1);
});

it('sends what a fight has earned that outlasts the event', async () => {
  // Any damage beats a record of zero, so the coming fight is sure to earn something.
  const fresh = { maxHarm: 0, dailyMaxHarm: 0 };
  await enter('rich', { during: 'syxs', arrange: ({ data }) => void Object.assign(data.bossEvent, fresh) });
  await (await open('lyActivitySYXSChallenge')).tap('btnTz');
  await layer('lyFormationMain').tap('btnSave');
  // The fight has started but isn't finished while the event runs out, so its prize has to come by
  // mail.
  await skip({ days: 8 });
  // Counted after the skip, so that mails which the passing days bring don't blur the one from the
  // fight.
  const before = mailsOf(ELogId.MAIL_PRIZES).length;
  await finishBattle();
  expect(mailsOf(ELogId.MAIL_PRIZES)).toHaveLength(before + 1);
});

it('lets the boss join once all terms are met, for life', async () => {
  await enter('rich', { during: 'syxs' });
  const entry = await open('lyActivitySYXSEnter');
  await entry.tap('btnGetReward');
  const terms = layer('lyActivitySYXSClaim');
  await terms.tap('btnGetReward');
  // With terms still open, the tap must end in the client and send nothing.
  expect(requestsTo(NormalActivityProto.GET_SYXS_CLAIMSHENMO)).toHaveLength(0);
  await arrange((player) => {
    for (const key of ['CAMP_TOWER_NUM', 'XIN_MO_NUM', 'COMPASS_NUM', 'DISPATCH_TASK_NUM', 'ANY_CARD'] as const)
      count(player, EPointKey[key], 1000);
  });
  // One claim for each term. A claimed term hides its button, so the same text leads to the next
  // one.
  for (const _ of rowsOf(EXlsName.SYXS_CLAIM)) {
    await terms.tapText('Claim');
    await takeReward();
  }
  await terms.tap('btnGetReward');
  expect(isOpen('lyDFRecruitLiHui')).toBe(true);
  gui.closeLayer('lyDFRecruitLiHui');
  expect(me().data.cards.some(({ id }) => id === BOSS_CARD)).toBe(true);
  expect([terms.textOf('btnGetReward'), activityNormal.getSYXSData().isClaim]).toEqual(['He is with you', true]);
});

it('draws each stick once, the upper ones in time, and shows a prize only after its stick', async () => {
  // Leaves the player with a single coin: enough to show a cost, too little to pay it.
  await enter('rich', { during: 'syxs', arrange: (player) => void pay(player, [[COIN, amountOf(player, COIN) - 1]]) });
  const oracle = await open('lyActivitySYXSDrawLots');
  expect(oracle.textOf('spend')).toBe('Free');
  refuseNext(DRAW, EStatusCode.NOT_OPEN);
  await oracle.tap('btnDrawLots');
  takeTips();
  await oracle.tap('btnDrawLots');
  // While the stick is shown, the reward isn't open yet and the counter still says 10. It falls to
  // 9 only after the animation.
  expect([oracle.has('result'), isOpen('lyShowReward'), oracle.textOf('specialNum')]).toEqual([true, false, '10']);
  await takeReward();
  expect([oracle.has('result'), oracle.textOf('specialNum'), oracle.textOf('spend')]).toEqual([false, '9', '1/3']);
  // One coin of the three needed: the tap leads to the item's sources. The two requests are the
  // refused draw and the free one.
  await oracle.tap('btnDrawLots');
  expect([isOpen('lyItemSource'), requestsTo(DRAW).length]).toEqual([true, 2]);
  gui.closeLayer('lyItemSource');

  await arrange((player) => give(player, [[COIN, 100]]));
  // Starts at 1 because the free draw has already taken a stick.
  for (let draws = 1; draws < sticks().length; draws++) {
    await oracle.tap('btnDrawLots');
    await takeReward();
  }
  const kinds = activityNormal.getTurnTableData().receivedIds.map((index) => sticks()[index]![3]);
  expect(kinds).toHaveLength(10);
  await oracle.tap('btnDrawLots');
  // Eleven requests are the refused one and ten draws. The tap on the empty oracle adds none.
  expect([requestsTo(DRAW).length, oracle.text]).toEqual([11, expect.stringContaining('All upper sticks')]);
  expect([amountOf(me(), COIN) > 15, refreshSYXSDrawLotsRedPoints()]).toEqual([true, false]);
});

it('sells its packs one after another, and all of them again in the next turn', async () => {
  await enter('rich', { during: 'syxs', arrange: (player) => give(player, [[VOUCHER, 10_000]]) });
  const entry = await open('lyActivitySYXSEnter');
  await entry.tap('btnGift');
  const packs = layer('lyActivitySYXSGift');
  await packs.tap('btnPreview');
  await until(() => fightMgr.hasFightLayer, 10);
  // Ends the preview battle at once, which must lead back to the packs.
  playback.director!.over(false);
  await until(() => !fightMgr.fighting, 60);
  // The screen stays open and moves on to the next pack after each purchase, then closes itself
  // after the fifth.
  for (const name of ['A first throw', 'The shield', 'The axe', 'The dance', 'The will']) {
    expect(packs.textOf('title')).toBe(name);
    await packs.tap('btnBuy');
    await payWithVouchers();
  }
  expect(isOpen('lyActivitySYXSGift')).toBe(false);
  await entry.tap('btnGift');
  expect(takeTips()).toEqual(['You have all of these packs']);
  // By then a new turn has begun, in which earlier purchases no longer count, so the chain starts
  // again at its first pack.
  await skip({ days: 28 });
  await entry.tap('btnGift');
  expect(layer('lyActivitySYXSGift').textOf('title')).toBe('A first throw');
});
