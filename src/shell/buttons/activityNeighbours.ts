import type { ETemplateActivity } from '@/core/constants/activities';
import { EMgr } from '@/core/registry';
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

declare module '../neighbours' {
  interface Neighbours {
    [EMgr.ACTIVITY]: {
      /** The list of activities has come. */
      hasInit: boolean;
      getLunHuiDianRotateInfo(): Span;
      getYunShiRotateInfo(): Span;
      getXiRangRotateInfo(): Span;
      refresh1S(): void;
    };
    [EMgr.TEMPLATEACTIVITY]: {
      /** Of the one that runs; 0 or less when none does. */
      getActivityIdByType(type: ETemplateActivity): number;
      getActivityInfoByActivityId(id: number): Partial<Span>;
      getActivityIdsByName(type: ETemplateActivity, name: string): { activityId: number; subId: number };
      refresh1S(): void;
    };
    [EMgr.REN_WU]: {
      getRWItems(type: number): TaskItem[];
      getRWItemsAllFinish(type: number): boolean;
      getWorldTaskList(type: number): { id: number; status: EReceiveStatus }[];
    };
  }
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
