import type { Point, Rect } from '@/engine/math';
import type { WAssetType } from '../worldConstants';

export type ModelId = string | number;

/**
 * The map file of one world. Sizes and `rawRect`s are in cells, `x` and `y` in pixels. A rectangle of cells includes both
 * of its ends, so a width of 0 is one cell.
 */
export interface WMapConfig {
  width: number;
  height: number;
  /** The pixel side of one cell in the ground images. */
  cell: number;
  maps: WMapInfo[];
  /** Where each sub-map lies in the world. */
  mats: { id: number; rect: Rect }[];
  /** Decorations and their models. */
  items: Record<string, WPlacement>;
  models: Record<ModelId, WModel>;
  /** The places of the world's things and their models. */
  customs: Record<string, WCustomPlacement>;
  custom_models: Record<ModelId, WCustomModel>;
  mask_models: Record<ModelId, WModel>;
}

export interface WMapInfo {
  /** 1 to 31. */
  id: number;
  width: number;
  height: number;
  /** The path of the ground image. */
  raw: string;
  /** The area bits of each cell, by column and then row. A cell without bits is always walkable. */
  grid: number[][];
  item: string[];
  custom: string[];
  mask: WMaskPlacement[];
  /** The bits of the open areas; written at run time. */
  value?: number;
}

export interface WPlacement extends Point {
  id: ModelId;
  rawRect: Rect;
}

export interface WCustomPlacement extends WPlacement {
  /** The NPC that stands here. */
  customId: number;
  rawx: number;
  rawy: number;
}

export interface WMaskPlacement extends WPlacement {
  /** The fog goes when any of these areas opens. */
  gridId: number;
  priority: number;
}

export interface WModel {
  sx: number;
  sy: number;
  ax: number;
  ay: number;
  raw: string;
  rawtype: WAssetType;
  /** The frame of an atlas. For a thing: its locked and unlocked frame or animation, separated by ";". */
  subraw?: string;
}

export interface WCustomModel extends WModel {
  /** The tap area in pixels, relative to the placement. */
  clickRect: Rect;
  /** The size in cells. */
  w: number;
  h: number;
}

/** The place of a world cell inside a sub-map. */
export interface WMatrixItem {
  mapid: number;
  rawx: number;
  rawy: number;
}

/** A square of a ground image. */
export interface WBoardSource extends WMatrixItem {
  /** The row counted from the top of the image. */
  rawy_: number;
  raw: string;
  /** The side in pixels. */
  cell: number;
}

/** A piece of ground at a world cell. */
export interface WBoardItem extends WBoardSource, Point {
  /** How many cells asked for it. */
  ref: number;
}

/** A placement joined with its model. */
export interface WMapItemInfo extends WPlacement, Pick<WModel, 'raw' | 'rawtype' | 'subraw'> {
  mapid: number;
  scaleX: number;
  scaleY: number;
  anchorX: number;
  anchorY: number;
}

export interface WMapMaskInfo extends WMapItemInfo, WMaskPlacement {}

export interface WCustomItemInfo extends WMapItemInfo, WCustomPlacement {
  /** The tap area in world pixels. */
  clickRect: Rect;
}

export interface WMapListener {
  /** Returns whether the listener keeps a thing for the placement. */
  onNewCustomItem(info: WCustomItemInfo, key: string): boolean;
  onReleaseCustomItem(key: string): void;
}
