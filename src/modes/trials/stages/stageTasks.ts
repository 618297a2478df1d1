import { EReceiveStatus } from '@/core/constants/gameCodes';
import type { ListRecord } from '@/social/tasks/records/taskLists';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { ETaskType } from '@/social/tasks/taskTypes';

/** A series of tasks whose goals are floors. */
export interface StageGroup {
  type: ETaskType;
  subType: number;
}

export const MAIN_TOWER: StageGroup = { type: ETaskType.CAMP_TOWER, subType: 1 };
export const HEART_DEMONS: StageGroup = { type: ETaskType.XIN_MO, subType: 1 };

/** The main tower's first stages have a dialog of their own. */
export const FIRST_STAGES = 3;

/** All stages of a group, lowest first. */
export const stagesOf = ({ type, subType }: StageGroup): ListRecord[] =>
  renWuMgr.getAchiveItems(type, subType, true).sort((a, b) => a.para - b.para);

export const nextStageOf = (group: StageGroup): ListRecord | undefined =>
  stagesOf(group).find(({ status }) => status !== EReceiveStatus.RECEIVED);
