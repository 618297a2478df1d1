/*
 * Plays the ever tree through its screens, with a realm that answers the requests. The first test
 * makes a jade from four choices, the second earns growth from tasks and claims on both passes,
 * and the third covers the home button and the choices the server turns down. Each starts from
 * `begin`, and the steps within a test build on one another, so their order matters.
 */
import { expect, it } from 'vitest';
import {
  arrange,
  enter,
  hasDot,
  isOpen,
  join,
  layer,
  me,
  open,
  refuseNext,
  requestsTo,
  screen,
  skip,
  skipGuides,
  startAtLevel,
  takeTips,
  until,
  wait,
} from '#play';
import { amountOf, give } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { EStatusCode, gui } from '@/game';
import { payWithVouchers, takeReward } from '@/recharge/testing';
import { YFDZProto } from './everTreeProto';

const TREE = 'lyFestivalActivityEverTree';
const [LEAF, JADE, VOUCHER] = [2801500, 2801510, 2226];
const { SELECT_SKILLS, CUSTOMIZE_YUFU } = YFDZProto;

/**
 * Starts a player at level 60 during 'yfdz', with the given leaves and 200 vouchers, which the
 * pass is paid with later.
 */
const begin = (leaves: number, options: { home?: boolean } = {}) =>
  enter('new', {
    during: 'yfdz',
    arrange(player) {
      startAtLevel(player, 60);
      skipGuides(player);
      give(player, [[LEAF, leaves], [VOUCHER, 200]]);
    },
    ...options,
  }); // prettier-ignore

it('composes a jade leaf by leaf, once', async () => {
  // One leaf short of the 30 that a jade costs, so that the dot and the button can be tried on
  // both sides of the limit.
  await begin(29);
  const tree = await open(TREE);
  await tree.tapText('Jade');
  expect(hasDot(`${TREE}_customize`)).toBe(false);
  await tree.tap('btnCompose');
  expect(takeTips()).toEqual(['Choose two attributes and two skills first']);

  await tree.tap('leaf0');
  // The first choice is refused and the dialog must stay open, as the second press on the same
  // button shows. `takeTips` clears the refusal's tip, so that later checks see just their own.
  refuseNext(SELECT_SKILLS, EStatusCode.NOT_OPEN);
  await layer('lyFestivalActivityAttrCustomize').tap('btnChoose');
  takeTips();
  await layer('lyFestivalActivityAttrCustomize').tap('btnChoose');
  await wait(1);
  await tree.tap('leaf1');
  await layer('lyFestivalActivityAttrCustomize').tapText('Dodge +6%');
  await layer('lyFestivalActivityAttrCustomize').tap('btnChoose');
  await wait(1);
  await tree.tap('leaf2');
  await layer('lyFestivalActivitySkillCustomize').tap('nBtn', 0);
  await layer('lyFestivalActivitySkillCustomize').tap('btnChoose');
  await wait(1);
  // The same skill can't stand in both slots.
  await tree.tap('leaf3');
  const skills = layer('lyFestivalActivitySkillCustomize');
  await skills.tap('nBtn', 0);
  expect(takeTips()).toEqual(['In the other slot']);
  await skills.tapText('Bedrock II');
  await skills.tap('btnChoose');
  await wait(1);

  await tree.tap('btnCompose');
  // With all four slots chosen but 29 leaves, the press leads to the item's source and no request
  // is sent.
  expect([isOpen('lyItemSource'), requestsTo(CUSTOMIZE_YUFU).length]).toEqual([true, 0]);
  gui.closeLayer('lyItemSource');
  await arrange((player) => give(player, [[LEAF, 1]]));
  await wait(1);
  expect(hasDot(`${TREE}_customize`)).toBe(true);
  await tree.tap('btnCompose');
  await layer('lyFestivalActivityCustomizeSure').tap('btnSure');
  await takeReward();
  const jade = me().data.bag.jade?.find((item) => item?.id === JADE);
  // The two attributes come first, with their values, then the two skills without any. Attribute 1
  // was chosen without tapping a row, since the dialog marks the first candidate of an empty slot.
  expect(jade).toMatchObject({ attrSkills: [{ id: 1, num: 1080 }, { id: 10, num: 600 }, { id: 1310002 }, { id: 1310052 }] });
  expect([amountOf(me(), LEAF), tree.has('btnCompose'), hasDot(`${TREE}_customize`)]).toEqual([0, false, false]);
  await tree.tap('leaf0');
  expect(takeTips()).toEqual(['The jade of this bloom is made']);
}); // prettier-ignore

it('grows with every claimed task, and pays on both passes', async () => {
  await begin(0);
  const tree = await open(TREE);
  // Raises two counters far enough for two tasks to be claimed.
  await arrange((player) => {
    count(player, 'anyCard', 30);
    count(player, 'shopBuy', 15);
  });
  // Finished tasks alone bring no growth: the free pass has nothing to give until they are
  // claimed, which makes 20.
  expect([hasDot(`${TREE}_task`), hasDot(`${TREE}_free`)]).toEqual([true, false]);
  await tree.tapText('Claim');
  await takeReward();
  await tree.tapText('Claim');
  await takeReward();
  expect([hasDot(`${TREE}_task`), hasDot(`${TREE}_free`), tree.textOf('growth')]).toEqual([false, true, 'Growth 20']);
  await tree.tap('step pfItem', 0);
  await takeReward();
  expect([amountOf(me(), LEAF), hasDot(`${TREE}_free`)]).toEqual([4, false]);

  await tree.tapText('Pass');
  // The pass isn't bought yet, so this press leads to the purchase; the same text claims the
  // reward afterwards.
  await tree.tapText('Claim');
  await layer('lyBattlePassBuyNew').tap('btn_buy');
  await payWithVouchers();
  expect(hasDot(`${TREE}_bp`)).toBe(true);
  await tree.tapText('Claim');
  await takeReward();
  // The free step brought 4 leaves and the paid one adds 3, which makes 7.
  expect([amountOf(me(), LEAF), hasDot(`${TREE}_bp`)]).toEqual([7, false]);
});

it('has its own button only while no festival runs, and refuses what it does not offer', async () => {
  await begin(30, { home: true });
  expect(screen.has(TREE)).toBe(false);
  const bo = await join('Bo');
  startAtLevel(bo.player, 60);
  // Three choices that must be refused: an attribute that slot 0 doesn't offer, a slot below 0,
  // and one skill in both skill slots. They are sent directly, without the dialogs and their own
  // checks.
  for (const selectSkills of [[{ idx: 0, id: 5 }], [{ idx: -1, id: 1 }], [{ idx: 2, id: 1310002 }, { idx: 3, id: 1310002 }]])
    expect((await bo.send(SELECT_SKILLS, { selectSkills })).rc).toBe(EStatusCode.INVALID_PARAM);
  expect((await bo.send(CUSTOMIZE_YUFU, {})).rc).toBe(EStatusCode.CONDITION_NOT_MET);
  // Moves past the festival, after which the tree's own button must appear on the home screen and
  // open the tree.
  await skip({ days: 5 });
  await wait(4);
  gui.closeLayer('all');
  await until(() => screen.has(TREE));
  await screen.tap(TREE);
  expect(isOpen(TREE)).toBe(true);
}); // prettier-ignore
