import type { EActivityStatus, EActivityType } from '@/activities/activityTypes';
import type { Span } from '@/core/time/timeSpans';

interface Occurrence extends Span {
  type: EActivityType;
  status: EActivityStatus;
}

export interface WorldBoss extends Occurrence {
  info?: { robNum?: number; fightNum?: number; fightCdTs?: number };
}

/**
 * The state of the two boss events that the main screen reads. Each operator registers itself here when it is created.
 */
export const operators: {
  activityXKRQ?: { curActivity?: WorldBoss };
  activityJZFY?: { checkShowAcitivity(): Occurrence | undefined; count: number };
} = {};
