import { expect, it } from 'vitest';
import {
  arrange,
  closeAll,
  cutConnection,
  enter,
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
  until,
  wait,
} from '#play';
import { ENERGY } from '#content/world/compass/cells';
import { pedlarId } from '#content/world/story/sideRoads';
import { amountOf, pay } from '#realm/server/goods';
import { ask as send } from '#realm/server/testing';
import { EResourceId, EStatusCode, EXlsName, gxls } from '@/game';
import { worldGuide } from '../layer/worldGuide';
import { wanJieMgr } from '../wanJieMgr';
import { WJActivityProto } from '../worldProto';
import { eventRow, placeOf } from '../worldRules';
import { EWorldEventBaseType } from '../worldTypes';
import { openQuestion, optionRow } from './pastimeRules';

const quiz = () => layer('lyDTMain');
const finds = () => wanJieMgr.eventList.filter(({ id }) => eventRow(id)?.type === EWorldEventBaseType.HUNT);

async function ask(offer: string): Promise<void> {
  await (await open('lyWJNPCInfo', { id: pedlarId(1) })).tapText(offer);
}

async function answer(isRight: boolean): Promise<void> {
  const options = openQuestion(me().view.pastimes.question)!.buttons[0].map((id) => optionRow(id)!);
  await quiz().tapText(options.find(({ reward }) => !!reward === isRight)!.option);
}

it('runs a paid quiz to its end, also across a closed screen, a refusal and a lost reply', async () => {
  await enter('new');
  await ask('Quiz');
  // A double click on "Begin" answers nothing.
  await quiz().doubleClick('btn1');
  await answer(true);
  expect(isOpen('lyShowReward')).toBe(true);
  await closeAll();

  await ask('Quiz');
  refuseNext(WJActivityProto.QUESTION_SELECT, EStatusCode.INVALID_PARAM);
  await answer(true);
  expect(quiz().textOf('lbRemain')).toBe('Question 2 (2/5)');
  loseNextReply(WJActivityProto.QUESTION_SELECT);
  await answer(false);
  await cutConnection(async () => {});
  expect(quiz().textOf('lbRemain')).toBe('Question 3 (3/5)');

  for (let left = 3; left > 0; left--) {
    await answer(false);
    expect([quiz().textOf('lbDesc').startsWith('Not quite.'), isOpen('lyShowReward')]).toEqual([true, false]);
    await quiz().tap('anywhere');
  }
  expect(amountOf(me(), ENERGY)).toBe(125);
  await arrange((player) => pay(player, [[ENERGY, 110]]));
  await quiz().tapText('Another round');
  await quiz().tapText('Begin');
  expect([isOpen('lyItemSource'), requestsTo(WJActivityProto.QUESTION_START).length]).toEqual([true, 1]);
});

it('puts the finds of a hunt on the map, and changes nothing when a hunt is refused', async () => {
  await enter('new');
  for (const total of [3, 6]) {
    await ask('Treasure hunt');
    await layer('lyBZMain').doubleClick('btnStart');
    expect(layer('lyBZMain').textOf('lbDesc')).toContain('sniffed out 3 treasures');
    await layer('lyBZMain').tap('anywhere');
    expect([isOpen('lyBZMain'), finds().length]).toEqual([false, total]);
  }
  await ask('Treasure hunt');
  await layer('lyBZMain').tapText('Begin');
  await wait(1);
  expect([layer('lyBZMain').has('btnStart'), finds().length, amountOf(me(), ENERGY)]).toEqual([true, 6, 90]);
});

it('digs up the finds of a hunt one after the other', async () => {
  await enter('new', {
    home: true,
    arrange(player) {
      skipGuides(player);
      startAtLevel(player, 30);
    },
  });
  await closeAll();
  await screen.tap('panel_bottom lyWJMain');
  await until(() => !!wanJieMgr.worldMap);
  await wait(1.5);
  await ask('Treasure hunt');
  await layer('lyBZMain').tapText('Begin');
  await layer('lyBZMain').tap('anywhere');
  for (const left of [2, 1, 0]) {
    worldGuide(placeOf(finds()[0]!.pos)!);
    await until(() => takeTips().some((tip) => tip.includes('×')), 60);
    expect(finds()).toHaveLength(left);
  }
});

it('charges a cast once, pays the line at which the rod is lifted, and repeats a missed cast for free', async () => {
  await enter('new');
  const pond = () => layer('lyDYMain');
  await ask('Fishing');
  refuseNext(WJActivityProto.FISH_START, EStatusCode.INVALID_PARAM);
  await pond().tapText('Cast');
  expect(pond().textOf('cost')).toBe('150/20');
  await pond().tapText('Cast');
  await pond().tap('btnBack');
  await skip({ minutes: 1 });
  await ask('Fishing');
  expect(pond().has('cost amount')).toBe(false);
  await pond().tapText('Cast');
  expect(amountOf(me(), ENERGY)).toBe(130);

  const log = me().view.pastimes.fish.riZhiIds!.map((id) => gxls.getter.getByIdAndName(EXlsName.TXT_WORLD_FISH, id)!);
  const bite = log.find((line) => line.catch)!;
  const lift = () => send(me(), WJActivityProto.QI_GAN, { id: bite.id }).rc;
  const stones = amountOf(me(), EResourceId.XIAN_SHI);
  expect(lift()).toBe(EStatusCode.INVALID_PARAM);
  await until(() => pond().texts.includes(bite.desc), 30);
  refuseNext(WJActivityProto.QI_GAN, EStatusCode.INVALID_PARAM);
  await pond().tapText('Lift the rod');
  await pond().tapText('Lift the rod');
  expect([isOpen('lyShowReward'), lift()]).toEqual([true, EStatusCode.INVALID_PARAM]);
  expect(amountOf(me(), EResourceId.XIAN_SHI)).toBe(stones + 600 * bite.catch);
});
