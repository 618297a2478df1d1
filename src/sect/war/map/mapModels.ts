import type { IsoNamedModel } from '@/world/iso/isoThingManager';
import { IsoAssetType, type IsoMapConfig } from '@/world/iso/isoTypes';

const TILES = 37;
const { PREFAB, SPRITE_ATLAS } = IsoAssetType;

export const mapConfig: IsoMapConfig = {
  tiledSize: { width: 148, height: 104 },
  size: { width: TILES, height: TILES },
  mask: { raw: 'prefab/node/pfZMWarFog', rawtype: PREFAB },
};

const made = (raw: string, ...models: string[]): IsoNamedModel[] =>
  models.map((model) => ({ model, raw: `prefab/node/${raw}`, rawtype: PREFAB }));

/** Scenery is a picture whose foot stands a little below the tile's middle. */
const drawn = (...models: string[]): IsoNamedModel[] =>
  models.map((model) => ({
    model,
    raw: 'sprite/atlas/warLand',
    rawtype: SPRITE_ATLAS,
    subraw: model,
    ay: 0.25,
  }));

/** How each kind of thing looks; the rows of the grid table name them. */
export const mapModels: IsoNamedModel[] = [
  ...made('pfZMWarBuilding', 'gate0', 'gate1', 'gate2', 'gate3', 'gate4', 'gate5', 'gate6'),
  ...made('pfZMWarTower', 'tower0', 'tower1'),
  ...made('pfZMWarMapBox', 'box', 'jmBox'),
  ...drawn('pine', 'bare', 'rock', 'cairn', 'peak', 'pond', 'reeds', 'banner', 'bones', 'torch'),
];
