import type { Point } from '@/engine/math';

/** The side of a map cell in pixels. Cell (x, y) is centred on pixel (72x, 72y). */
export const BOARD_SIZE = 72;
export const HALF_BOARD_SIZE = 36;

/** The cell of a pixel position. Adding 0 turns -0 into 0. */
export const cellOf = ({ x, y }: Point): Point => ({
  x: Math.round(x / BOARD_SIZE) + 0,
  y: Math.round(y / BOARD_SIZE) + 0,
});
export const pixelOf = ({ x, y }: Point): Point => ({ x: x * BOARD_SIZE, y: y * BOARD_SIZE });

/** The bit of an area in a map's grid and in its open bits. Areas count from 1. */
export const areaBit = (area: number): number => 1 << (area - 1);
/** The open bits of a map whose first `count` areas are open. */
export const firstAreas = (count: number): number => (1 << count) - 1;
/** Water, mountains and woods belong to an area that never opens. */
export const IMPASSABLE = areaBit(16);

/** The bits of a matrix cell: the id of its sub-map, and above that the blocked flag. */
export enum Matrix_Flags {
  ID_FORMATION = 31,
  IDX_VALUE = 5,
  MASK = 32,
  DIS_MASK = -33,
}

export enum WWalkDirection {
  TOP = 1,
  BOTTOM = 2,
  LEFT = 4,
  RIGHT = 8,
  HORIZONTAL = 12,
  VERTICAL = 3,
  RIGHT_TOP = 9,
  LEFT_BOTTOM = 6,
}

export enum WThingMsg {
  DESTROY,
}

export enum WThingType {
  DEFAULT,
  REWARD_THING,
}

/** The kind of info view that a thing gets. */
export enum WThingNodeType {
  NORMAL,
  EFFECT,
  CARD,
}

/** The bits of a thing's task state. */
export enum WThingTaskType {
  FIRST_VIEW = 1,
  EVENT = 2,
  BOSS = 4,
  TASK = 8,
  RED_POINT = 16,
  RED_EFFECT = 32,
  TEST = 64,
  REWARD_HASRECEIVED = 128,
  REWARD_ACTIVE = 256,
}

export enum WAssetType {
  IMAGE,
  SPRITE,
  SPINE,
  SPRITE_ATLAS,
  PREFAB,
}

/** Draw priorities on the map. */
export enum WPriorityType {
  BOARD,
  SPRITE,
  SPINE,
}

export enum EWHitBehaviorType {
  None,
  /** Walk to the thing and activate it. */
  Default,
  /** Claim the thing's reward without walking. */
  Reward,
}

export class WItem {
  id = -1;
  value = 0;
  x = 0;
  y = 0;
  link: WItem[] = [];
}
