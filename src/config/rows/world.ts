import type { EWorldNpcBtnType } from '@/world/worldTypes';
import type { Goods } from '../tables';

/** Places and buildings of the world. */
declare module '../tables' {
  interface Tables {
    mapPos: MapPositionRow;
    buildJump: BuildingButtonRow;
  }
}

export interface MapPositionRow {
  id: number;
  /** The map cell's coordinates. */
  pos: string | readonly [x: number, y: number] | readonly [readonly [x: number, y: number]];
  worldId: number;
  /** The area that it lies in, from 1. */
  area?: number;
  /** The NPC that stands here as a test placement. */
  type?: number;
}

/** A button on a building. */
export interface BuildingButtonRow {
  id: number;
  buildId: number;
  type?: EWorldNpcBtnType;
  /** The cost of unlocking it, or the player level that a gate asks for. */
  para?: Goods[] | number;
  /** By type: a shop, [[start event, difficulty]], the altar's stages as [monster team, reward], or a gate's world. */
  btnPara?: number | number[][];
  /** The TXT_BUILD_EVENT row of its label and description. */
  txtBuildEvent?: number;
  /** The link of an altar's layer. */
  linkId?: number;
  /** Lists of child buttons. */
  showButton?: number[][];
}
