/*
 * Checks the level rules as plain functions, then plays the attributes page through its buttons.
 * Each page test gives the player goods on entry, opens the card's detail layer and presses
 * "btnUp". The outcome is read with `level`, which looks at the realm's card and not at the page,
 * so a predicted level does not count until the realm has taken it.
 */
import { expect, it } from 'vitest';
import { alert, enter, isOpen, layer, me, open, refuseNext, requestsTo, takeTips, wait, whileDelayed } from '#play';
import { input } from '@/engine/input/input';
import { EStatusCode, type Goods } from '@/game';
import { ownCard } from '../../../realm/cards/ownCards';
import { amountOf, give } from '../../../realm/server/goods';
import { ask } from '../../../realm/server/testing';
import { cardMgr } from '../cardMgr';
import { SMCARD_PROTO } from '../cardProto';
import { cardLevelCap, levelCost, levelCostIn, nextLevelStep, resetPrice } from './levelRules';

const { DFRECRUIT_LVUP } = SMCARD_PROTO;
const [CARD, OTHER] = ['first-3201', 'first-2301'];
const CORE = 3001;
const level = (uniqueId = CARD) => ownCard(me(), uniqueId)?.lv;

/**
 * `goods` is called inside `arrange`, not when the test begins. Both cards are in `items`, so that
 * "btnR" has a card to move to.
 */
async function openWith(goods: () => Goods[]) {
  await enter('new', { arrange: (player) => void give(player, goods()) });
  return open('lySMCardDetail', { card: cardMgr.getCardByUuid(CARD), items: [CARD, OTHER] });
}
/**
 * This covers levels 1 to 60, well past the cap of 30 met here, so a lack of goods does not stop
 * the climb.
 */
const plenty = () => levelCost(1, 60);

it('works out the next step and the price of a reset', async () => {
  await enter('new');
  // Level 18 gives 2 because level 20 needs a breakthrough, and level 27 gives 3 because the cap
  // is 30. With goods for 41 to 44 the batch ends at 3; with none it is still 1, as the rule
  // returns at least one level and leaves the refusal to its caller.
  const cases: [lv: number, cap: number, held: (item: number) => number, uplv: number, isBreak: boolean][] = [
    [1, 120, () => Infinity, 5, false],
    [18, 120, () => Infinity, 2, false],
    [20, 120, () => Infinity, 1, true],
    [27, 30, () => Infinity, 3, false],
    [41, 120, (item) => levelCostIn(item, 41, 44), 3, false],
    [41, 120, () => 0, 1, false],
    [61, 120, () => Infinity, 1, false],
  ];
  for (const [lv, cap, held, uplv, isBreak] of cases)
    expect(nextLevelStep(lv, cap, held), `level ${lv}`).toMatchObject({ uplv, isBreak });
  // Level 59 is free, 60 and 79 cost the base of 50, and by level 100 the intervals have added 100
  // more.
  expect([59, 60, 79, 100].map(resetPrice)).toEqual([[], [[202, 50]], [[202, 50]], [[202, 150]]]);
});

it('climbs while held, stops at a breakthrough, confirms it and ends at the cap of the realm', async () => {
  const detail = await openWith(plenty);
  const cores = amountOf(me(), CORE);
  // The hold climbs 1, 6, 11, 16, 20. Each repeat puts off the pending send, so a single request
  // carries the final level.
  await detail.part('btnUp').hold(1);
  expect([level(), requestsTo(DFRECRUIT_LVUP).length]).toEqual([20, 1]);
  await detail.tap('btnUp');
  expect(layer('lySMCardTuPo').textOf('desc')).toMatch(/attack/);
  await layer('lySMCardTuPo').tap('btnReceive');
  expect([level(), isOpen('lySMCardTuPo')]).toEqual([21, false]);

  // From 21 the hold reaches the cap of 30, where the next repeat opens the question about the
  // realm.
  await detail.part('btnUp').hold(1);
  expect(alert.text).toContain('Your realm limits');
  expect(level()).toBe(30);
  expect(amountOf(me(), CORE)).toBe(cores - levelCostIn(CORE, 1, 30));
  // This goes straight to the realm, past the checks of the page, for one level above the cap of
  // player level 1.
  const beyond = cardLevelCap(1) + 1;
  expect(ask(me(), DFRECRUIT_LVUP, { uniqueId: CARD, num: beyond }).rc).toBe(EStatusCode.CONDITION_NOT_MET);
});

it('takes the prediction back after a refusal', async () => {
  const detail = await openWith(plenty);
  const price = detail.textOf('nSpendParent tNumber', 0);
  refuseNext(DFRECRUIT_LVUP, EStatusCode.NOT_ENOUGH_ITEM);
  await detail.tap('btnUp');
  expect(takeTips()).toHaveLength(1);
  expect(detail.textOf('nSpendParent tNumber', 0)).toBe(price);
  // The new tap counts from level 1 again and ends at 6. Had the refused prediction stayed, it
  // would have asked for 11.
  await detail.tap('btnUp');
  expect(level()).toBe(6);
  expect(detail.part('pfAttrEffect').text).toMatch(/Attack.*\+\d/s);
});

it('counts each of three quick taps', async () => {
  const detail = await openWith(plenty);
  const { worldPosition } = detail.part('btnUp').node;
  // Three batches of five lead from 1 to 16. The taps are close enough to bring up the hint about
  // holding, which must not swallow one.
  for (const _ of [1, 2, 3]) {
    input.press(worldPosition);
    input.release();
    await wait(1 / 6);
  }
  expect(level()).toBe(16);
});

it('keeps the taps made on a slow line for their own card', async () => {
  const detail = await openWith(plenty);
  // The first tap sends level 6, and the second only raises the prediction to 11 while that
  // request is open. Moving to the other card must queue the 11 for the card that was left.
  await whileDelayed(DFRECRUIT_LVUP, async () => {
    await detail.tap('btnUp');
    await detail.tap('btnUp');
    await detail.tap('btnR');
  });
  expect([level(), level(OTHER)]).toEqual([11, 1]);
});
