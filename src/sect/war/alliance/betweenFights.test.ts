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
  realm,
  refuseNext,
  requestsTo,
  skip,
  takeTips,
  tapOutside,
  wait,
} from '#play';
import { warOf } from '#realm/sect/war/alliance/allianceWar';
import { effortOf, votesFor } from '#realm/sect/war/alliance/betweenFights/efforts';
import { changeOwnPart } from '#realm/sect/war/alliance/betweenFights/ownPart';
import { pay } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { ask } from '#realm/server/testing';
import { linkOfLayer } from '#realm/social/prizes';
import { admit, expel } from '#realm/sect/sects';
import { ELogId } from '@/core/constants/logIds';
import { rechargeRow } from '@/recharge/rechargeRules';
import { EPointKey } from '@/shell/points/pointKeys';
import { EStatusCode, getNumById, type Goods } from '@/game';
import { tierOf } from './quiz/quizRules';
import { ratesOf } from './tree/lyWMZBYuPuTiMain';
import { budCost, BUDS } from './tree/treeRules';
import { WmzbDot } from './wmzbDots';
import { wmzbMgr } from './wmzbMgr';
import { WmzbProto } from './wmzbProto';

const THURSDAY = '2027-03-04T12:00';
const FLASK = 2306011;
const city = () => wmzbMgr.getMyCityId();

it('lets the city grow by donations until the day’s are used up', async () => {
  await enter('rich');
  const home = await open('lyWMZBCityPreWarMain');
  const before = warOf(me()).cities.find(({ id }) => id === city())!.exp;
  refuseNext(WmzbProto.PRE_PARE_WAR, EStatusCode.NOT_OPEN);
  await home.tapText('Give grain');
  takeTips();
  for (let time = 0; time < 4; time++) {
    await home.tapText('Give grain');
    await tapOutside();
  }
  expect(warOf(me()).cities.find(({ id }) => id === city())!.exp).toBe(before + 4 * 40);
  expect(home.part('kind', 1).textOf('left')).toBe('No more donations today');
  await home.tapText('Give grain');
  expect(takeTips()).toEqual(['No more donations today']);
  expect(requestsTo(WmzbProto.PRE_PARE_WAR)).toHaveLength(5);

  await home.tap('btnDetail');
  expect(layer('lyWMZBHelpDetail').part('donor', 'rich').textOf('lb_num')).toBe('160');
  await skip({ days: 1 });
  expect(home.part('kind', 1).textOf('left')).toBe('4 left today');
  await arrange(expel);
  expect(isOpen('lyWMZBCityPreWarMain')).toBe(false);
});

it('counts what any member does for the common tasks, and pays each of them once', async () => {
  await enter('rich');
  const tasks = await open('lyWMZBJMAssist');
  const done = () => effortOf(realm(), warOf(me()), city()).point[EPointKey.LUN_JIAN_NUM] ?? 0;
  const before = done();
  await arrange((player) => count(player, EPointKey.LUN_JIAN_NUM, 60));
  expect([done(), wmzbMgr.getPointValueByPoint(EPointKey.LUN_JIAN_NUM)]).toEqual([before + 60, before + 60]);

  expect(hasDot(WmzbDot.ASSIST)).toBe(true);
  const claims = () => tasks.parts('btnClaim').length;
  while (claims()) {
    await tasks.tap('btnClaim');
    await tapOutside();
  }
  expect(hasDot(WmzbDot.ASSIST)).toBe(false);
  expect(new Set(wmzbMgr.getReceiveTaskIds()).size).toBe(requestsTo(WmzbProto.RECEIVE_TASK).length);
});

it('shows what the sect has done in a day for which the realm makes up at night', async () => {
  await enter('rich');
  const { LUN_JIAN_NUM } = EPointKey;
  const shown = () => wmzbMgr.getPointValueByPoint(LUN_JIAN_NUM);
  const before = shown();
  await skip({ hours: 17 });
  expect(shown()).toBeGreaterThan(before);
  expect(shown()).toBe(effortOf(realm(), warOf(me()), city()).point[LUN_JIAN_NUM]);
});

it('pays a newcomer for what his sect does from then on', async () => {
  await enter('rich');
  const sect = city();
  await arrange((player) => {
    count(player, EPointKey.LUN_JIAN_NUM, 60);
    expel(player);
  });
  await wait(1);
  const tasks = await open('lyWMZBJMAssist');
  expect(tasks.textOf('hint')).toContain('no sect at war');
  await arrange((player) => void admit(player, sect));
  await wait(1);
  expect(tasks.textOf('hint')).toContain('counts for all');
  expect([tasks.has('btnClaim'), wmzbMgr.getPointValueByPoint(EPointKey.LUN_JIAN_NUM)]).toEqual([false, 0]);
  await arrange((player) => count(player, EPointKey.LUN_JIAN_NUM, 20));
  expect(tasks.parts('btnClaim')).toHaveLength(1);
});

it('takes a guess until the last round begins, and pays it by the final order', async () => {
  await enter('rich', { at: THURSDAY });
  expect(hasDot(WmzbDot.QUIZ)).toBe(true);
  const quiz = await open('lyWMZBQuizMain');
  const war = warOf(me());
  expect(war.cities.reduce((sum, { id }) => sum + votesFor(realm(), war, id), 0)).toBeGreaterThan(10);

  await quiz.tap('candidate', 0);
  await quiz.tap('btnSave');
  expect(takeTips()).toEqual(['Choose three sects']);
  for (const index of [1, 2, 3]) await quiz.tap('candidate', index);
  expect(takeTips()).toEqual(['You have chosen three']);
  // Another choice takes the place that was emptied.
  await quiz.part('slots').tap('sect', 0);
  await quiz.tap('candidate', 3);
  refuseNext(WmzbProto.GUESS, EStatusCode.WAR_GUESS_CLOSED);
  await quiz.tap('btnSave');
  takeTips();
  loseNextReply(WmzbProto.GUESS);
  await quiz.tap('btnSave');
  expect(quiz.textOf('btnSave')).toBe('Sealed');
  await quiz.tap('candidate', 5);
  expect(takeTips()).toEqual(['Your guess is sealed']);
  const [ids] = requestsTo(WmzbProto.GUESS) as { ids: number[] }[];
  expect([wmzbMgr.getMyGuessIds(), hasDot(WmzbDot.QUIZ)]).toEqual([ids!.ids, false]);

  await skip({ hours: 36 });
  expect([isOpen('lyWMZBQuizMain'), isOpen('lyWMZBQuizResult')]).toEqual([false, true]);
  // The war's settlement may come in between.
  if (isOpen('lyWMZBSettlement')) await tapOutside();
  expect(hasDot(WmzbDot.QUIZ_REWARD)).toBe(true);
  const result = layer('lyWMZBQuizResult');
  for (const id of ids!.ids) expect(result.text).toContain(wmzbMgr.wmzbCityWar.getCityInfoByCityID(id)!.name);
  await result.tap('btnReward');
  const rewards = layer('lyWMZBQuizReward');
  expect(rewards.parts('btnClaim')).toHaveLength(1);
  await rewards.tap('btnClaim');
  await tapOutside();
  expect([rewards.has('btnClaim'), hasDot(WmzbDot.QUIZ_REWARD)]).toEqual([false, false]);
  const mails = me().view.mails.map(({ mailId }) => mailId);
  expect(mails).toEqual(expect.arrayContaining([ELogId.MAIL_WMZB_PERSON, ELogId.MAIL_WMZB_JM]));
});

it('sends the prize for a guess that the player has not claimed', async () => {
  await enter('rich', { at: THURSDAY });
  const ids = warOf(me()).cities.map(({ id }) => id);
  expect(ask(me(), WmzbProto.GUESS, { ids: ids.slice(0, 3) }).rc).toBe(EStatusCode.SUCCESS);
  await skip({ days: 4 });
  const letters = me().view.mails.filter(
    ({ mailId, param }) => mailId === ELogId.MAIL_PRIZES && param[0] === String(linkOfLayer('lyWMZBMain')),
  );
  expect([letters.length, me().view.warSide?.isGuessPaid]).toEqual([1, true]);
});

it('sells a pack for merit, or leads to where merit is earned', async () => {
  await enter('rich');
  const gifts = await open('lyWMZBGift');
  // Until the last round is over, on Friday at midnight.
  await skip({ minutes: 1 });
  expect(gifts.textOf('countdown')).toBe('02d 13h');
  const flask = () => gifts.part('gift', 'A flask of dew');
  const [merit, price] = rechargeRow(FLASK)!.xianYu![0]!;
  const before = getNumById(merit);
  await flask().tap('btnBuy');
  await tapOutside();
  expect([getNumById(merit), flask().textOf('limit')]).toEqual([before - price, '4 left']);
  await arrange((player) => void pay(player, [[merit, before - price]]));
  await flask().tap('btnBuy');
  expect(layer('lyItemSource').text).toContain('All hands');
});

it('climbs the tree when the heart of a floor is found', async () => {
  const buds = Array.from({ length: BUDS - 1 }, (_, index) => ({
    id: index + 1,
    reward: [{ id: 201, num: 5 }],
    specialStatus: false,
  }));
  await enter('rich', { arrange: (player) => changeOwnPart(player, { buds }) });
  const tree = await open('lyWMZBYuPuTiMain');
  await wait(3);
  const [dew, price] = budCost(1)!;
  const before = getNumById(dew);
  await tree.tap('pfBubble', BUDS - 1);
  await wait(3);
  expect(getNumById(dew)).toBe(before - price);
  expect(layer('lyShowReward2').text).toContain('In the heart');

  // The way up is still there after the request for it was lost.
  loseNextReply(WmzbProto.TO_NEXT);
  await tapOutside();
  await wait(12);
  takeTips();
  expect([wmzbMgr.data.layer, wmzbMgr.data.receiveList ?? []]).toEqual([2, []]);
  expect(tree.textOf('step')).toBe('Floor 2');

  await tree.tap('btnJumpAnim');
  await tree.tap('pfBubble', 0);
  expect(wmzbMgr.data.receiveList).toHaveLength(1);

  // Whoever leaves while a bud is opening still sees its prize.
  await tapOutside();
  await tree.tap('btnJumpAnim');
  await tree.tap('pfBubble', 1);
  expect(isOpen('lyShowReward')).toBe(false);
  await tree.tap('btnClose');
  expect(isOpen('lyShowReward')).toBe(true);
});

it.each([
  [[1, 2, 3], 1],
  [[1, 2, 9], 2],
  [[3, 1, 9], 3],
  [[2, 3, 9], 4],
  [[3, 8, 9], 5],
  [[7, 8, 9], 6],
  [[], 0],
])('gives the guess %j the tier %i', (guess, tier) => {
  expect(tierOf([1, 2, 3], guess)).toBe(tier);
});

it('cuts the odds of a pool to two decimals', () => {
  const entry = (weight: number): Goods => [201, 1, weight];
  expect(ratesOf([entry(1), entry(2)]).map(({ per }) => per)).toEqual([33.33, 66.66]);
});
