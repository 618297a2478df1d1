import type { CarriedCard } from '@/battle/flow/battleModes';
import { ECampTowerType } from '@/battle/sim/kinds/fightTypes';
import type { Goods } from '@/config/tables';
import type { MerchantGood } from '../dyzs/dyzsTypes';
import type { QiuXianRecord } from '../qiuXian/qiuXianTypes';

declare module '@/net/loginData' {
  interface LoginData {
    fuBen: FuBenData;
  }
}

/** The keys of `campTower`, by camp type. */
export const campTowerDataKeys = ['', '', '', 'wind', 'fire', 'water', 'soil', 'normal'] as const;
export const NORMALCAMP = ECampTowerType.NORMAL;
/** The towers of the four spirits. */
export const SLMJCAMPTYPES = [ECampTowerType.WIND, ECampTowerType.FIRE, ECampTowerType.WATER, ECampTowerType.SOIL];

/** The kind of a cell on a floor of the flood. */
export enum EDYZSType {
  TRANFOR = 1,
  BOSS = 2,
  EVENT = 3,
}

export enum EScriptEventType {
  FMT = 1,
}

/** The events of the abyss map. */
export enum ESymyEventType {
  PRIMARY_MONSTER = 1,
  MEDIUM_MONSTER = 2,
  SENIOR_MONSTER = 3,
  PLAYER = 4,
  REWARD = 5,
  LI_BAO = 6,
  SILVER_BOX = 7,
  GOLD_BOX = 8,
}

export enum EArenaParamType {
  LI_LIAN_INCREASE = 1,
  LI_LIAN_REDUCE = 2,
  XLDC_INCREASE = 3,
  XLDC_REDUCE = 4,
}

export interface ResourceRecord {
  /** Free and bought runs used today. */
  free: number;
  buy: number;
  /** The level to fight next. Lower levels can be swept. */
  max: number;
}

export interface TowerRecord {
  /** The floor to fight next; one past the last floor when all are cleared. */
  maxFloor?: number;
  /** The current or next opening. A tower without one is always open. */
  startTs?: number;
  endTs?: number;
  /** Sweeps used and bought today. */
  saoDangNum?: number;
  buy?: number;
}

/** A run over several floors, in which the cards keep their hit points. */
export interface RunRecord {
  /** The floor to fight next. */
  curFloor: number;
  /** The floor on which the run began. */
  initFloor: number;
  /** The first floor that has never been cleared. */
  maxFloor: number;
  cardHpMpList: CarriedCard[];
  /** Skill ids, of which the player picks one before the next battle. */
  optionalBuffs: number[];
}

export interface XinMoRecord extends RunRecord {
  /** The skill picked for this round, or 0. */
  buff: number;
}

export interface BuZhouShanRecord extends RunRecord {
  /** Floors whose first reward has been claimed. A push lists only new ones. */
  receivedIds: number[];
  /** The skills picked in this round. */
  buffs: number[];
  /** The most bouts of this round that an attempt has cleared. */
  passNum: number;
  /** How many floors further down the player's enemies come from; see `mountainTeamOf`. */
  lead?: number;
}

export interface DyzsEvent {
  _id: string;
  /** The DYZS_EVENT row. */
  id: number;
  pos: [row: number, index: number];
  /** JSON: the question ids of a quiz, or the goods of a merchant. */
  param?: string;
}

export interface DyzsShopItem extends MerchantGood {
  _id: string;
}

export interface DyzsRecord {
  /** The run's cards and role, as JSON. */
  cards?: string;
  role?: string;
  events?: DyzsEvent[];
  shopItems?: DyzsShopItem[];
  skillIds?: number[];
  /** The end of the current cycle. */
  refreshTs?: number;
  /** Events that the server has removed. */
  delEvents?: string[];
  killNum?: number;
  /** The TASK_RANK rows that have been claimed. */
  rankIds?: number[];
  curFloor?: number;
  /** The remaining hit points of monsters 0 to 4. */
  monsterHps?: number[];
  /** The reward for leaving this floor. */
  reward?: Goods[];
  /** Keys held. */
  key?: number;
  /** The floor to which a sweep leads. */
  sweepFloor?: number;
  /** Item uses in this cycle, by `EDyzsUse`. */
  useTimes?: number[];
  poisonBought?: number;
}

export interface XsrqRecord {
  /** Challenges used and bought today. */
  use?: number;
  buy?: number;
  maxHarm?: number;
  lastHarm?: number;
}

/** The player's trial record. Modes add their fields by declaration merging. */
export interface FuBenData {
  /** The key is "fuBen" followed by the dungeon's type. */
  resource?: Record<string, ResourceRecord | undefined>;
  campTower?: Record<string, TowerRecord | undefined>;
  xinMo?: Partial<XinMoRecord>;
  buZhouShan?: Partial<BuZhouShanRecord>;
  dyzs?: DyzsRecord;
  xsrq?: XsrqRecord;
  qiuXian?: QiuXianRecord;
}
