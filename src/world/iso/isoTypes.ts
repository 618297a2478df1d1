import type { Point, Size } from '@/engine/math';
import type { Node } from '@/engine/node';

export interface IsoTile {
  col: number;
  row: number;
}

export enum IsoAssetType {
  SPRITE = 'sprite',
  SPINE = 'spine',
  SPRITE_ATLAS = 'atlas',
  PREFAB = 'prefab',
}

export enum IsoThingType {
  BASE,
  PLANT,
  BUILDING,
  BOX,
}

/** The look of an item or of the fog. Anchors default to 0.5 and scales to 1. */
export interface IsoModel {
  raw: string;
  rawtype: IsoAssetType;
  /** The frame of an atlas, or the animation of a skeleton. */
  subraw?: string;
  ax?: number;
  ay?: number;
  sx?: number;
  sy?: number;
}

export interface IsoMapConfig {
  /** A tile's diamond in pixels. */
  tiledSize: Size;
  /** The numbers of columns and rows. */
  size: Size;
  /** Without it the map draws no fog. */
  mask?: IsoModel;
}

/** A thing on a tile; `id` is its row in the mode's table. */
export interface IsoCustomItem extends IsoModel, IsoTile {
  id: number;
}

/** These two add the tile's centre in pixels. */
export interface IsoItemInfo extends IsoCustomItem, Point {}
export interface IsoMaskInfo extends IsoModel, IsoTile, Point {}

/** A mode's thing manager, which is told about every node that is made or removed. */
export interface IsoMapListener {
  onNewCustomItem(info: IsoItemInfo, node: Node, key: string): void;
  onReleaseCustomItem(key: string): void;
  onNewMaskItem(info: IsoMaskInfo, node: Node, key: string): void;
  onReleaseMaskItem(key: string): void;
}

export const formatItemKey = (id: number, col: number, row: number): string => `${id}_${col}_${row}`;
export const formatMaskKey = (col: number, row: number): string => `mask_${col}_${row}`;

export function parseItemKey(key: string): IsoTile & { id: number } {
  const [id = NaN, col = NaN, row = NaN] = key.split('_').map(Number);
  return { id, col, row };
}
