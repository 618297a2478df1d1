/** Runs in the browser on the idle screen of the last world. Frames are stepped by hand and painted, but not rendered. */
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { stage } from '@/engine/stage';
import { gui } from '@/game';
import { shenyouMgr } from '@/world/godTravel/shenyouMgr';
import type { Figure } from '../../bench';

const WARM_UP_SECONDS = 60;
const SECONDS = 300;

/** Plays one second and returns what a frame of it cost, in milliseconds. */
async function second(): Promise<number> {
  const start = performance.now();
  for (let frame = 0; frame < 60; frame++) game.step();
  const cost = (performance.now() - start) / 60;
  await new Promise((later) => setTimeout(later));
  return cost;
}

export default async function measure(): Promise<Figure[]> {
  stage.stop();
  game.draw = undefined;
  // The screen picks its monsters by the main task, which comes with the world data.
  while (!shenyouMgr.data) await second();
  gui.closeLayer('all');
  await second();
  gui.openLayer('lySYMain');
  for (let at = 0; at < WARM_UP_SECONDS; at++) await second();

  const { monsterMap, bulletMap, rewardMap, tipNumMap } = shenyouMgr.locData;
  const nodes = Node.count;
  const samples: { cost: number; actors: number }[] = [];
  for (let at = 0; at < SECONDS; at++)
    samples.push({
      cost: await second(),
      actors: monsterMap.count + bulletMap.count + rewardMap.count + tipNumMap.count,
    });

  const fullest = samples.sort((a, b) => b.actors - a.actors).slice(0, SECONDS / 10);
  const cost = fullest.reduce((sum, sample) => sum + sample.cost, 0) / fullest.length;
  return [
    { name: 'actors on the field at its fullest', value: fullest[0]!.actors, limit: 40, unit: 'actors', atLeast: true },
    { name: 'a frame in the fullest tenth of five minutes', value: cost, limit: 2, unit: 'ms' },
    { name: 'nodes created in five minutes, once warm', value: Node.count - nodes, limit: 0, unit: 'nodes' },
  ];
}
