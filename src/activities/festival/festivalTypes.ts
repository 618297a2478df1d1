// What the festival's part of the template activity record holds, and its tables.
import type { Goods } from '@/config/tables';
import type { FlipRecord } from '@/modes/miniGames/fanPai/fanPaiTypes';
import type { TemplatePass } from '../template/templateTypes';

/** The two points of the daily tasks, which the mini-game's record counts instead of GLOBAL_POINT. */
export enum MiniGameDailyTaskPoint {
  FIGHT_NUM = 9002,
  SCORE = 9003,
}

/** Column `type` of GREAT_FESTI_TASK. Other kinds belong to the ever tree. */
export enum EFestivalTask {
  LEVEL = 1,
  DAILY = 3,
  ACHIEVEMENT = 4,
  TREE_TASK = 5,
  TREE_FREE = 6,
  TREE_PAID = 7,
}

export interface FestivalTaskRow {
  id: number;
  type: number;
  point: number;
  /** What the point has to reach. */
  para: number;
  link?: number;
  /** A TXT_DESC row whose `desc` has a place for `para`. */
  txtDesc?: number;
  itemReward?: number;
  /** What claiming it adds to the ever tree's growth. */
  value?: number;
}

/** The card flips of a level. */
export interface FestivalFlipGame {
  /** Games played. */
  fightNum?: number;
  data?: FlipRecord;
}

/** The walk along the board of a level, which is named by its task. */
export interface FestivalMiniGameLevel {
  /** Whether a run is in progress. */
  isGaming?: boolean;
  /** The best score of all runs, and whether the reward for reaching the level's score has been claimed. */
  maxScore?: number;
  isReceived?: boolean;
  /** The cell on which the player stands, counted from 0. */
  cur?: number;
  /** The values of the last appraisal; 0 for a used one. */
  steps?: number[];
  gamingScore?: number;
  /** The cells whose rewards have been taken. */
  passIdxArr?: number[];
  fanPaiNormalGame?: FestivalFlipGame;
}

/** The record's `miniGame`. A push carries only what has changed. */
export interface FestivalMiniGame {
  /** The day's tasks count until then. */
  refreshTs?: number;
  /** The day's tasks that have been claimed. */
  receivedIds?: number[];
  dailyFightNum?: number;
  dailyScore?: number;
  /** Runs that are left today, and those bought. */
  fightNum?: number;
  buyNum?: number;
  /** The levels by task id. */
  levels?: Record<number, FestivalMiniGameLevel>;
}

export type FestivalMiniGameInfo = Omit<FestivalMiniGame, 'levels'>;

declare module '../template/templateTypes' {
  interface TemplateActivityInfo {
    /** The passes of the festival and the ever tree. */
    pointTokens?: (TemplatePass & { tokenId: number })[];
    alerts?: FestivalAlert[];
    miniGame?: FestivalMiniGame;
  }
}

/** What the player has answered. */
export interface FestivalAlert {
  alertId: number;
  isAlert?: boolean;
  /** The player's blessing. */
  content?: string;
}

/** What a letter's gift is: a look that the player keeps, or an item. */
export enum EPrize {
  BUBBLE = 1,
  HEAD_FRAME = 2,
  ITEM = 3,
}

/** Something that asks for the player's answer once: the letter or the wall of blessings. */
export interface FestivalAlertRow {
  id: number;
  /** 1 if the answer is a blessing for the wall. */
  isBlessing?: number;
  /** The letter's gifts. The item is what the player gets, and its name is shown; the picture's scale is in percent. */
  encourageSpecial?: [kind: EPrize, id: number, item: number, num: number, scale: number][];
  /** What the answer earns. */
  encourageNormal?: Goods[];
  /** TXT_DESC rows. */
  txtOne?: number;
  txtTwo?: number;
}

/** The sub-activities by name, as the template's row binds them. */
export const FestivalSub = {
  LETTER: 'lyFestivalActivityPopWindow',
  BLESSING: 'lyFestivalActivityBlessing',
  PASS: 'lyFestivalActivityBattlePass',
  PRAY_TOWER: 'lyFestivalActivityPrayTower',
  PRAY_TASKS: 'prayTower',
  PRAY_GIFTS: 'lyFestivalActivityPrayGift',
  GIFTS: 'lyFestivalActivityHYSH',
  ACHIEVEMENTS: 'pfActivityFestivalAchieveTask',
  DAILY_TASKS: 'pfActivityFestivalDailyTask',
  EXCHANGE_GIFTS: 'lyFestivalActivityQXCHGift',
  EXCHANGE_SHOP: 'lyFestivalActivityQXCHShangHui',
} as const;

export const FestivalLink = {
  HUB: 8801,
  LETTER: 3140,
  BLESSING: 3141,
  PASS: 3142,
  PRAY_TOWER: 3143,
  EVER_TREE: 3156,
  TASKS: 8803,
  GIFTS: 8804,
  /** The levels of the lantern road, a tab of the tasks. */
  ROAD: 8806,
  EXCHANGE: 8805,
  EXCHANGE_SHOP: 8807,
} as const;

/** The track of a pass on which a tier is claimed. */
export enum EPassTrack {
  FREE = 1,
  /** Takes the free reward along if that is still due. */
  PAID = 2,
}

declare module '@/config/tables' {
  interface Tables {
    greatFestiTask: FestivalTaskRow;
    greatFestiGift: { id: number; pay: number; multiple: number; txtDesc: number };
    greatFestiAlert: FestivalAlertRow;
  }
}
declare module '../tables/parameterAccessor' {
  interface GreatFestiParams {
    /** [the most blessings that are kept, the most characters of one] */
    barrageNum: [kept: number, characters: number][];
    /** [seconds that a blessing takes across the screen, seconds between two] */
    barrageMove: [crossing: number, pause: number][];
    /** What drives off the spirit, and what each of them earns. */
    integralConsume: Goods[];
    integralGet: Goods[];
    /** The TXT_DESC row that describes a step of the ever tree's paid pass. */
    yuFuTxt: number;
  }
}
