import type { Goods } from '@/config/tables';
import type { FlipRecord } from '../fanPai/fanPaiTypes';

export enum ENewMiniGameType {
  DIAOYU = 1,
  FANPAI = 2,
  DATI = 3,
}

/** `count` is the number of plays used today. */
export interface DailyFishing {
  count?: number;
  /** The server time at which the cast ends, and the TXT_WORLD_FISH rows of its log. */
  endTs?: number;
  riZhiIds?: number[];
}

export interface DailyFlip extends FlipRecord {
  count?: number;
}

export interface DailyQuiz {
  count?: number;
  /** WORLD_QUESTION rows; empty while no quiz is running. */
  questions?: number[];
  /** The number of the present question, from 1. */
  cur?: number;
}

export interface SskjRecord {
  fish?: DailyFishing;
  fanPai?: DailyFlip;
  question?: DailyQuiz;
}

export interface DailyGameRecords {
  [ENewMiniGameType.DIAOYU]: DailyFishing;
  [ENewMiniGameType.FANPAI]: DailyFlip;
  [ENewMiniGameType.DATI]: DailyQuiz;
}

declare module '@/activities/external/externalData' {
  interface ExternalData {
    sskj?: SskjRecord;
  }
}

declare module '@/config/tables' {
  interface Tables {
    /** The daily games in the order of the hub. */
    portableSpace: { id: number; type: ENewMiniGameType; linkId: number; reward: [itemIds: number[]] };
  }
  interface GlobalParams {
    /** Plays a day. */
    gameFishTime: number;
    gameTurnCardTime: number;
    gameAnswerTime: number;
    /** The prizes that the card flip shows. */
    gameTurnCardReward: Goods[];
    /** The least catch; better ones are multiples of it. */
    gameFishReward: Goods[];
    /** The CARD_BASE id of the quiz master, and the number of questions. */
    gameAnswerNpc: number;
    gameAnswerNum: number;
  }
}
