import type { AttributeCell } from '@/config/rows/cards';
import type { Goods } from '@/config/tables';

/** These tables describe the player's looks: clothes, plats, titles and frames. */
declare module '@/config/tables' {
  interface Tables {
    actorBase: { id: number; position?: [offset: [x: number, y: number]] };
    actorClothes: ClothesRow;
    actorPlat: PlatRow;
    actorTitle: TitleRow;
    clothesLv: SkinLevelRow & { clothesId: number };
    platLv: SkinLevelRow & { platId: number };
    headIconFrame: FrameRow;
    bubbleFrame: BubbleFrameRow;
    txtClothes: LookTextRow;
    txtPlat: LookTextRow;
    txtTitle: LookTextRow;
    txtHeadIconClothes: LookTextRow;
    txtHeadIconFrame: LookTextRow;
    txtBubbleFrame: LookTextRow;
  }
}

declare module '@/config/rows/items' {
  interface ItemRow {
    /** How many of a permanent attribute pill a player may ever take. */
    limit?: number;
  }
}

export interface SkinRow {
  id: number;
  /** Without a price, everybody may wear it and it has no levels. */
  unlock?: Goods[];
  link?: number;
}

export interface ClothesRow extends SkinRow {
  txtClothes: number;
  maleModel: string;
  femaleModel: string;
  /** Pictures in the atlas "clothes". */
  maleImg: string;
  femaleImg: string;
}

export interface PlatRow extends SkinRow {
  txtPlat: number;
  /** The number of the board picture. */
  img?: number;
  spine?: string;
  /** The scale of both the picture and the skeleton. */
  scale?: number;
  position?: [skeletonOffset: [x: number, y: number]];
}

export interface SkinLevelRow {
  id: number;
  level: number;
  /** The price of the next level; absent on the last. */
  levelSpend?: Goods[];
  attr?: AttributeCell;
}

export interface TitleRow {
  id: number;
  /** The plaque in the atlas "chengHao"; the name is written on it. */
  img?: string;
  txtTitle?: number;
  priority?: number;
  link?: number;
  /** Seconds that it lasts; absent for a permanent title. */
  time?: number;
  attr?: AttributeCell;
}

/** A frame's picture and text row have the same id as the frame. */
export interface FrameRow {
  id: number;
  /** The item that unlocks it; absent for a frame that everybody may wear. */
  para?: number;
  link?: number;
}

export interface BubbleFrameRow extends FrameRow {
  padding?: [insets: [left: number, top: number, right: number, bottom: number]];
  /** The corners that are mirrored when the bubble faces left. */
  flip?: number | [corners: number[]];
}

export interface LookTextRow {
  id: number;
  name: string;
  desc?: string;
}
