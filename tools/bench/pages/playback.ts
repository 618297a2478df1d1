/** Runs in the browser, on the main screen: test battles of six against six at the highest speed. */
import { fightMgr } from '@/battle/flow/fightMgr';
import { TestFightKeys } from '@/battle/flow/local/testFightSetup';
import { EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { fightDirector } from '@/battle/stage/fightDirector';
import { fightAssets } from '@/battle/stage/services/fightAssets';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { stage } from '@/engine/stage';
import { gd, gui } from '@/game';
import type { Figure } from '../../bench';
import { leftovers } from './leftovers';

const RUNS = 3;
const TEAMS = [
  [4301, 5301, 2101, 4201, 1201, 6401],
  [7301, 6301, 3101, 5201, 3201, 2401],
];

const channel = new MessageChannel();
channel.port1.start();

/** Yields to the event loop without the delay that timers have. */
const nextTask = () =>
  new Promise((resolve) => {
    channel.port1.addEventListener('message', resolve, { once: true });
    channel.port2.postMessage(0);
  });

/** Plays until the condition holds. Returns the time of each frame with the tasks that ran after it. */
async function playUntil(isDone: () => boolean, dt?: number): Promise<number[]> {
  const times: number[] = [];
  while (!isDone()) {
    const start = performance.now();
    if (!assets.loading) game.step(dt);
    await nextTask();
    times.push(performance.now() - start);
  }
  return times;
}

const hasBegun = () => fightDirector.roundSubIdx > 0;

async function leave(): Promise<void> {
  await playUntil(() => !!gui.getLayer('lyFightRecord'));
  gui.closeLayer('lyFightRecord');
  fightMgr.leave(EFightTypeExt.TEST, fightMgr.getSubFightType(EFightTypeExt.TEST));
  game.step(2);
}

export default async function measure(): Promise<Figure[]> {
  stage.stop();
  const { draw } = game;
  game.draw = undefined;
  await playUntil(() => game.frames > 600 && !assets.loading);
  gd.user.set(LOCALSTORAGE_KEYS.SPEED_IDX, 2);
  gd.local.set(TestFightKeys.seed, 7);
  TEAMS.forEach((ids, side) =>
    gd.local.set(
      TestFightKeys.cards[side]!,
      ids.map((id, index) => ({ id, lv: 80, star: 8, pos: index + 1 })),
    ),
  );

  // Other work on the machine lengthens some runs, so the best of a few counts. Each run loads the battle's assets anew.
  let frame = Infinity;
  const blocks: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    fightAssets.clear();
    const start = performance.now();
    fightMgr.fight(EFightTypeExt.TEST);
    blocks.push(Math.max(performance.now() - start, ...(await playUntil(hasBegun))));
    const frames = (await playUntil(() => fightDirector.isFinish)).sort((a, b) => a - b);
    frame = Math.min(frame, frames[Math.floor(frames.length * 0.95)]!);
    await leave();
  }

  const battle = async () => {
    fightMgr.fight(EFightTypeExt.TEST);
    await playUntil(() => fightDirector.roundSubIdx > 5, 0.1);
    fightDirector.over();
    await leave();
    // The renderer keeps its lists of changed nodes until it draws.
    draw?.();
  };
  const left = await leftovers('a battle', battle, () => assets.collect(), 100);
  game.draw = draw;
  return [
    {
      name: 'a frame at triple speed, beside drawing (95th percentile)',
      value: frame,
      limit: 2,
      unit: 'ms',
    },
    {
      name: 'the longest block from the start of a battle to its first round',
      value: Math.min(...blocks),
      limit: 100,
      unit: 'ms',
    },
    {
      name: 'the same in the first battle after loading the page, beside drawing',
      value: blocks[0]!,
      limit: 100,
      unit: 'ms',
    },
    ...left,
  ];
}
