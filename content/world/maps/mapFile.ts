import type { Point } from '@/engine/math';
import { customPlacement } from '@/world/map/ground/itemInfo';
import type { WCustomModel, WMapConfig, WMaskPlacement, WModel, WPlacement } from '@/world/map/ground/mapConfig';
import { WMapParser } from '@/world/map/ground/wMapParser';
import { areaBit, BOARD_SIZE, IMPASSABLE, WAssetType } from '@/world/map/worldConstants';
import { randomFrom } from '../../art/random';
import { type Climate, WORLD_CELLS, type WorldDescription } from './description';
import { BUILDING_FOOT, BUILDING_SIZES, BUILDINGS } from './models';
import { lattice, scatter, type SceneryKind } from './scatter';
import { FIRST_CELL, type Terrain } from './terrain';

/** An NPC that is part of the map. */
export interface Resident extends Point {
  id: number;
  model: string;
}

/** The size of each kind's picture. It stands `SCENERY_FOOT` above the middle of its lower edge. */
export const SCENERY_SIZES: Record<SceneryKind, [width: number, height: number]> = {
  peak: [280, 300], hill: [220, 140], tree: [120, 160], blossom: [130, 140], stone: [80, 60], bush: [70, 50],
  reed: [60, 70], float: [90, 50], lantern: [70, 90],
}; // prettier-ignore
export const SCENERY_FOOT = 14;
export const FOG_SIZE = [460, 300] as const;

const LUSHNESS: Record<Climate, number> = { meadow: 1, desert: 0.35, snow: 0.8 };

export const groundPathOf = (worldId: number) => `sprite/world/ground${worldId}`;
export const sceneryAtlasOf = (climate: Climate) => `scenery-${climate}`;

const frameModel = (atlas: string, subraw: string, ay = 0.5): WModel => ({
  sx: 1, sy: 1, ax: 0.5, ay, raw: `sprite/atlas/${atlas}`, rawtype: WAssetType.SPRITE_ATLAS, subraw,
}); // prettier-ignore

const skeletonModel = (raw: string, scale = 1): WModel => ({
  sx: scale, sy: scale, ax: 0.5, ay: 0, raw, rawtype: WAssetType.SPINE,
}); // prettier-ignore

/** The model of a thing. Its size in cells is generous, so that its name plaque doesn't pop in at the screen's edge. */
export function customModel(name: string): WCustomModel | undefined {
  const building = BUILDINGS.find((each) => each === name);
  if (building) {
    const [width, height] = BUILDING_SIZES[building];
    return {
      ...frameModel('worldBuildings', `${name}-locked;${name}`, BUILDING_FOOT / height),
      clickRect: { x: -0.38 * width, y: -24, width: 0.76 * width, height: Math.min(height - 30, 230) },
      w: Math.ceil(width / BOARD_SIZE) + 1,
      h: Math.ceil(height / BOARD_SIZE),
    };
  }
  const [kind, silhouette] = name.split(':');
  if (kind === 'token')
    return {
      ...frameModel('worldTokens', silhouette!),
      clickRect: { x: -51, y: -30, width: 102, height: 120 },
      w: 2,
      h: 2,
    };
  if (kind !== 'figure' && kind !== 'giant') return undefined;
  const size = kind === 'giant' ? 1.5 : 1;
  return {
    ...skeletonModel(`spine/liHui/${silhouette}`, 0.23 * size),
    subraw: 'Relax',
    clickRect: { x: -56 * size, y: -12, width: 112 * size, height: 150 * size },
    w: 2,
    h: 3,
  };
}

/** A picture at a point given in cells. It reaches `below` pixels under the point. */
function placement(
  id: string,
  x: number,
  y: number,
  [width, height]: readonly [number, number],
  below: number,
): WPlacement {
  const left = Math.round(x - width / 2 / BOARD_SIZE);
  const bottom = Math.round(y - below / BOARD_SIZE);
  const right = Math.round(x + width / 2 / BOARD_SIZE);
  const top = Math.round(y + (height - below) / BOARD_SIZE);
  const rawRect = { x: left, y: bottom, width: right - left, height: top - bottom };
  return { id, x: Math.round(x * BOARD_SIZE), y: Math.round(y * BOARD_SIZE), rawRect };
}

function decorations({ id, climate }: WorldDescription, terrain: Terrain): Pick<WMapConfig, 'items' | 'models'> {
  const models: WMapConfig['models'] = { air: skeletonModel(`spine/world/air-${climate}`) };
  const scenery = scatter(terrain, id, LUSHNESS[climate]).map(({ kind, variant, x, y }, index) => {
    const size = SCENERY_SIZES[kind];
    // Three sizes of each picture keep a wood or a range from looking stamped.
    const scale = [1, 0.86, 1.16][index % 3]!;
    const model = `${kind}${variant}.${index % 3}`;
    const frame = frameModel(sceneryAtlasOf(climate), `${kind}${variant}`, SCENERY_FOOT / size[1]);
    models[model] = { ...frame, sx: scale, sy: scale };
    return placement(model, x, y, [size[0] * scale, size[1] * scale], SCENERY_FOOT);
  });
  const air = lattice(8, 7, randomFrom(id)).map(([x, y]) => placement('air', x, y, [760, 520], 120));
  return { items: Object.fromEntries([...scenery, ...air].entries()), models };
}

/** A cloud goes with the first area that it would hide a part of. */
function fog(worldId: number, { areaAt }: Terrain): WMaskPlacement[] {
  return lattice(3, 1.9, randomFrom(worldId)).flatMap(([x, y], index) => {
    const area = Math.min(areaAt(x - 1.4, y), areaAt(x + 1.4, y), areaAt(x, y - 1), areaAt(x, y + 1));
    const cloud = placement(`fog${index % 2}`, x, y, FOG_SIZE, FOG_SIZE[1] / 2);
    return area > 1 ? [{ ...cloud, gridId: areaBit(area), priority: -cloud.y }] : [];
  });
}

/** `modelNames` are those of all NPCs, since any of them may be placed at run time. */
export function mapFile(
  world: WorldDescription,
  terrain: Terrain,
  residents: readonly Resident[],
  modelNames: readonly string[],
): WMapConfig {
  const { id, climate } = world;
  const custom_models: WMapConfig['custom_models'] = {};
  for (const name of modelNames) {
    const model = customModel(name);
    if (model) custom_models[name] = model;
  }
  const customs: WMapConfig['customs'] = {};
  for (const resident of residents) {
    const model = custom_models[resident.model];
    if (!model) continue;
    const placed = customPlacement(resident.id, resident.model, model, resident);
    customs[WMapParser.formatItemKey(id, placed.id, placed.rawRect.x, placed.rawRect.y)] = placed;
  }

  const cells = Array.from({ length: WORLD_CELLS }, (_, index) => FIRST_CELL + index);
  const grid = cells.map((x) =>
    cells.map((y) => (terrain.isPassable(x, y) ? areaBit(terrain.areaAt(x, y)) : IMPASSABLE)),
  );
  const { items, models } = decorations(world, terrain);
  const size = { width: WORLD_CELLS, height: WORLD_CELLS };
  const map = { id, ...size, raw: groundPathOf(id), grid, mask: fog(id, terrain) };
  const cloud = (name: string) => frameModel(sceneryAtlasOf(climate), name);
  return {
    ...size,
    cell: BOARD_SIZE,
    maps: [{ ...map, item: Object.keys(items), custom: Object.keys(customs) }],
    mats: [{ id, rect: { x: FIRST_CELL, y: FIRST_CELL, width: WORLD_CELLS - 1, height: WORLD_CELLS - 1 } }],
    items,
    models,
    customs,
    custom_models,
    mask_models: { fog0: cloud('fog0'), fog1: cloud('fog1') },
  };
}
