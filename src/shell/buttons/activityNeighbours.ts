import type { EReceiveStatus } from '@/core/constants/gameCodes';
import type { Goods } from '@/config/tables';
import type { ActivityRecord } from './activityNews';

/** When something takes its turn; zeros when it has none. */
export interface Span {
  startTs: number;
  endTs: number;
}

/** A task as the main screen shows it. */
export interface TaskItem {
  id: number;
  status: EReceiveStatus;
  rwd: Goods[];
  para?: number;
}

export interface WorldBoss extends ActivityRecord {
  info?: { robNum: number; fightNum: number; fightCdTs: number };
}

/** Parts of the activity manager that are no managers themselves. Each puts itself here when it is created. */
export const operators: {
  activityNormal?: {
    /** Rewards for time online, by the ids of ONLINE_REWARD. */
    onlineReward: { receivedIds: number[] };
    getQMSYData(): { endTs: number; payedIds: number[] };
    getTurnTableData(): { endTs: number };
    getConditionGiftNextTs(): { nextTs: number };
    /** Whether a current offer still has something to buy. */
    checkHasConditionGift(): boolean;
    getMianFeiCostNum(): number;
    requestXFCBCurrentInfo(): void;
  };
  activityXKRQ?: { curActivity?: WorldBoss };
  activityJZFY?: { checkShowAcitivity(): ActivityRecord | undefined; count: number };
} = {};
