import { randomFrom } from '../../art/random';
import { WORLD_CELLS } from './description';
import { noise } from './geometry';
import { FIRST_CELL, type Terrain } from './terrain';

/** The frames that every climate's scenery atlas has, by kind. Each kind has three variants. */
export type SceneryKind = 'peak' | 'hill' | 'tree' | 'blossom' | 'stone' | 'bush' | 'reed' | 'float' | 'lantern';
export const VARIANTS = 3;

export interface Scenery {
  kind: SceneryKind;
  variant: number;
  /** In cells. */
  x: number;
  y: number;
}

/** Points that cover the world about `step` cells apart, in staggered and jittered rows. */
export function lattice(stepX: number, stepY: number, random: () => number): [x: number, y: number][] {
  const points: [number, number][] = [];
  const end = FIRST_CELL + WORLD_CELLS;
  for (let y = FIRST_CELL - 1, row = 0; y < end; y += stepY, row++) {
    for (let x = FIRST_CELL - 1 + ((row % 2) * stepX) / 2; x < end; x += stepX)
      points.push([x + (random() - 0.5) * stepX * 0.6, y + (random() - 0.5) * stepY * 0.6]);
  }
  return points;
}

/** Places mountains, trees and the rest. `lushness` from 0 to 1 is how much grows outside the woods. */
export function scatter(terrain: Terrain, seed: number, lushness: number): Scenery[] {
  const { water, rock, wood, clearing, toRoad } = terrain;
  const random = randomFrom(seed);
  const groves = noise(seed + 3, 4.5);
  const blossoms = noise(seed + 5, 6);
  const scenery: Scenery[] = [];
  const add = (kind: SceneryKind, x: number, y: number) =>
    scenery.push({ kind, variant: Math.floor(random() * VARIANTS), x, y });
  const isFree = (x: number, y: number, margin: number) => toRoad(x, y) > 0.6 + margin && clearing(x, y) < 0.6 - margin;
  const tree = (x: number, y: number) => add(0.6 * blossoms(x, y) + random() > 0.62 ? 'blossom' : 'tree', x, y);

  for (const [x, y] of lattice(2.3, 1.3, random)) {
    if (rock(x, y) < 0 || Math.max(water(x - 1.2, y), water(x + 1.2, y)) > 0) continue;
    // A peak is drawn upwards from its foot and must not hide a road or a clearing behind it.
    const hasRoom = rock(x, y + 0.9) > -0.1 && isFree(x, y + 2.4, 0.7);
    add(hasRoom && random() < 0.75 ? 'peak' : 'hill', x, y - 0.3);
  }

  for (const [x, y] of lattice(0.95, 0.75, random)) {
    const [depth, height, luck] = [water(x, y), rock(x, y), random()];
    if (depth > 0.45) {
      if (depth < 2.2 && luck < 0.1 && toRoad(x, y) > 1.4) add('float', x, y);
    } else if (depth > -0.45) {
      if (luck < 0.26 && toRoad(x, y) > 1.3) add(luck < 0.17 ? 'reed' : 'stone', x, y);
    } else if (wood(x, y) > -0.1) tree(x, y);
    else if (height > 0.2 || toRoad(x, y) < 0.85 || clearing(x, y) > 0.9) continue;
    else if (luck > 0.88) add(luck > 0.955 ? 'stone' : 'bush', x, y);
    else if (!isFree(x, y, 0.3)) continue;
    else if (height > -0.7 && luck < 0.4 * lushness) add('tree', x, y);
    else if (luck < (0.16 + 0.3 * groves(x, y)) * lushness && isFree(x, y + 1, 0.1)) tree(x, y);
  }

  for (const road of terrain.roads) {
    for (let index = 10; index < road.length - 6; index += 22) {
      const [[x, y], [nextX, nextY]] = [road[index]!, road[index + 1]!];
      const aside = 0.85 / Math.hypot(nextX - x, nextY - y);
      const [postX, postY] = [x + (y - nextY) * aside, y + (nextX - x) * aside];
      if (water(postX, postY) < -0.4 && isFree(postX, postY, 0.1)) add('lantern', postX, postY);
    }
  }
  return scenery;
}
