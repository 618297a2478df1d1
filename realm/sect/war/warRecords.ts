// What the realm keeps of the sect war.
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import type { EJmWarBuildingStatus, WarEffect, WarWarn } from '@/sect/war/warTypes';
import type { LivingGroup } from '../../server/life';

/** A building or tower. */
export interface Place {
  /** The sect that holds it, or 0. */
  jmId: number;
  status: EJmWarBuildingStatus;
  /** The share of the guardian that is left. */
  bossRate: number;
  effects: WarEffect[];
  /** The groups that hold it, in the order in which they fight. */
  guards: { uid: string; group: number }[];
}

/** A sect's part in the war. */
export interface Contender {
  /** The key of its base; empty once it is out. */
  base: string;
  ce: number;
  /** The round in which it fell. */
  outRound?: number;
  /** The sect that has beaten it out of its last base. */
  beatenBy?: number;
}

/** The war between the sects of a group of servers, from Sunday to Saturday. Its id is that of the first server. */
export interface War extends LivingGroup {
  /** The reset with which its week began. */
  weekTs: number;
  round: number;
  /** By key on the map. */
  places: Record<string, Place>;
  /** By sect. */
  sects: Record<number, Contender>;
  /** Whether the last night has come. */
  isOver: boolean;
}

/** What a sect knows, finds and uses in a war. It changes with every tile, so it is a record of its own. */
export interface WarLand {
  weekTs: number;
  /** The open tiles of each column, as the client's map takes them. */
  fog: number[];
  /** Boxes that the sect has opened. */
  opened: string[];
  /** The holders that a member has scouted, by building. */
  found: Record<string, number>;
  /** Buildings marked as targets. */
  signs: string[];
  /** The holders against whom a player has set a sign, by building. Stand-ins attack no other players. */
  foes?: Record<string, number>;
  /** The moves and weakenings of the week. */
  moves: number;
  baseJJCRNum: number;
  towerJJCRNum: number;
  /** What the sect's boxes held. */
  trove: GoodsItem[];
  warns: WarWarn[];
}

declare module '../../server/system' {
  interface SharedRecords {
    /** By the first server of the group. */
    [name: `sectWar-${number}`]: War;
    /** By sect. */
    [name: `warLand-${number}`]: WarLand;
  }
}
