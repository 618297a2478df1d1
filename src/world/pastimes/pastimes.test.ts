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
  wait,
} from '#play';
import { ENERGY } from '#content/world/compass/cells';
import { pedlarId } from '#content/world/story/sideRoads';
import { amountOf, pay } from '#realm/server/goods';
import { EStatusCode } from '@/game';
import { wanJieMgr } from '../wanJieMgr';
import { WJActivityProto } from '../worldProto';
import { eventRow } from '../worldRules';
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
  await quiz().tapText('Begin');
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
    await layer('lyBZMain').tapText('Begin');
    expect(layer('lyBZMain').textOf('lbDesc')).toContain('sniffed out 3 treasures');
    await layer('lyBZMain').tap('anywhere');
    expect([isOpen('lyBZMain'), finds().length]).toEqual([false, total]);
  }
  await ask('Treasure hunt');
  await layer('lyBZMain').tapText('Begin');
  await wait(1);
  expect([layer('lyBZMain').has('btnStart'), finds().length, amountOf(me(), ENERGY)]).toEqual([true, 6, 90]);
});
