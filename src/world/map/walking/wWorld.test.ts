/*
 * Exercises walking inside the running game: taps, guided walks, the camera, reward badges and the
 * mini map, plus the line breaks of speech bubbles. Cases on a bare world get it from `walkIn`,
 * which steps it after each update, while the mini map case opens the real screens. Movement
 * happens in those updates, so a case sets a target, waits, then checks positions and tips.
 */
import { expect, it, onTestFinished } from 'vitest';
import { enter, isOpen, layer, open, takeTips, wait } from '#play';
import { site } from '#content/world/maps/sites';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import type { Point } from '@/engine/math';
import { Label, part } from '@/ui';
import { wanJieMgr } from '../../wanJieMgr';
import { npcText } from '../../worldRules';
import { bareWorld } from '../bareWorld';
import type { WMapConfig } from '../ground/mapConfig';
import { firstAreas, pixelOf } from '../worldConstants';
import { bubbleLines } from './avatar';

const start = site(1, 'start');
const BLOCKED = 'There is no way there yet';

/**
 * Resolves after the world has begun and one `wait` has passed. `areas` counts from the first
 * area: 2 becomes the open bits (1 << 2) - 1 = 3.
 */
async function walkIn(areas: number, from: Point = start) {
  await enter('rich');
  const config = await new Promise<WMapConfig>((done) =>
    assets.load('json/world1', 'json', (_error, asset) => done(asset!.json as WMapConfig)),
  );
  const { root, world, begin } = bareWorld(game.scene!);
  begin(config, [firstAreas(areas)], from.x, from.y);
  const step = (dt: number) => {
    world.walk(dt);
    world.check();
  };
  game.on('after-update', step);
  onTestFinished(() => {
    game.off('after-update', step);
    world.destroy();
  });
  await wait();
  const isWalking = () => [world.isActorMoving, part(root, 'ground/tag').active, part(root, 'panel_line').active];
  return { root, world, isWalking };
}

it('walks over the bridge with marker, line and camera, but not into water or a closed area', async () => {
  const { world, isWalking } = await walkIn(2);
  // Each refusal gives exactly one tip, because a blocked cell is turned down before a route is
  // planned.
  for (const cell of [{ x: 0, y: 1 }, site(1, 'tower')]) {
    world.target = pixelOf(cell);
    expect([takeTips(), world.target]).toEqual([[BLOCKED], undefined]);
  }

  const goal = { x: 5 * 72 + 10, y: -18 * 72 };
  world.target = goal;
  await wait(0.1);
  expect(isWalking()).toEqual([true, true, true]);
  // At most 200 waits of 0.1, so a stalled walk fails the position check below instead of looping
  // forever.
  for (let left = 200; world.target && left; left--) {
    // Undefined on a blocked cell, so this holds the avatar to open ground at each sample of the
    // way.
    expect(world.actorRawPos).toBeDefined();
    await wait(0.1);
  }
  expect([world.actorPos, world.cameraPos.x, world.curAreaId]).toEqual([goal, goal.x, 2]);
  expect(isWalking()).toEqual([false, false, false]);
});

it('ends a walk for a guided target outside the map, and starts on the fallback cell when the own is unusable', async () => {
  const { world, isWalking } = await walkIn(1);
  world.guidePos({ x: -4, y: -14 });
  await wait(0.2);
  // A cell outside the map is dropped before the blocked test, so the walk ends without a tip.
  world.guidePos({ x: 99, y: 0 });
  expect([isWalking(), takeTips()]).toEqual([[false, false, false], []]);

  for (const cell of [{ x: 99, y: 0 }, site(1, 'tower')]) {
    world.setPos(cell, start);
    expect(world.actorPos).toEqual(pixelOf(start));
  }
});

it('leaves a dragged camera alone until it is called back', async () => {
  const { world } = await walkIn(1, { x: -10, y: -10 });
  world.view({ x: 0, y: 0 });
  await wait();
  expect(world.cameraPos).toEqual({ x: 0, y: 0 });
  world.focusActor(true);
  // The avatar stands at -10 * 72 = -720 on both axes, about 1018 pixels from the camera, which is
  // some 34 frames at 30 pixels each.
  await wait(1);
  expect(Math.hypot(world.cameraPos.x + 720, world.cameraPos.y + 720)).toBeLessThanOrEqual(20);
  expect([world.focusBack, world.focus]).toEqual([false, false]);
});

it('claims a reward badge from afar, and stops beside a building whose name was tapped', async () => {
  const { root, world } = await walkIn(1);
  const village = site(1, 'hall1');
  const thing = world.getThings().find(({ rawPos }) => rawPos.x === village.x && rawPos.y === village.y)!;
  const view = part(root, 'LAYER_THINGS').children.find(({ x, y }) => x === thing.x && y === thing.y)!;
  const tap = (name: string) => (world.target = { x: view.x + part(view, name).x, y: view.y + part(view, name).y });
  expect(part(view, 'name/txt', Label).text).toBe(npcText(thing.id));

  // Claiming returns before a route is set, so the avatar must still be at the start.
  tap('rewardNode');
  expect(world.target).toBeUndefined();
  await wait();
  expect([wanJieMgr.getNpcInfo(thing.id).isReceived, world.actorPos]).toEqual([true, pixelOf(start)]);

  // Arrival then leaves the building unactivated, and the walk can be judged by its stopping place
  // alone.
  world.activeInHierarchy = false;
  tap('title');
  await wait(4);
  expect([world.actorRawPos, takeTips()]).toEqual([{ x: village.x + 2, y: village.y - 1 }, []]);
});

it('sets off for a place that was marked on the mini map', async () => {
  await enter('new');
  await open('lyWJMain');
  const map = await open('lyWJMiniMap');
  const tapCell = async (cell: Point) => {
    input.press(part(map.node, 'picture').toWorld(pixelOf(cell)));
    await wait(0.05);
    input.release();
    await wait();
  };
  expect(map.has('btnGo')).toBe(false);
  await tapCell({ x: -20, y: -13 });
  expect([takeTips(), map.has('btnGo')]).toEqual([[BLOCKED], false]);

  await tapCell({ x: -12, y: -9 });
  await layer('lyWJMiniMap').tap('btnGo');
  // `target` reads the next waypoint, so this equality also needs a route without a corner before
  // the goal.
  expect([isOpen('lyWJMiniMap'), wanJieMgr.worldMap!.target]).toEqual([false, pixelOf({ x: -12, y: -9 })]);
});

// The given line break is dropped first: 5 + 15 characters make 20, split into 9, 9 and 2.
it('breaks a Chinese bubble after nine characters', () => {
  expect(
    bubbleLines(`${'山'.repeat(5)}\n${'山'.repeat(15)}`)
      .split('\n')
      .map(({ length }) => length),
  ).toEqual([9, 9, 2]);
});
