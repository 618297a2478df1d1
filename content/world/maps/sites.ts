import type { Cell, WorldDescription } from './description';
import { emberSands } from './emberSands';
import { frostIsles } from './frostIsles';
import { jadeVale } from './jadeVale';

export const worlds: WorldDescription[] = [jadeVale, emberSands, frostIsles];

export interface Site {
  worldId: number;
  /** Counted from 1. */
  area: number;
  x: number;
  y: number;
}

/** The name of a world's map file below "json/". */
export const mapFileOf = (worldId: number) => `world${worldId}`;

const siteAt = (worldId: number, area: number, [x, y]: Cell): Site => ({ worldId, area, x, y });

export function site(worldId: number, name: string): Site {
  const { areas } = worlds[worldId - 1]!;
  const index = areas.findIndex(({ sites }) => name in sites);
  if (index < 0) throw new Error(`World ${worldId} has no site "${name}"`);
  return siteAt(worldId, index + 1, areas[index]!.sites[name]!);
}

/** The two spots of an area where the compass's events and a hunt's finds appear. */
export function chanceSpots(worldId: number, area: number): { compass: Site; hunt: Site } {
  const [compass, hunt] = spots(worldId, area).slice(area === 1 ? 8 : 7);
  return { compass: compass!, hunt: hunt! };
}

/** The small clearings of an area. */
export const spots = (worldId: number, area: number): Site[] =>
  worlds[worldId - 1]!.areas[area - 1]!.spots.map((cell) => siteAt(worldId, area, cell));
