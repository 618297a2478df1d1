import type { Goods } from '@/config/tables';

/** What a stone holds instead of goods. */
export enum EMiniGameType {
  FAN_PAI = 1,
}

/** A stone. `rounds` is its board and `hole` its place, from 1. */
export interface BoardRow {
  id: number;
  rounds: number;
  hole: number;
  /** What the figure finds there, or what each box of its card flip holds. */
  reward?: Goods[];
  event?: EMiniGameType;
  /** What the stone adds to the score, on a board that counts one. */
  score?: number;
  /** On the last stone: the GLOBAL_REWARD row for reaching it. */
  passReward?: number;
}

/** Where a walk stands. */
export interface Walk {
  /** The stone on which the figure stands, from 0. */
  cur?: number;
  /** The values of the four step slots; 0 for an empty one. */
  steps?: number[];
  /** The stones whose goods are gone. */
  passIdxArr?: number[];
}

export const STEP_SLOTS = 4;

export const hasEmptySlot = ({ steps = [] }: Walk): boolean => !steps.length || steps.includes(0);

declare module '@/config/tables' {
  interface Tables {
    yunYouRewardNew: BoardRow;
    greatFestiYunyou: BoardRow;
  }
}
