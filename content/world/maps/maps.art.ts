/*
 * Builds everything the world maps need from the NPC table and the world descriptions. NPC rows
 * supply the model names and residents; token models become one atlas of silhouettes, and a name
 * that cannot be drawn only causes a warning. For each world one terrain is worked out and handed
 * to both the map file and the ground image, so the walkable cells match what is painted.
 */
import { DYNAMIC_NPC_TYPE } from '@/world/worldTypes';
import { EXlsName } from '@/config/xlsName';
import { itemPicture, parseEmblem } from '../../art/draw/emblems';
import { buildingFrames } from '../../art/maps/buildings';
import { groundImage } from '../../art/maps/ground';
import { sceneryFrames } from '../../art/maps/scenery';
import { atlas, type Drawing, picture, type Source, type World } from '../../art/source';
import { customModel, groundPathOf, mapFile, type Resident, sceneryAtlasOf } from './mapFile';
import { mapFileOf, worlds } from './sites';
import { terrainOf } from './terrain';

/** Pixels for one unit. The ground is soft and needs fewer than the sprites on it. */
const GROUND_SCALE = 2 / 3;
const SPRITE_SCALE = 1.25;

export default function ({ tables, warn }: World): Source[] {
  const npcs = Object.values(tables[EXlsName.WORLD_NPC] ?? {}).filter((row) => row.model);
  const modelNames = [...new Set(npcs.map((row) => String(row.model)))];
  // Dynamic NPCs and rows without a position are not placed in the map file, but their models
  // still count in `modelNames`.
  const residentsOf = (worldId: number): Resident[] =>
    npcs
      .filter((row) => row.map === worldId && row.pos && !DYNAMIC_NPC_TYPE.includes(Number(row.type)))
      .map((row) => {
        // Accepts a position as [3, 4] or nested as [[3, 4]]; both flatten to x 3, y 4.
        const [x = 0, y = 0] = [row.pos].flat(2).map(Number);
        return { id: Number(row.id), model: String(row.model), x, y };
      });

  const tokens: Record<string, Drawing> = {};
  for (const name of modelNames) {
    const [kind, silhouette = ''] = name.split(':');
    const emblem = kind === 'token' ? parseEmblem(silhouette) : undefined;
    // The key has no "token:" prefix: "token:wolf-head" is stored as "wolf-head".
    if (emblem) tokens[silhouette] = itemPicture(emblem);
    else if (kind === 'token' || !customModel(name)) warn(`The maps have no model "${name}"`);
  }

  return [
    atlas('worldBuildings', buildingFrames(), SPRITE_SCALE),
    ...(Object.keys(tokens).length ? [atlas('worldTokens', tokens)] : []),
    ...worlds.flatMap((world): Source[] => {
      const terrain = terrainOf(world);
      const value = mapFile(world, terrain, residentsOf(world.id), modelNames);
      return [
        { kind: 'json', path: `json/${mapFileOf(world.id)}`, value },
        picture(groundPathOf(world.id), groundImage(world, terrain), GROUND_SCALE),
        atlas(sceneryAtlasOf(world.climate), sceneryFrames(world.climate), SPRITE_SCALE),
      ];
    }),
  ];
}
