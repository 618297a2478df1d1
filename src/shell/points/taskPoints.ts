import { ETaskType } from '@/social/tasks/taskTypes';
import { POINT_KEY } from './pointKeys';

/** The point group of each task type that doesn't use the player's own points. */
export const taskTypeToPointKeyMap: Partial<Record<ETaskType, POINT_KEY>> = {
  [ETaskType.SXSL]: POINT_KEY.SXSL,
  [ETaskType.XIN_YUAN]: POINT_KEY.XIN_YUAN,
  [ETaskType.XSHD_SHEN_YOU]: POINT_KEY.XSHD_SHEN_YOU,
  [ETaskType.XSHD_DISPATCH]: POINT_KEY.XSHD_DISPATCH,
  [ETaskType.XSHD_HUAN_JING]: POINT_KEY.XSHD_HUAN_JING,
  [ETaskType.XSHD_LXYS]: POINT_KEY.XSHD_LXYS,
};
