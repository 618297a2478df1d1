import type { Goods } from '@/config/tables';

/** A kind of tree. */
export interface TreeRow {
  id: number;
  /** Its yield. Only the first pair counts. */
  resources: Goods[];
  level: number;
  /** How many seconds one squirrel needs for it. */
  time: number;
  /** How tired it makes the squirrels. */
  tired: number;
  /** The most squirrels that can pull at it: `SeparationNum`, once the player has more than `squirrelNum`. */
  squirrelNum: number;
  SeparationNum: number;
}

export interface MountainGiftRow {
  id: number;
  txtDesc: number;
  pay: number;
  /** The look of the title, from 1 on. */
  colour: number;
  openDay: number;
  sort: number;
}

/** A tier of the storehouse. */
export interface StoreTierRow {
  id: number;
  pay: number;
  startPace: number;
  /** The points that fill it. */
  endPace: number;
  /** What a tree adds for each of its levels. */
  progress: number;
  /** How much more it holds than the same money buys elsewhere, in percent. */
  discount: number;
}

export interface MountainParams {
  resourceMax?: number;
  /** How many neighbours the search lists, and for how many days a robber stays on the list of enemies. */
  adjoin?: number;
  enemy?: number;
  resourcePool?: [level: number, weight: number][];
  /** Minutes until an empty slot has a new tree. */
  refreshTime?: number;
  /** The squirrels that everybody starts with. */
  initialSeparation?: number;
  /** Minutes between two searches for other neighbours. */
  interval?: number;
  maxJournal?: number;
  /** The robbers have won a tree at this multiple of its `time`. */
  pirateConstant?: number;
  /** The owner's pace while both sides are equally strong. */
  gatherConstant?: number;
  adTimes?: number;
  adInterval?: number;
  adItemLevel?: number;
  adItemTime?: number;
  autoResetTime?: number;
  /** The price of new trees. */
  handResetSpent?: Goods[];
  handResetTerms?: number;
  autoPickInitial?: number;
  autoPickNum?: number;
  autoPickDay?: number;
  autoPickLimit?: number;
  /** The price of each squirrel beyond the first ones. */
  squirrelPrices?: Goods[];
  /** The stages of tiredness: up to which value each goes, the squirrels' speed in it, and its name. */
  tiredStages?: [tired: number, speed: number, txtDesc: number][];
  /** One tree in so many walks on after so many minutes, and nobody can rob it. */
  walkingTrees?: [oneIn: number, minutes: number];
}

declare module '@/config/tables' {
  interface Tables {
    shangGuLingMaiBase: { id: keyof MountainParams; content: unknown };
    shangGuLingMaiResources: TreeRow;
    shangGuLingMaiGift: MountainGiftRow;
    cornucopia: StoreTierRow;
  }
}
