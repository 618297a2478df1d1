/*
 * Runs the whole map in a real scene on a small world of 40 by 40 cells. showMap loads that world,
 * puts the camera on cell (0, 0) and returns the map with helpers that read the scene's layers.
 * The window has only its first cell until settle lets frames pass, so most tests settle after a
 * change before they look at the nodes.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { enter, wait } from '#play';
import { loader } from '@/core/assets/loader';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { instantiate, part } from '@/ui';
import { WAssetType } from '../worldConstants';
import { WorldScene } from '../worldScene';
import type { WMapConfig, WMapInfo } from './mapConfig';
import { WMap } from './wMap';

const look = { sx: 1, sy: 1, ax: 0.5, ay: 0, raw: 'sprite/atlas/scenery-meadow', rawtype: WAssetType.SPRITE_ATLAS };
/**
 * Cells are 72 pixels wide, and a rectangle of width and height 0 is a single cell.
 */
const at = (x: number, y: number) => ({ x: x * 72, y: y * 72, rawRect: { x, y, width: 0, height: 0 } });
const half = (id: number, more: Partial<WMapInfo>): WMapInfo => ({
  id, width: 20, height: 40, raw: `sprite/world/ground${id}`, grid: [], item: [], custom: [], mask: [], ...more,
}); // prettier-ignore

/** Two sub-maps side by side. Column 3 of the world is area 2, and its fog lies on cell (3, 0). */
const config: WMapConfig = {
  width: 40,
  height: 40,
  cell: 72,
  maps: [
    half(1, { item: ['tree'], custom: ['hut'] }),
    half(2, { grid: [[], [], [], Array<number>(40).fill(2)], mask: [{ id: 1, ...at(3, 0), gridId: 2, priority: 0 }] }),
  ],
  mats: [-20, 0].map((x, index) => ({ id: index + 1, rect: { x, y: -20, width: 19, height: 39 } })),
  items: { tree: { id: 1, ...at(-6, 0) } },
  models: { 1: { ...look, subraw: 'tree0' } },
  customs: { hut: { id: 7, customId: 1, ...at(-6, 2), rawx: -6, rawy: 2 } },
  custom_models: { 7: { ...look, w: 2, h: 1, clickRect: { x: -50, y: 0, width: 100, height: 100 } } },
  mask_models: { 1: { ...look, subraw: 'fog0' } },
};

async function showMap() {
  await enter('new');
  const root = instantiate(<WorldScene />);
  game.scene!.addChild(root);
  const map = new WMap({ width: 720, height: 1280 }, root);
  onTestFinished(() => map.clear());
  const things = new Set<string>();
  map.listener = {
    // Refuses things whose customId is not positive, which gives the tests a way to trigger a
    // refusal.
    onNewCustomItem: ({ customId }, key) => customId > 0 && !!things.add(key),
    onReleaseCustomItem: (key) => things.delete(key),
  };
  // load has to come first, because setPos looks up the sub-map that owns the cell.
  map.load(config);
  map.setPos({ x: 0, y: 0 });
  // Keeps the order of a frame, autoFix before check, and then waits so that images can arrive.
  const settle = async () => {
    for (let round = 0; round < 2; round++) {
      map.autoFix();
      map.check();
      await wait(0.2);
    }
  };
  const nodesOf = (layer: string) => part(root, layer).children;
  const boards = () => nodesOf('LAYER_MAP_ALL').flatMap(({ children }) => children);
  return { map, root, things, settle, nodesOf, boards };
}

it('keeps exactly the window covered with ground, wherever the camera goes', async () => {
  const { map, settle, boards } = await showMap();
  // setPos loads just the cell itself; growing is left to autoFix.
  expect(map.size).toEqual({ width: 1, height: 1 });
  await settle();
  // 720 / 72 is 10 cells, plus 2 spare makes 12, and the next odd number is 13. 1280 / 72 rounds
  // up to 18, which gives 20 and then 21.
  expect(map.size).toEqual({ width: 13, height: 21 });

  const moves: [how: 'focus' | 'setPos', x: number, y: number][] = [
    ['focus', 72, 0], ['focus', -300, 200], ['setPos', -2, 5], ['setPos', 19, -19], ['focus', -9000, 9000], ['focus', 0, 0],
  ]; // prettier-ignore
  for (const [how, x, y] of moves) {
    map[how]({ x, y });
    await settle();
    // The cells within reach of the middle, cut off at the world's edges -20 and 19. Middle -18
    // with reach 6 gives the 9 cells from -20 to -12.
    const span = (middle: number, reach: number) => {
      const first = Math.min(Math.max(middle - reach, -20), 19);
      return Array.from({ length: Math.min(middle + reach, 19) - first + 1 }, (_, index) => first + index);
    };
    // Ground pieces cover 2 by 2 cells, so each coordinate is rounded down to an even one: 5
    // becomes 4 and -3 becomes -4.
    const wanted = span(map.anchor.x, 6).flatMap((column) =>
      span(map.anchor.y, 10).map((row) => `${column & ~1},${row & ~1}`),
    );
    // A cell's position is its centre, while a piece's node lies at its lower left corner, half a
    // cell or 36 pixels less.
    const shown = boards().map((node) => `${(node.x + 36) / 72},${(node.y + 36) / 72}`);
    expect(shown).toEqual(expect.arrayContaining(wanted));
    expect(new Set(shown).size).toBe(shown.length);
    // 13 columns touch at most 7 pieces, and 21 rows at most 11.
    expect(shown.length).toBeLessThanOrEqual(7 * 11);
  }
});

it('shows decorations and things while they touch the window, and frees their assets afterwards', async () => {
  const { map, things, settle, nodesOf } = await showMap();
  map.mask(2, 2);
  await settle();
  const state = () => [nodesOf('LAYER_ITEMS').length, [...things]];
  // Tree and hut stand on column -6, the last one inside a window that reaches from -6 to 6.
  expect(state()).toEqual([1, ['hut']]);

  expect([map.addCustom(5, 7, { x: 10, y: 5 }), map.addCustom(5, 7, { x: 10, y: 5 })]).toEqual(['7-9-5', undefined]);
  // The window now covers columns 2 to 14, which leaves tree, hut and the whole first sub-map
  // outside.
  map.focus({ x: 8 * 72, y: 0 });
  await settle();
  await settle();
  expect(state()).toEqual([0, ['7-9-5']]);
  expect([!!assets.get(look.raw, 'atlas'), !!assets.get('sprite/world/ground1', 'picture')]).toEqual([false, false]);

  // A placement that the listener refused does not block a later one.
  map.addCustom(-1, 7, { x: 8, y: 0 });
  // Gets the same key as the refused thing above, so it only succeeds if that one was forgotten.
  map.addCustom(6, 7, { x: 8, y: 0 });
  expect(map.rawPosTest({ x: 8, y: 0 })?.customId).toBe(6);
});

it('blocks a closed area and covers it with fog, also when it closes again', async () => {
  const { map, settle, nodesOf } = await showMap();
  // 5 has bits 1 and 4 but not 2, so area 2 stays closed. The last row closes it after it was
  // open.
  for (const [bits, isClosed] of [
    [5, true],
    [2, false],
    [0, true],
  ] as const) {
    map.mask(2, bits);
    await settle();
    // Area 2 fills column 3 from the bottom to the top of the world, so closing it cuts cell 0 off
    // from cell 9.
    expect([map.isMask(3, 0), map.areApart({ x: 0, y: 0 }, { x: 9, y: 0 })]).toEqual([isClosed, isClosed]);
    expect(nodesOf('LAYER_MASK_ALL').length).toBe(Number(isClosed));
  }
  // The last column is 19, so column 20 is outside the world and counts as blocked.
  expect([map.areaIdByPos({ x: 3, y: 0 }), map.mapIdByPos({ x: -1, y: 0 }), map.isMask(20, 0)]).toEqual([2, 1, true]);
});

it('retries a ground image that failed to load', async () => {
  const { map, settle, boards } = await showMap();
  await wait();
  // Loads now fail at once through their callback.
  const load = vi
    .spyOn(loader, 'load')
    .mockImplementation((_path, _kind, _progress, done) => done?.(new Error(), null));
  map.clear();
  map.load(config);
  map.setPos({ x: 12, y: 0 });
  await settle();
  expect(boards()).toEqual([]);
  load.mockRestore();
  for (let frame = 0; frame < 130; frame++) map.check();
  await settle();
  expect(boards()).not.toEqual([]);
});

it('covers a screen that has grown', async () => {
  const { map, settle, root } = await showMap();
  await settle();
  const before = game.visibleSize;
  // The size belongs to the shared game object and would otherwise carry over into later tests.
  onTestFinished(() => void (game.visibleSize = before));
  game.visibleSize = { width: 1080, height: 1700 };
  await settle();
  // 1080 / 72 is 15, and 2 spare make 17, already odd. 1700 / 72 rounds up to 24, which gives 26
  // and then 27.
  expect([part(root, 'view').size, map.size]).toEqual([game.visibleSize, { width: 17, height: 27 }]);
});

it('frees a ground image that arrives after the map is gone', async () => {
  const { map } = await showMap();
  // There is no settling before this, so the image requested by setPos may still be on its way.
  map.clear();
  await wait();
  expect(assets.get('sprite/world/ground2', 'picture')).toBeFalsy();
});

it('glides the camera and keeps it inside the world', async () => {
  const { map } = await showMap();
  // Speed 0 falls back to 3000, so a step is 3000 * 0.016 = 48 pixels. The distance shrinks from
  // 100 to 52 to 4, and the third step arrives.
  expect([1, 2, 3].map(() => map.autoFocus({ x: 100, y: 0 }, 0, 0.016))).toEqual([true, true, false]);
  map.focus({ x: 9000, y: 0 });
  // Half the world is 1440 pixels, less half a cell and half the screen. Moving 100 further would
  // reach 1144 + 360 - 1440 = 64 beyond the edge.
  expect([map.pos.x, map.moveTest({ x: 100, y: 0 })]).toEqual([1440 - 36 - 360, { x: 64, y: 0 }]);
  expect(map.validPos({ x: 0, y: -100000 })).toEqual({ x: 0, y: -1440 - 36 + 200 });
});
