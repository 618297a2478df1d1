/*
 * Plays the shooter through its opened screen and checks it by the maps of `actionData`, the
 * `ActionDeath` events and what the screen shows. Apart from the check of the random helper, each
 * test starts a new game and opens `lySYMain` before it looks up an actor, as the screen's field
 * fills those maps. The tests then let time pass with `wait` or `until`, so that the behaviour
 * trees can act before the next expectation.
 */
import { expect, it } from 'vitest';
import { closeAll, enter, open, until, wait } from '#play';
import { EXlsName, gxls } from '@/game';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { Node } from '@/engine/node';
import { actionData } from '../actionData';
import { AITreeType, ShenYouEvent } from '../godTravelTypes';
import { ITreeNodeComponet } from '../treeNodeComponent';
import { treeRandomNum } from './leaves/moveActions';

const { Monster, Reward, Bullet, Player } = AITreeType;

// The three rows take the three ways out: 0 gives no steps, so -360 + 1; 0.5 gives 360 steps, so
// -360 + 360 - 1; 0.9999 rounds to the maximum, so 360 - 1.
it.each([
  [0, -359],
  [0.5, -1],
  [0.9999, 359],
])('a patrol draw of %d keeps off the edges: %i', (draw, x) => expect(treeRandomNum(-360, 360, draw)).toBe(x));

it('mows monsters without end, drops one box for each, and reuses its actors', async () => {
  await enter('new');
  await open('lySYMain');
  const { num, numMax } = gxls.getter.getByIdAndName(EXlsName.MOW_MONSTER, 1)!;
  const died: AITreeType[] = [];
  actionData.getActor(Monster, 1)!.on(ShenYouEvent.ActionDeath, ({ type }) => died.push(type));
  const deaths = (kind: AITreeType) => died.filter((type) => type === kind).length;

  await wait(30);
  // By now the pools should have made their actors, so an equal node count a minute later shows
  // reuse.
  const [warmNodes, warmKills] = [Node.count, deaths(Monster)];
  for (let second = 0; second < 60; second++) {
    await wait(1);
    // The cap is tested before a batch: from `numMax - 1` monsters, a batch can still lead to
    // `numMax - 1 + num`.
    expect(actionData.monsterMap.count).toBeLessThan(numMax + num);
  }
  expect(deaths(Monster) - warmKills).toBeGreaterThan(100);
  // A box still on its way has not died yet, so it is counted from the map.
  expect(deaths(Reward) + actionData.rewardMap.count).toBe(deaths(Monster));
  expect(deaths(Bullet)).toBeGreaterThanOrEqual(deaths(Monster) - num);
  expect(Node.count).toBe(warmNodes);

  await closeAll();
  expect([actionData.playerNode, actionData.monsterMap.count, actionData.bulletMap.count]).toEqual([undefined, 0, 0]);
  await open('lySYMain');
  expect(Object.keys(actionData.monsterMap.map)).toEqual(['1', '2', '3', '4', '5']);
});

it('shows the whole hit, takes no more than the hit points, and no longer aims at the fallen', async () => {
  await enter('new');
  const screen = await open('lySYMain');
  const node = actionData.monsterMap.get('1')!;
  const monster = node.getComponent(ITreeNodeComponet)!;
  // 30 - 50 stops at 0, while the number on screen stays 50.
  monster.hp = 30;
  monster.hitteds!.push({ harm: 50 });
  await wait(0.05);
  expect([monster.hp, screen.texts.includes('50')]).toEqual([0, true]);
  expect(actionData.getMostCloseMonsters(99)).not.toContain(node);
  await until(() => !node.active);
  expect(actionData.rewardMap.get('1')!.position).toEqual(node.position);
});

it.each([
  [200, 0],
  [0, 200],
  [-200, -200],
])('a pull of (%i, %i) steers the figure up to the edge, and letting go frees it', async (dx, dy) => {
  await enter('new');
  await open('lySYMain');
  const { node, aiTreeNodeData } = actionData.getActor(Player, 0)!;
  const from = { x: 360, y: 800 };
  input.press(from);
  await wait(0.1);
  const start = node.position;
  input.move({ x: from.x + dx, y: from.y + dy });
  await wait(0.5);
  const way = Math.hypot(dx, dy);
  // Dividing by `way` leaves the direction: (-200, -200) gives about -0.71 on each axis.
  expect((node.x - start.x) / 180).toBeCloseTo(dx / way, 1);
  expect((node.y - start.y) / 180).toBeCloseTo(dy / way, 1);

  await wait(4);
  const { width, height } = game.visibleSize;
  expect(node.x).toBe(dx ? (Math.sign(dx) * (width - node.width)) / 2 : start.x);
  // The title bar and the clouds end the sky.
  const mostY = (height - node.height) / 2;
  expect(node.y).toBe(dy ? (dy > 0 ? mostY - 120 : 200 - mostY) : start.y);
  input.release();
  await wait(0.1);
  expect(aiTreeNodeData.moving).toBe(false);
});
