import { eventDispatcher, EXlsName, gd, getTxt, type Goods, gxls, isItemsEnough } from '@/game';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { timeTriggerMgr } from '@/shell/time/timeTriggerMgr';
import type { DispatchEntry, DispatchGroup } from '../taskData';
import { RenWuEvent } from '../taskEvents';
import type { DispatchRow } from '../taskRows';
import { EDispatchState, EGlobalTaskFinishMode } from '../taskTypes';
import type { TaskRecord } from './taskRecord';

export const DISPATCH_DOT = 'lyWJMain_lyMissionsMain';

export interface DispatchRecord extends TaskRecord<Omit<DispatchRow, 'txtDesc'>> {
  _id: string;
  /** The finish time; 0 until it is started. */
  ts: number;
  isTrigger: boolean;
  spend: Goods[];
  camps: number[];
  cards: string[];
  rewards: GoodsItem[];
}

function recordOf({ txtDesc, ...row }: DispatchRow, entry: DispatchEntry): DispatchRecord {
  const { _id, ts = 0, camps = [], cards = [], reward = [] } = entry;
  return {
    ...row,
    status: EReceiveStatus.UNFINISHED,
    title: getTxt(EXlsName.TXT_DESC, gxls.getter.xlxItem2Array(txtDesc)[0]),
    detail: typeof txtDesc === 'number' ? getTxt(EXlsName.TXT_DESC, txtDesc, 'desc') : '',
    rwd: [],
    cur: 0,
    total: 1,
    linkId: row.linkId ?? 0,
    mode: EGlobalTaskFinishMode.POINT,
    spend: row.taskSpend,
    _id,
    ts,
    isTrigger: !!ts,
    camps,
    cards,
    rewards: reward,
  };
}

/** The records of the dispatch missions, with a timer for each running one. */
export class Dispatches {
  state = EDispatchState.None;
  private readonly _dispatchTask = new Map<string, DispatchRecord>();

  /** Returns the missions in the server's order. */
  list(): DispatchRecord[] {
    return [...this._dispatchTask.values()];
  }

  /** Makes the records match the group. Records that stay are updated in place. */
  sync({ tasks = [] }: DispatchGroup = {}): void {
    const before = new Map(this._dispatchTask);
    this._dispatchTask.clear();
    for (const _id of before.keys()) timeTriggerMgr.delOneScmainSchedule(`dispatch-${_id}`);
    for (const entry of tasks) {
      const row = gxls.getter.getByIdAndName(EXlsName.DISPATCH_TASK, entry.id);
      if (!row) continue;
      const task = Object.assign(before.get(entry._id) ?? {}, recordOf(row, entry));
      this._dispatchTask.set(task._id, task);
      timeTriggerMgr.addOneScmainSchedule({ name: `dispatch-${task._id}`, ts: task.ts, cb: () => this.updateState() });
    }
    this.updateState();
  }

  byState(): Record<'taskDoing' | 'taskReward' | 'taskAvailable', DispatchRecord[]> {
    const tasks = this.list();
    return {
      taskDoing: tasks.filter(({ ts }) => ts > gd.sysTs).sort((a, b) => a.ts - b.ts),
      taskReward: tasks.filter(({ ts }) => ts && ts <= gd.sysTs),
      taskAvailable: tasks.filter(({ ts, spend }) => !ts && isItemsEnough(spend)),
    };
  }

  updateState(): void {
    const { taskDoing, taskReward, taskAvailable } = this.byState();
    const before = this.state;
    if (taskReward.length) this.state = EDispatchState.Reward;
    else if (taskAvailable.length) this.state = EDispatchState.Available;
    else this.state = taskDoing.length ? EDispatchState.Doing : EDispatchState.UnAvailable;
    redPointMgr.refresh(DISPATCH_DOT);
    if (this.state !== before) eventDispatcher.dispatchEvent(RenWuEvent.DISPATCH_STATE_CHANGE, taskDoing[0]);
  }
}
