/** Runs in the browser, logged in with the rich account. Frames are stepped by hand and painted, but not rendered. */
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import type { Point } from '@/engine/math';
import { Node } from '@/engine/node';
import { stage } from '@/engine/stage';
import { gui } from '@/game';
import { bareWorld } from '@/world/map/bareWorld';
import type { WMapConfig } from '@/world/map/ground/mapConfig';
import { BOARD_SIZE, firstAreas, pixelOf } from '@/world/map/worldConstants';
import type { Figure } from '../../bench';

const ALL_OPEN = [1, 2, 3].map(() => firstAreas(4));
const ROUNDS = 60;
/** For each world: its start, and a place at the other end of its road. */
const JOURNEYS = [[-12, -14, -11, 11], [5, -15, 12, 7], [-11, -15, 14, 11]] as const; // prettier-ignore

const pause = () => new Promise((later) => setTimeout(later));
const loadMap = (id: number) =>
  new Promise<WMapConfig>((done) =>
    assets.load(`json/world${id}`, 'json', (_error, asset) => done(asset!.json as WMapConfig)),
  );

/** An open map of any size, covered with copies of a real map's scenery. */
function repeated(real: WMapConfig, cells: number): WMapConfig {
  const items: WMapConfig['items'] = {};
  for (let dx = -2 * real.width; dx <= 2 * real.width; dx += real.width) {
    for (let dy = -2 * real.height; dy <= 2 * real.height; dy += real.height) {
      for (const [key, { id, x, y, rawRect }] of Object.entries(real.items)) {
        const moved = { ...rawRect, x: rawRect.x + dx, y: rawRect.y + dy };
        if (Math.max(Math.abs(moved.x), Math.abs(moved.y)) > cells / 2) continue;
        items[`${key} ${dx} ${dy}`] = { id, x: x + dx * BOARD_SIZE, y: y + dy * BOARD_SIZE, rawRect: moved };
      }
    }
  }
  const size = { width: cells, height: cells };
  return {
    ...real,
    ...size,
    items,
    maps: [{ ...real.maps[0]!, ...size, grid: [], mask: [], item: Object.keys(items) }],
    mats: [{ id: 1, rect: { x: -cells / 2, y: -cells / 2, width: cells - 1, height: cells - 1 } }],
  };
}

export default async function measure(): Promise<Figure[]> {
  stage.stop();
  game.draw = undefined;
  gui.closeLayer('all');
  const maps = await Promise.all([1, 2, 3].map(loadMap));
  const { world, begin } = bareWorld(game.scene!);

  /** Walks to a cell, and returns the frames and the milliseconds that they took. */
  async function walkTo(cell: Point): Promise<[frames: number, spent: number]> {
    let [frames, spent] = [0, 0];
    world.target = pixelOf(cell);
    for (let rest = 30; rest > 0; frames++) {
      const start = performance.now();
      world.walk(1 / 60);
      world.check();
      game.step();
      spent += performance.now() - start;
      while (assets.loading) await pause();
      if (!world.target) rest--;
    }
    return [frames, spent];
  }

  // The best round counts, since other work on the machine only ever adds time.
  const sized = [40, 160].map((cells) => ({ config: repeated(maps[0]!, cells), frameTime: Infinity }));
  for (let round = 0; round < ROUNDS; round++) {
    for (const each of sized) {
      begin(each.config, ALL_OPEN, -12, -8);
      await walkTo({ x: -12, y: -7 });
      const [frames, spent] = await walkTo({ x: 12, y: 8 });
      each.frameTime = Math.min(each.frameTime, spent / frames);
    }
  }

  // An islet without a bridge. Opening the areas anew drops what the map has cached about them.
  begin(maps[2]!, ALL_OPEN, -11, -15);
  const islet = { x: -21, y: -3 };
  if (world.isMask(islet)) throw new Error('The islet is blocked, so a tap on it would need no search');
  const refusals = Array.from({ length: 5 }, () => {
    world.setMask(ALL_OPEN);
    const start = performance.now();
    world.target = pixelOf(islet);
    return world.target ? Infinity : performance.now() - start;
  });

  /** Walks there and back through all three worlds, and returns the frames. */
  async function tour(): Promise<number> {
    let frames = 0;
    for (const [index, [x, y, farX, farY]] of JOURNEYS.entries()) {
      begin(maps[index]!, ALL_OPEN, x, y);
      frames += (await walkTo({ x: farX, y: farY }))[0] + (await walkTo({ x, y }))[0];
    }
    return frames;
  }
  const tourFor = async (minutes: number) => {
    for (let frames = 0; frames < minutes * 60 * 60;) frames += await tour();
  };
  // The first minutes let the client free what the closed screens had loaded.
  await tourFor(5);
  const [nodes, loaded] = [Node.count, assets.count];
  await tourFor(10);

  const [small, large] = sized.map(({ frameTime }) => frameTime) as [number, number];
  return [
    { name: 'a frame of walking on 160 × 160 cells', value: large, limit: 2, unit: 'ms' },
    { name: 'the same against 40 × 40 cells', value: large / small, limit: 1.2, unit: '×' },
    {
      name: 'refusing a tap on an unreachable place, median of five',
      value: refusals.sort((a, b) => a - b)[2]!,
      limit: 5,
      unit: 'ms',
    },
    {
      name: `nodes gained in ten minutes of walking and changing worlds, from ${nodes}`,
      value: Node.count - nodes,
      limit: 0,
      unit: '',
    },
    { name: `assets gained meanwhile, from ${loaded}`, value: assets.count - loaded, limit: 0, unit: '' },
  ];
}
