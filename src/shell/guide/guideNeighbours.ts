import { EMgr, gmgr } from '@/core/registry';

/** Where a formation is for. */
export const FORMATION = { DEFAULT: 1, XIN_MO: 3 } as const;
export const MAKE = { LIAN_DAN: 1, LIAN_QI: 2 } as const;
/** The high pool of the summoning terrace. */
export const SENIOR_POOL = 3;

export interface TowerSeason {
  maxFloor?: number;
  startTs?: number;
  endTs?: number;
}

/** What guides and hints ask of other systems, whose managers may still be missing. */
interface Asked {
  [EMgr.FORMATION]: {
    get(kind: number): { uniqueId?: string }[] | undefined;
    /** Its combat power. */
    ce(kind: number): number;
  };
  [EMgr.CARD]: {
    /** The card in the card details. */
    detailCard?: object;
    refreshRecruitRedPoint(pool: number): boolean;
    recruitRedPoint1(pool: number): boolean;
  };
  [EMgr.MAKE]: { getMakeData(type: number): { tuZhiIds?: number[]; curTuZhiId?: number; endTs?: number } | undefined };
  [EMgr.SHEN_QI]: { getTotalNum(): number; getOneSlotData(slot: number): object | undefined };
  [EMgr.FIGHT]: { fighting: boolean; fight(type: number): void };
  [EMgr.REN_WU]: {
    /** Of the main road, the present one first. */
    getMainTaskData(): { id: number; progress?: number }[] | undefined;
    getWorldTaskItem(id: number): { status: number } | undefined;
  };
  [EMgr.LI_LIAN]: {
    getXinMo(): { curFloor?: number } | undefined;
    getCampTower(): Record<string, TowerSeason | undefined> | undefined;
  };
  [EMgr.ZONG_MEN]: { id: number; checkDCRedHasNum(): boolean };
}

export const ask = <K extends keyof Asked>(key: K): Asked[K] | undefined =>
  gmgr.get(key) as unknown as Asked[K] | undefined;
