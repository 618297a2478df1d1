import { ENERGY } from '#content/world/compass/cells';
import { pedlarId } from '#content/world/story/sideRoads';
import { gd } from '@/core/data/gd';
import { EXlsName, getNumById, gxls } from '@/game';
import { openQuestion } from '@/world/pastimes/pastimeRules';
import { wjActivity, WJActivityType } from '@/world/pastimes/wjActivityMgr';
import { wanJieMgr } from '@/world/wanJieMgr';
import { placeOf } from '@/world/worldRules';
import { layer } from '../../screens';
import { until } from '../../time';
import type { View } from '../../view';
import { isEvening } from '../facts';
import type { Habit } from '../habit';
import { repeat, tap, use } from '../hands';
import { backTo } from '../overlays';
import { travelTo } from '../walking';
import { follow } from '../ways';
import { buyAffordable } from './shopping';

/** The energy of the dearest game. */
const GAME_COST = 30;

/** The greeting event of the newest world's pedlar, whose position is also his. */
const greeting = () => wanJieMgr.eventList.findLast(({ id }) => [1, 2, 3].map(pedlarId).includes(id));

async function meet(): Promise<View> {
  await travelTo(placeOf(greeting()!.pos)!);
  await backTo('lyWJEventInfo');
  return follow(layer('lyWJEventInfo').part('btnNpc'), 'lyWJNPCInfo');
}

const offer = (pedlar: View, label: string) => pedlar.part('btnPre', label);

/** Guesses the first answer every time. */
async function quiz(pedlar: View): Promise<void> {
  const sheet = await follow(offer(pedlar, 'Quiz'), 'lyDTMain');
  const question = () => openQuestion(wjActivity.getData(WJActivityType.QUESTION));
  await sheet.tapText('Begin');
  if (!question()) throw new Error('The quiz does not begin');
  await repeat(question, async () => {
    await use(sheet.part('btn1'));
    await tap(sheet, 'anywhere');
  });
  await sheet.tapText('Goodbye');
}

/** The finds are events, which the player visits with all the others. */
async function hunt(pedlar: View): Promise<void> {
  const sheet = await follow(offer(pedlar, 'Treasure hunt'), 'lyBZMain');
  await use(sheet.part('btnStart'));
  await tap(sheet, 'anywhere');
}

async function fish(pedlar: View): Promise<void> {
  const pond = await follow(offer(pedlar, 'Fishing'), 'lyDYMain');
  await use(pond.part('btnOk'));
  const log = wjActivity.getData(WJActivityType.FISH)!.riZhiIds!;
  const bite = log.map((id) => gxls.getter.getByIdAndName(EXlsName.TXT_WORLD_FISH, id)!).find((line) => line.catch)!;
  await until(() => pond.texts.includes(bite.desc), 60);
  await use(pond.part('btnOk'));
}

const games = [quiz, hunt, fish];

/** Plays another of the pedlar's games each evening. */
export const pastimes: Habit = {
  isDue: () => isEvening() && greeting() && getNumById(ENERGY) >= GAME_COST,
  onceADay: true,
  play: async () => games[new Date(gd.sysTs).getDate() % games.length]!(await meet()),
};

export const pedlar: Habit = {
  isDue: () => isEvening() && greeting(),
  onceADay: true,
  play: async () => buyAffordable(await follow(offer(await meet(), 'Buy'), 'lyNPCShop')),
};
