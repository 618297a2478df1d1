import type { Goods } from '@/config/tables';
import type { Success } from '@/core/events/reply';
import type { Node } from '@/engine/node';
import { WanJieEvent } from '../worldEvents';
import type { WanJieProto } from '../worldProto';

/** The player's god travel. The three counters are today's quick rewards of each kind. */
export interface ShenYouRecord {
  /** The level, a row of SHEN_YOU_REWARD. */
  id?: number;
  /** The server time of the last claim; absent until god travel opens. */
  receivedTs?: number;
  free?: number;
  buy?: number;
  extra?: number;
}

export enum EShenYouState {
  None,
  Adding,
  MaxTime,
}

/** The kinds of actors in the shooter. */
export enum AITreeType {
  None,
  Monster,
  Player,
  Bullet,
  Reward,
  TipNum,
}

export const FIRST_TRAVEL_LEVEL = 1001;
export const TravelLink = { QUICK: 2041, CLAIM: 2042, MAIN: 2044 } as const;

export interface ShenYouRewardRow {
  id: number;
  /** The yield of each `regularRewardTime`. */
  regularReward: Goods[];
  /** Everything that the level yields. Each entry starts with an item id. */
  rewardPreview: [item: number][];
  /** Server only: the yield of each `itemRewardTime`. */
  itemReward: Goods[];
  /** Server only: claiming this main task raises god travel to the level. */
  task?: number;
}

/** The monsters of the shooter. */
export interface MowMonsterRow {
  id: number;
  globalMonster: [id: number, weight: number][];
  /** The items that fallen monsters appear to drop. */
  reward: [id: number, weight: number][];
  /** Seconds between two batches. */
  time: number;
  /** Monsters in a batch. */
  num: number;
  /** No batch comes while this many are on the field. */
  numMax: number;
}

export const ShenYouEvent = {
  GETSHENYOUINFO: WanJieEvent.GET_SHENYOU_INFO,
  RECEIVEREWARD: WanJieEvent.RECEIVE_REWARD,
  SPEEDUP: WanJieEvent.SPEEDUP_REWARD,
  ActionDeath: 'shenYouEvent-actionDeath',
  ActionTipNum: 'shenYouEvent-actionTipNum',
  STATE_CHANGE: 'shenYouEvent-state-change',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [ShenYouEvent.GETSHENYOUINFO]: Success<typeof WanJieProto.GET_SHENYOU_INFO>;
    [ShenYouEvent.ActionDeath]: { type: AITreeType; id: string | number };
    [ShenYouEvent.ActionTipNum]: { node: Node; harmNum: number };
    [ShenYouEvent.STATE_CHANGE]: EShenYouState;
  }
}

declare module '@/config/tables' {
  interface Tables {
    shenYouReward: ShenYouRewardRow;
    mowMonster: MowMonsterRow;
  }
  interface GlobalParams {
    ordinaryAttack: number;
    skillAttack: number;
    skillBulletNum: number;
    ordinaryColdTime: number;
    skillColdTime: number;
    joystickSpeed: number;
  }
}

declare module '@/social/tasks/taskRows' {
  interface WorldTaskRow {
    /** The MOW_MONSTER row that the shooter uses while this is the main task. */
    mowMonster?: number;
  }
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `id` is the level before the rise. */
    lyBuildingEventShenYou: { id?: number };
  }
}
