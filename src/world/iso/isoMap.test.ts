/*
 * Checks the isometric map through its listener alone: `isoMap` builds a square map on a fresh
 * root and mirrors every reported node in `shown`. Its callbacks fail on a key that is added twice
 * or removed without being shown, so each test also checks that reports pair up. Drawing needs
 * `updateCulling` first, then `walk` to empty the queues.
 */
import { expect, it } from 'vitest';
import { enter, takeProblems, wait } from '#play';
import { game } from '@/engine/game';
import { Node } from '@/ui';
import { IsoAssetType, IsoMap, IsoMaskTag } from '.';

const look = { raw: 'sprite/atlas/ui', rawtype: IsoAssetType.SPRITE_ATLAS, subraw: 'seal' };
/**
 * A bare column number leaves the fog closed over that whole column, so these values cover the
 * map.
 */
const fogged = (columns: number) => Array.from({ length: columns }, (_, col) => col);

async function isoMap(tiles: number, fog: number[] = []) {
  await enter('new');
  const root = new Node('root');
  game.scene!.addChild(root);
  const shown = new Set<string>();
  const add = (_info: unknown, _node: Node, key: string) => {
    expect(shown).not.toContain(key);
    shown.add(key);
  };
  const remove = (key: string) => expect(shown.delete(key)).toBe(true);
  const map = new IsoMap(root, {
    onNewCustomItem: add,
    onNewMaskItem: add,
    onReleaseCustomItem: remove,
    onReleaseMaskItem: remove,
  });
  map.setConfig({ tiledSize: { width: 100, height: 50 }, size: { width: tiles, height: tiles }, mask: look }, fog);
  map.setCulling({ width: 400, height: 200 });
  // Each step reaches the batch time, so 40 steps draw up to 600 fog tiles, far more than one
  // window holds.
  const drain = () => {
    for (let batch = 0; batch < 40; batch++) map.walk(0.03);
  };
  return { map, root, shown, drain };
}

it('projects between tiles and pixels', async () => {
  const { map, root } = await isoMap(10);
  // Tile (3, 5) lies at x = -450 + 50 * 8 = -50 and y = 25 * 2 = 50. The click counts from the
  // lower left corner, so (450, 300) is the same point.
  expect([root.size, map.rowColToPosition(0, 0), map.rowColToPosition(3, 5), map.transClickPos({ x: 450, y: 300 })]).toEqual([
    { width: 1000, height: 500 }, { x: -450, y: 0 }, { x: -50, y: 50 }, { x: 3, y: 5 },
  ]); // prettier-ignore
});

it('draws in batches, and shows the same tiles after any way to a place', async () => {
  const { map, shown, drain } = await isoMap(36, fogged(36));
  map.updateCulling();
  map.walk(0.03);
  // The first window has no predecessor, so all its tiles are queued and one step draws just
  // `freshNum` of them.
  expect(shown.size).toBe(15);
  drain();
  const atFirst = [...shown].sort();
  expect(atFirst).toContain('mask_18_18');
  expect(atFirst.length).toBeLessThan(200);

  // The window moves on before its batches are drawn.
  for (const [x, y] of [
    [60, 0],
    [200, -90],
    [-1200, 0],
    [-30, 40],
    [0, 0],
  ] as const) {
    expect(map.setPos(x, y)).toBe(true);
    map.updateCulling();
    map.walk(0.03);
  }
  drain();
  // Tiles that left the window while still queued must have been dropped from the queue, or they
  // would appear here as extras.
  expect([...shown].sort()).toEqual(atFirst);
  map.destroy();
  expect(shown.size).toBe(0);
});

it('keeps fog bits beyond the 32nd, and reveals the item under lifted fog', async () => {
  const { map, root, shown, drain } = await isoMap(37, fogged(37));
  map.addCustom({ ...look, id: 4, col: 20, row: 36 });
  map.focus('4_20_36');
  // The trip covers about 1077 pixels at 1000 a second, so it ends before this wait does.
  await wait(2);
  drain();
  expect([root.x, root.y, map.moving]).toEqual([-1000, -400, false]);
  expect([shown.has('mask_20_36'), shown.has('4_20_36')]).toEqual([true, false]);

  map.setMask([Number(IsoMaskTag[35]!) + 20]);
  map.clearMaskByPos(20, 36);
  expect([34, 35, 36].map((row) => shown.has(`mask_20_${row}`))).toEqual([true, false, false]);
  // Rows 35 and 36 were opened. A 32-bit shift would wrap them to rows 3 and 4, which must still
  // be fogged.
  expect([map.isMask(20, 3), map.isMask(20, 4), map.isEmptyMasks()]).toEqual([true, true, false]);

  map.addCustom({ ...look, id: 5, col: 20, row: 36 });
  expect(takeProblems()).toHaveLength(1);
  expect([shown.has('4_20_36'), shown.has('5_20_36')]).toEqual([false, true]);
});
