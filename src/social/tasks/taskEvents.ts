import type { EventsOf } from '@/core/events/gameEvents';
import type { RewardItem } from '@/net/proto/messages';
import type { DispatchRecord } from './records/dispatches';
import type { GroupName } from './taskTypes';

export const RenWuProto = {
  /** One task by `id`, or every claimable task of a `type` and, if given, a `subType`. */
  RECEIVE_REWARD: 'world.taskHandler.receiveReward',
  /** The same for chests. */
  RECEIVE_ACTIVE: 'world.taskHandler.receiveActive',
  GLOBALTASK_REWARD: 'world.taskHandler.receiveGlobalTaskReward',
  DATA: 'world.taskHandler.getTask',
  TRIGGER_GLOBAL_TASK_EVENTS: 'world.taskHandler.triggerGlobalTaskEvents',
  TRIGGER_GLOBADISPATCHL_TASK_EVENTS: 'world.taskHandler.triggerGlobalTaskEvents',
  REFRESH_GLOBAL_TASK: 'world.taskHandler.refreshGlobalTask',
  SPEEDUP_DISPATCH: 'world.taskHandler.speedUpDispatch',
  RECEIVE_DISPATCH_REWARD: 'world.taskHandler.receiveDispatchReward',
  DISPATCH: 'world.taskHandler.dispatch',
  REFRESHDISPATCH: 'world.taskHandler.refreshDispatch',
} as const;

export const RenWuEvent = {
  UPDATE_ALL: 'renwu-update-all',
  /** A claim of tasks or chests has been answered. */
  UPDATE_BAOXIANG: 'renwu-update-baoxiang',
  GLOBALTASK_REWARD: 'world-taskHandler-receiveGlobalTaskReward',
  TRIGGER_GLOBAL_TASK_EVENTS: 'world-taskHandler-triggerGlobalTaskEvents',
  DATA: 'world-taskHandler-getTask',
  NEW_GLOBAL_TASK: 'renwu-new-global-task',
  REFRESH_GLOBAL_TASK: 'refresh-global-task',
  GLOBACITYLTASK_REWARD: 'city-world-taskHandler-receiveGlobalTaskReward',
  REFRESHDISPATCH: 'world-taskHandler-refreshDispatch',
  DISPATCH: 'world-taskHandler-dispatch',
  RECEIVE_DISPATCH_REWARD: 'world-taskHandler-receiveDispatchReward',
  SPEEDUP_DISPATCH: 'world-taskHandler-speedUpDispatch',
  /** The world manager raises it when an exploration event has finished. */
  EXPORT_FINISH: 'world-taskHandler-exportFinish',
  DISPATCH_STATE_CHANGE: 'world-dispatch-state-change',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof RenWuEvent> {
    [RenWuEvent.UPDATE_ALL]: GroupName[];
    [RenWuEvent.UPDATE_BAOXIANG]: '';
    [RenWuEvent.NEW_GLOBAL_TASK]: { taskIds: number[] };
    [RenWuEvent.DISPATCH]: { _id: string };
    [RenWuEvent.RECEIVE_DISPATCH_REWARD]: { reward: RewardItem[]; _ids: string[] };
    /** The event's MAP_POS row. */
    [RenWuEvent.EXPORT_FINISH]: number;
    /** The running dispatch that finishes first. */
    [RenWuEvent.DISPATCH_STATE_CHANGE]: DispatchRecord | undefined;
  }
}
