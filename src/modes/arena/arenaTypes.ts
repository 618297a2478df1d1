import type { Span } from '@/core/time/timeSpans';

/** The kinds of the notice that a mode now goes across servers. */
export enum CrossServerTipsType {
  Arena,
  XKRQ,
  JZFY,
}

/** The stages of a tournament round, in order; `end` is any time outside a contest. */
export enum XdzdState {
  ready,
  guess,
  fight,
  end,
}

/** The player's season in the arena. Missing counts are 0. */
export interface ArenaSeason extends Partial<Span> {
  /** Free challenges used and tickets bought. */
  free?: number;
  buy?: number;
  /** Battles fought this season, which open the chests. */
  totalFightNum?: number;
  /** The opened chests, counted from 1 in the order of their rows. */
  receivedIds?: number[];
}

/** The ladder of places. */
export interface JzjxRecord extends Partial<Span> {
  /** Free challenges used, all challenges used, and challenges bought. */
  free?: number;
  use?: number;
  buy?: number;
}

/** The ladder of three teams. Chests and tasks are counted from 0. */
export interface XldcRecord {
  /** Free challenges used and tickets bought today. */
  free?: number;
  buy?: number;
  totalFightNum?: number;
  totalFightWinNum?: number;
  receivedIds?: number[];
  task?: { receivedIds?: number[] };
  /** The times of a new window. */
  infos?: Partial<Span>;
}

/** The player's record of all arena modes. */
export interface ArenaData {
  liLian?: ArenaSeason;
  jzjx?: JzjxRecord;
  xldc?: XldcRecord;
  meiShan?: {
    /** Until when the player may not challenge a seat. */
    ts?: number;
    /** The number of a seat that the player has lost, or 0. */
    isRobbed?: number;
    /** All seats that were taken from the player since the last notice was read. */
    lost?: number[];
  };
}

declare module '@/net/loginData' {
  interface LoginData {
    arena: ArenaData;
  }
}
