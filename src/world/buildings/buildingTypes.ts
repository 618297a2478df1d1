import type { CarriedCard } from '@/battle/flow/battleModes';
import type { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import type { Goods } from '@/config/tables';
import type { EBuildingBagItemType, EWorldBuildingEventType } from '../worldTypes';

declare module '@/config/tables' {
  interface Tables {
    buildingEvent: BuildingEventRow;
    compassGames: FlipRoundRow;
    txtWorldFish: FishLineRow;
  }
  interface GlobalParams {
    /** A team below this share of the main team's power gets a warning, in ten-thousandths. */
    zhenRongCha: number;
    /** The seconds of a cast, and of one line of its log. */
    fishTime: number;
    txtFishTime: number;
  }
}

export interface BuildingEventRow {
  id: number;
  /** The scene that it belongs to. A choice into another one plays a scene change. */
  layer: number;
  needType: EWorldBuildingEventType;
  /** By kind: an effect, a monster team, a change of health in ten-thousandths, items, or a camp or career with a count. */
  needPara?: number | Goods[];
  /** The events that can be chosen from it; four at most. */
  next?: number[];
  /** The exploration percent that passing it gains. */
  explore?: number;
  /** A GLOBAL_REWARD id. */
  reward?: number;
  txtBuildEvent: number;
  shenYouReward?: number;
  /** The guides that run when its choices appear, and when it is reached. */
  guidePre?: number;
  guideRear?: number;
  specialTask?: 1;
  effect?: string;
}

/** A round of the card flip. */
export interface FlipRoundRow {
  id: number;
  /** The nine cards with the boxes that they win; 0 is a ghost. */
  cardGame: [cardId: number, boxes: number][];
  /** The boxes that are kept, beside the first ones, when this round is lost. */
  guarantees: number;
}

/** A line of the fishing log. */
export interface FishLineRow {
  id: number;
  desc: string;
  /** The text shown when the rod is lifted at this line; "%s" is the catch. */
  result: string;
  /** The catch, as a multiple of the event's reward. */
  catch: number;
}

export interface GraphEvent {
  id: number;
  nextIds: number[];
}

/** The state of a quiz, of fishing or of a card flip. */
export interface EncounterData {
  questions?: number[];
  /** When the cast ends, and its TXT_WORLD_FISH lines. */
  endTs?: number;
  riZhiIds?: number[];
  /** The boxes at the start and those won since, the number of rounds, and the current one from 1. */
  initNum?: number;
  addNum?: number;
  total?: number;
  cur?: number;
}

export interface RunCard extends CarriedCard {
  maxHp?: number;
}

export interface RunItem {
  id: number;
  num: number;
  type: EBuildingBagItemType;
}

/** A run in progress. The player has at most one of each kind of building. */
export interface BuildingRun {
  id: number;
  type: EWorldBuildingType;
  /** The button through which it was entered. */
  btnId: number;
  /** The event that the player stands on. Its effect has been applied. */
  curEventId: number;
  /** The graph; the first entry is the start. */
  events: GraphEvent[];
  qiYuEvents: { id: number; data: EncounterData }[];
  /** A card without an entry is at full health. */
  cardHpMpList: RunCard[];
  buffIds: number[];
  debuffIds: number[];
  bag: RunItem[];
  reviveNum: number;
}

export interface BuildingProgress {
  id: number;
  passIds: number[];
}

export interface WuTaProgress extends BuildingProgress {
  /** `max` is the altar stage that is fought next, counted from 1. */
  fuLing?: { max?: number };
}

export interface DongTianProgress extends BuildingProgress {
  /** The entries used today. */
  free: number;
  bestRewards: { id: number; num: number }[];
}

export interface BuildingData {
  wuTa: WuTaProgress[];
  dongTian: DongTianProgress[];
  mainline: BuildingProgress[];
  curBuildings: BuildingRun[];
}

/** An event with its texts, as the screens show it. */
export interface EventView extends Omit<BuildingEventRow, 'reward'> {
  reward: Goods[];
  subIds: number[];
  descStr: string;
  buttonStr: string;
  tipStr: string;
  readStr: string;
}

export enum EBuildingOverType {
  exit = 0,
  success = 1,
  fail = 2,
}

/** Element 0 of the parameters of a card-flip request. A flip names the card's index as element 1. */
export enum EFlipAction {
  FLIP = 'flip',
  SETTLE = 'settle',
}
