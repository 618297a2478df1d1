import type { BuildingData } from './buildings/buildingTypes';
import type { ShenYouRecord } from './godTravel/godTravelTypes';

declare module '@/net/loginData' {
  interface Changes {
    world: WorldPush;
  }
}

/** The `type` of a WORLD_NPC row. */
export enum EWorldNpcType {
  CITY = 1,
  /** A resource building or a spirit spring. */
  BUILDING_RES = 2,
  NPC = 3,
  EVENT = 4,
  BOSS = 5,
  TRANSPORT = 6,
  MAINLINE = 7,
  DONG_TIAN = 8,
  WU_TA = 9,
}

const { EVENT, NPC, BOSS, MAINLINE, DONG_TIAN, WU_TA } = EWorldNpcType;

/** NPCs that come and go with events, tasks and bosses. They count as unlocked. */
export const DYNAMIC_NPC_TYPE: readonly EWorldNpcType[] = [EVENT, NPC, BOSS];
/** Buildings that have events inside. */
export const BUILDING_NPC_TYPE: readonly EWorldNpcType[] = [MAINLINE, DONG_TIAN, WU_TA];
/** NPCs that are drawn in a card frame. */
export const CARD_NPC_TYPE: readonly EWorldNpcType[] = [NPC, BOSS];
/** Buildings whose buttons can carry the red effect. */
export const RED_EFFECT_NPC_TYPE: readonly EWorldNpcType[] = [DONG_TIAN, WU_TA];

export enum EWorldNpcUnlockType {
  NONE = 0,
  POINT = 1,
  EVENT = 2,
}

/** The `type` of an EVENT_BASE row. */
export enum EWorldEventBaseType {
  RANDOM = 1,
  /** Turning cards. */
  FAN_PAI = 2,
  HUNT = 3,
  INTERACT = 4,
  TRANSMISSION = 5,
  EXPLORE = 6,
}

/** The kinds of requirement that an event's button can have. */
export enum EEventCondition {
  RESOURCE = 1,
  POINT = 2,
  FIGHT = 3,
  /** The card duel. */
  TIDEMARK_PAI = 4,
}

/** The buttons of the NPC panel. */
export enum WNPCBtnType {
  CHAT = 0,
  HAND_BOOK = 1,
  FISH = 2,
  ANSWER = 3,
  TREASURE = 4,
  SHOP = 5,
}

/** The kind of a building's button, a BUILD_JUMP row. */
export enum EWorldNpcBtnType {
  NORMAL = 1,
  LINK = 2,
  BUILDING = 3,
  FU_LING = 4,
  TRANSMISSION = 5,
}

export enum EWorldNpcBtnUnlockType {
  /** The player unlocks the button by handing in items. */
  SUBMIT = 1,
  POINT = 2,
}

/** The kind of an event inside a building. */
export enum EWorldBuildingEventType {
  NORMAL = 1,
  DEBUFF = 2,
  HP = 3,
  BUFF_LIMIT = 4,
  DROP_DEBUFF = 5,
  FIGHT = 6,
  CAMP_LIMIT = 7,
  CAREER_LIMIT = 8,
  PROGRESS = 9,
  TEMP_ITEM = 10,
  SUBMIT_ITEM = 11,
  RETURN = 12,
  BUFF = 13,
  BOX = 14,
  BOSS = 15,
  KEY = 16,
  DOOR = 17,
  FAN_PAI = 18,
  QUESTION = 19,
  FISH = 20,
}

/** The building events that are chance encounters. */
export const WORLD_BUILDING_QI_YU_TYPES: readonly EWorldBuildingEventType[] = [
  EWorldBuildingEventType.QUESTION,
  EWorldBuildingEventType.FISH,
  EWorldBuildingEventType.FAN_PAI,
];

/** The skeleton animation of a building's event map, by the map's number. */
export const buildingEventMapSpineName: Readonly<Record<number, string>> = {
  1: 'yunzouzhuxian', 2: 'leizouzhuxian', 3: 'zhongzouzhuxian', 4: 'JZMJ', 5: 'JZMJ', 6: 'JZMJ', 7: 'JZMJ', 8: 'JZMJ', 9: 'JZMJ',
}; // prettier-ignore

export enum EBuildingBagItemType {
  TEMP = 1,
  REAL = 2,
}

export enum ECompassEventStatus {
  UNFINISHED = 1,
  FAILED = 2,
  SUCCEED = 3,
}

/** How a quick collection is paid. */
export enum EShenYouSpendType {
  FREE = 1,
  BUY = 2,
  EXTRA = 3,
}

/** The states of the quiz screen: start, answering, showing the result, going back, ended. */
export enum DaTiStatus {
  KAISHI = 1,
  DATI = 2,
  ZHANSHI = 3,
  FANHUI = 4,
  JIESU = 5,
}

/** The states of the fishing screen: start, rod lifted, lift finished, time up. */
export enum DiaoYuStatus {
  KAISHI = 1,
  QIGAN = 2,
  QIGANJIESU = 3,
  SHIJIANJIESU = 4,
}

/** A cell of the map. */
export interface Cell {
  x: number;
  y: number;
}

/** A cell of a world. */
export interface WorldPlace extends Cell {
  worldId: number;
}

/** The player's state of one WORLD_NPC row. */
export interface NpcRecord {
  id: number;
  /** The exploration progress, from 0 to 100. */
  explore: number;
  isUnlock: boolean;
  isPass: boolean;
  /** The BUILD_JUMP rows that the player has unlocked here. */
  unlockBtns: number[];
  /** Whether the building's unlock reward has been claimed. */
  isReceived: boolean;
}

/** One event on the map. */
export interface WorldEventRecord {
  _id: string;
  /** The EVENT_BASE row. */
  id: number;
  /** The MAP_POS row. An event without one stands nowhere. */
  pos?: number;
  /** It can be acted on between these two server times. */
  ts?: number;
  endTs?: number;
  /** `cur` is the current step of a card-turning event. */
  data?: { taskId?: number; cur?: number };
}

/** An event on the map, or only the row of an NPC's unlock event. */
export type EventToDo = Pick<WorldEventRecord, 'id'> & Partial<WorldEventRecord>;

/** A resource building whose production counts from `calcTs`. */
export interface ResPool {
  id: number;
  calcTs: number;
}

/** A found entry of the event handbook. */
export interface CollectRecord {
  id: number;
  isReward?: boolean;
}

/** A boss on the map: a JZFY_BASE row at a MAP_POS row. */
export interface BossRecord {
  bossId: number;
  pos?: number;
}

/** The display data of a thing on the map. */
export interface NpcTaskInfo {
  id: number;
  /** Flags of `WThingTaskType`. */
  type: number;
  quality: number;
  /** The item and number of a building's unlock reward, or nothing. */
  reward: number[];
  /** The exploration progress. */
  pro: number;
}

/** The `world` member of the world data. Systems that keep their data in it add their member by declaration merging. */
export interface WorldState {
  events: WorldEventRecord[];
  worldIdMax: number;
  curId: number;
  curPos: [x: number, y: number];
  resPools: ResPool[];
  /** The bits of the open areas. Entry 0 belongs to sub-map 1. */
  area: number[];
  npc: NpcRecord[];
  collects: CollectRecord[];
  /** See `speedUpTimes` of the manager. */
  speedUpTimes: number;
  shenYou: ShenYouRecord;
  building: Partial<BuildingData>;
}

/** The reply to "getWorld". Systems add their members here too. */
export interface WorldData {
  world?: Partial<WorldState>;
  /** The world's age in milliseconds. */
  age?: number;
  weatherId?: number;
}

/** The "world" member of a push. `events`, `npc` and `collects` hold the changed records only. */
export interface WorldPush extends Partial<WorldState> {
  delEvents?: string[];
  exitBuildingIds?: number[];
}
