import type { EReceiveStatus } from '@/core/constants/gameCodes';
import type { Goods } from '@/config/tables';
import type { EActivityStatus, EActivityType } from '@/activities/activityTypes';

/** What the main screen reads of an `ActivityItem`. */
interface ActivityRecord extends Span {
  type: EActivityType;
  status: EActivityStatus;
}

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
  info?: { robNum?: number; fightNum?: number; fightCdTs?: number };
}

/** Parts of the activity manager that are no managers themselves. Each puts itself here when it is created. */
export const operators: {
  activityXKRQ?: { curActivity?: WorldBoss };
  activityJZFY?: { checkShowAcitivity(): ActivityRecord | undefined; count: number };
} = {};
