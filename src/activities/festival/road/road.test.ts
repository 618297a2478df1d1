/*
 * Plays the lantern road in the test realm, from setting out to the mail after the festival.
 * setOut takes a player into the first level by way of the page. The tests then act through the
 * layers and compare the outcome with the player's record in me(). Where a certain state would
 * take long play to reach, they write it into that record directly.
 */
import { expect, it } from 'vitest';
import { alert, arrange, enter, isOpen, layer, me, open, refuseNext, requestsTo, skip, takeTips, wait } from '#play';
import { amountOf } from '#realm/server/goods';
import { ask } from '#realm/server/testing';
import { placeOf } from '#realm/social/rankings';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode, goodsOf, gui, gxls } from '@/game';
import { takeReward } from '@/recharge/testing';
import { FestivalActivityBPProto as Proto } from '../festivalProto';
import { levelRows, roadParams, stonesOf } from './roadRules';

const first = () => levelRows()[0]!;
/**
 * Read anew on each call, so that it shows the state after the latest request.
 */
const run = () => me().view.lanternRoad!.levels[first().id]!;
const page = () => layer('lyActivityFestivalTask');
const road = () => layer('lyFestivalActivityYunYou');

async function setOut(): Promise<void> {
  await enter('rich', { during: 'dxjrhd' });
  await open('lyActivityFestivalTask', { idx: 2 });
  // The sale of a further run is tested against these two: one is used up here, the other in that
  // test.
  expect(page().textOf('runs')).toBe('Left today: 2');
  await page().tap('btnWalk');
  await wait(1);
}

it('walks a level, scores each stone once, and lights its lantern', async () => {
  await setOut();
  // The walk starts at 0, so the first step on offer is also the index of the stone it reaches.
  const [step = 0] = run().steps!;
  const { reward, score } = stonesOf(first().id)[step]!;
  const [[item, num]] = reward as [[number, number]];
  const before = amountOf(me(), item);
  await road().tap('btnStep1');
  // Closing is refused while the figure is still on its way.
  await road().tap('btnClose');
  expect(takeTips()).toContain('Wait until you have arrived');
  // The wait grows with the number of stones to walk.
  await wait(step);
  expect([amountOf(me(), item) - before, run().gamingScore]).toEqual([num, score]);
  await road().tap('appraise button');
  expect(run().steps).not.toContain(0);

  // Back on a stone that is empty now, and then on to a new one.
  const gamingScore = first().para;
  // Puts the figure one stone before the emptied one, with two steps of 1 and the goal already
  // scored. The first step lands on the empty stone, the second on a fresh one.
  Object.assign(me().data.lanternRoad!.levels[first().id]!, { cur: step - 1, steps: [1, 1, 0, 0], gamingScore });
  ask(me(), Proto.MINIGAME_USE_STEP, { id: first().id, idx: 0, cur: step - 1 });
  // The position moves on but the score stays, as a stone pays once.
  expect([run().cur, run().gamingScore]).toEqual([step, gamingScore]);
  ask(me(), Proto.MINIGAME_USE_STEP, { id: first().id, idx: 1, cur: step });
  // best includes the score written in by hand, while the ranking holds just what was earned by
  // walking: the first stone and this one.
  const gained = stonesOf(first().id)[step + 1]!.score!;
  const best = gamingScore + gained;
  // A walk is ranked while it lasts, since the festival may end before it.
  expect([run().maxScore, placeOf(me(), ERankingType.DXJRHD_GSYJ).score]).toEqual([best, score! + gained]);

  // After a refused end the run still exists, so the layer has to stay open for a second try.
  refuseNext(Proto.CLEARMINIGAMEDATA, EStatusCode.SERVER_ERROR);
  await road().tap('btnClose');
  await alert.confirm();
  expect(isOpen('lyFestivalActivityYunYou')).toBe(true);
  await road().tap('btnClose');
  expect(alert.text).toContain(`Your score is ${best}`);
  await alert.confirm();
  expect([isOpen('lyFestivalActivityYunYou'), page().textOf('bar')]).toEqual([
    false,
    `Best ${best} of ${first().para}`,
  ]);
  // The score set above has met the goal, so the reward can be claimed.
  await page().tap('btnClaim');
  expect([isOpen('lyShowReward'), run().isReceived]).toEqual([true, true]);
  await takeReward();
  await page().tapText('Today');
  await page().tapText('Claim');
  await takeReward();
});

it('sells a further run, opens the next level only after the one before, and pays a card flip that is left', async () => {
  await setOut();
  await road().tap('btnFanPai');
  // Closing the flip's layer leaves the flip unfinished, and its total stays above 0.
  await layer('lyFanPai').tap('btnClose');
  expect(run().fanPaiNormalGame?.data?.total).toBeGreaterThan(0);
  const [[stones, each]] = roadParams().gfYunYouChallengeReward as [[number, number]];
  const before = amountOf(me(), stones);
  await road().tap('btnClose');
  await alert.confirm();
  // The end of the run pays the reward of the open flip exactly once.
  expect(amountOf(me(), stones) - before).toBe(each);
  gui.closeLayer('lyShowReward');

  // Level 1 has not reached its goal, so level 2 is still locked.
  await page().tap('lantern', '2');
  takeTips();
  await page().tap('btnWalk');
  expect(takeTips()).toContain('Light the lantern before it first');
  await page().tap('lantern', '1');
  await page().tap('btnWalk');
  await wait(1);
  await road().tap('btnClose');
  await alert.confirm();
  // Both runs of the day are used up now, so this tap opens nothing until a run is bought.
  await page().tap('btnWalk');
  expect(isOpen('lyFestivalActivityYunYou')).toBe(false);
  await page().tap('costButton button');
  await page().tap('btnWalk');
  expect([isOpen('lyFestivalActivityYunYou'), requestsTo(Proto.BUY_FIGHT_NUM).length]).toEqual([true, 1]);
});

it('mails the reward of a lit lantern and the boxes of a card flip that the end of the festival interrupts', async () => {
  await setOut();
  await road().tap('btnFanPai');
  // Lights the lantern without claiming it. Together with the open flip, two rewards are now left
  // over.
  await arrange(() => (me().data.lanternRoad!.levels[first().id]!.maxScore = first().para));
  await skip({ days: 8 });
  // The letter has to hold both rewards in one list, in the order that addXlsGoods gives them.
  const left = gxls.getter.addXlsGoods(roadParams().gfYunYouChallengeReward, goodsOf(first().itemReward));
  const letter = me().view.mails.find(({ mailId }) => mailId === ELogId.MAIL_PRIZES);
  expect(letter?.items).toEqual(left.map(([id, num]) => ({ id, num })));
  // The flip is emptied and the level marked as received, so neither is still due after the
  // letter.
  expect([run().fanPaiNormalGame?.data?.total, run().isReceived]).toEqual([0, true]);
});
