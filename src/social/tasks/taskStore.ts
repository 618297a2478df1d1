import { EMgr, EXlsName, gmgr, gxls, IManager, receiveStatus, sprintf_g } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { assign } from '@/core/data/objects';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { Dispatches, type DispatchRecord } from './records/dispatches';
import { type ListRecord, seriesRecords, TaskLists } from './records/taskLists';
import { type Change, createRecord, type TaskRecord } from './records/taskRecord';
import { type CityRecord, type WorldRecord, WorldTasks } from './records/worldTasks';
import {
  type ActivityTasks,
  type DispatchGroup,
  type ListGroup,
  mergeListGroup,
  mergeWorldGroup,
  type TaskData,
  type WorldEntry,
} from './taskData';
import { RenWuEvent } from './taskEvents';
import { dotsOfGroup } from './taskRedPoints';
import type { ChestRow } from './taskRows';
import { chestRowsOf } from './taskRules';
import {
  type EDispatchState,
  EGlobalTaskType,
  ETaskType,
  type GroupName,
  groupNameOf,
  TASK_TYPES,
  WORLD_GROUPS,
} from './taskTypes';

const { FINISHED, RECEIVED, UNFINISHED } = EReceiveStatus;

export type Chest = ChestRow & { status: EReceiveStatus };

/** The server's data with the records that are derived from it. Another character begins with a fresh state. */
const fresh = () => ({
  data: {} as TaskData,
  lists: new TaskLists(),
  world: new WorldTasks(),
  dispatches: new Dispatches(),
});

/** Keeps the player's task lists and answers queries on them: the base of `RenWuManager`. */
export abstract class TaskStore extends IManager {
  protected state = fresh();

  protected reset(): void {
    // Its timers end with the missions.
    this.state.dispatches.sync();
    this.state = fresh();
  }

  // --- Data from the server

  /** Replaces all task data. The groups that activities supply through `updateReceiveIds` stay. */
  setData(data: TaskData = {}): void {
    const { sxsl, xinYuan, xshdDispatch, xshdHuanJing, xshdLxys, xshdShenYou } = this.state.data;
    this.state.data = { sxsl, xinYuan, xshdDispatch, xshdHuanJing, xshdLxys, xshdShenYou, ...data };
    this.updateAllTask([...TASK_TYPES.map(groupNameOf), 'main', 'branch', 'city', 'dispatch']);
  }

  /** Replaces the groups that the server has reset. */
  refresh(_route: string, data: TaskData): void {
    assign(this.state.data, data);
    this.updateAllTask(Object.keys(data) as GroupName[]);
  }

  /** Merges a push. A world group without tasks changes nothing. */
  notify(route: string, push: TaskData): void {
    const kept = this.state.data;
    const merged: TaskData = {};
    for (const name of TASK_TYPES.map(groupNameOf))
      if (push[name]) merged[name] = mergeListGroup(kept[name], push[name]);
    for (const [, name] of WORLD_GROUPS)
      if (push[name]?.tasks?.length) merged[name] = mergeWorldGroup(kept[name], push[name], 'id');
    // Only the whole board names the free refreshes.
    if (push.dispatch?.free !== undefined) merged.dispatch = push.dispatch;
    else if (push.dispatch?.tasks?.length) merged.dispatch = mergeWorldGroup(kept.dispatch, push.dispatch, '_id');
    this.refresh(route, merged);
  }

  /** Takes the tasks that come inside an activity's data: as a replacement at login, and like a push later. */
  updateReceiveIds(type: ETaskType, tasks: ActivityTasks, isLogin = false): void {
    const receivedIds = [tasks, tasks.daily, tasks.weekly, tasks.monthly].flatMap((cycle) => cycle?.receivedIds ?? []);
    const data = { [groupNameOf(type)]: { ...tasks, receivedIds } };
    if (isLogin) this.refresh('', data);
    else this.notify('', data);
  }

  /** Rebuilds the records of these groups from the data, and announces them. */
  private updateAllTask(names: GroupName[]): void {
    for (const type of TASK_TYPES)
      if (names.includes(groupNameOf(type))) this.state.lists.build(type, this.getTaskData(type)?.receivedIds);
    for (const [type, name] of WORLD_GROUPS)
      if (names.includes(name)) this.state.world.sync(type, this.state.data[name]);
    if (names.includes('dispatch')) this.state.dispatches.sync(this.state.data.dispatch);
    this._emitUpdateTasks(names);
  }

  private _emitUpdateTasks(names: GroupName[]): void {
    if (!names.length) return;
    redPointMgr.refresh(names.flatMap((name) => dotsOfGroup[name] ?? []));
    this.emit(RenWuEvent.UPDATE_ALL, names);
  }

  protected _refreshItemStatus(change: Change): void {
    const { types, finished } = this.state.lists.update(change);
    const worldTypes = this.state.world.update(change);
    const news = finished.findLast(({ type }) => type === ETaskType.DAILY || type === ETaskType.ACHIEVE);
    if (news) gmgr.get(EMgr.COMMON).noticeTask(news);
    const worldNames = WORLD_GROUPS.filter(([type]) => worldTypes.includes(type)).map(([, name]) => name);
    this._emitUpdateTasks([...types.map(groupNameOf), ...worldNames]);
  }

  // --- List tasks and their chests

  /** Claimable tasks come first, then unfinished ones, then claimed ones. */
  getRWItems(type: ETaskType): ListRecord[] {
    return this.state.lists.get(type);
  }

  /** The number of claimable tasks. */
  getRWItemsNum(type: ETaskType): number {
    return this.getRWItems(type).filter(({ status }) => status === FINISHED).length;
  }

  getRWItemsAllFinish(type: ETaskType): boolean {
    return this.getRWItems(type).every(({ status }) => status === RECEIVED);
  }

  /** The claimed steps and the current step of one series or, with -1, of all. `all` adds the later steps. */
  getAchiveItems(type: ETaskType, series = -1, all = false): ListRecord[] {
    return seriesRecords(type, this.getTaskData(type)?.receivedIds ?? [], series, all);
  }

  getTaskData(type: ETaskType): ListGroup | undefined {
    return this.state.data[groupNameOf(type)];
  }

  /** The kind's active value. */
  getHuoYueVal(type: ETaskType): number {
    return this.getTaskData(type)?.value ?? 0;
  }

  /** The ids of the kind's claimed chests. */
  getRankIds(type: ETaskType): number[] {
    return this.getTaskData(type)?.rankIds ?? [];
  }

  /** When the kind is next reset. */
  getTimeVal(type: ETaskType): number {
    return this.getTaskData(type)?.refreshTs ?? 0;
  }

  /** The kind's chests with their status. Exploration chests need their world. */
  getChests(type: ETaskType, worldId?: number): Chest[] {
    const value = worldId ? this.getExploreByWorldId(worldId).cur : this.getHuoYueVal(type);
    const claimed = this.getRankIds(type);
    return chestRowsOf(type, worldId).map((row) => ({
      ...row,
      status: receiveStatus(value, row.activity, claimed.includes(row.id)),
    }));
  }

  hasChestToClaim(type: ETaskType, worldId?: number): boolean {
    return this.getChests(type, worldId).some(({ status }) => status === FINISHED);
  }

  refreshAllChargeRedPoint(): boolean {
    return this.hasChestToClaim(ETaskType.ACC_RECHARGE_DAY);
  }

  getExploreRedPoint(worldId: number): boolean {
    return this.hasChestToClaim(ETaskType.EXPLORE, worldId);
  }

  /** A world's exploration value, and the value of its last chest. */
  getExploreByWorldId(worldId: number): { cur: number; max: number } {
    return {
      cur: this.state.data.explore?.worldExplores?.find(({ id }) => id === worldId)?.explore ?? 0,
      max: Math.max(0, ...chestRowsOf(ETaskType.EXPLORE, worldId).map(({ activity }) => activity)),
    };
  }

  /** Whether the current rotation of the limited exchange, or with 1 the previous one, has a claimable task. */
  hasActivityRWItemsFinish(which = 0): boolean {
    const activities = gmgr.get(EMgr.ACTIVITY);
    const rotation = which === 1 ? activities?.getXSDHPreRotateInfo() : activities?.getXSDHCurRotateInfo();
    const type = Number(gxls.getter.getByIdAndName(EXlsName.XSHD, rotation?.id)?.task);
    return this.getRWItemsNum(type) > 0;
  }

  /** Presents a chest for days of recharge as a task. */
  chargeTaskRenWuItem(chest: ChestRow): Omit<TaskRecord<ChestRow>, 'mode'> & { mode: 0 } {
    const detail = sprintf_g('PFDAILYCHARGE_0', chest.activity);
    return { ...createRecord(chest, [0, chest.activity], false), detail, status: UNFINISHED, mode: 0 };
  }

  // --- World and city tasks

  /** The open tasks of a kind by ascending id; 0 means all kinds. */
  getWorldTaskList(type: EGlobalTaskType | 0 = EGlobalTaskType.MAIN): WorldRecord[] {
    return this.state.world.list(type);
  }

  getWorldTaskItem(id: number): WorldRecord | undefined {
    return this.state.world.get(id);
  }

  /** The main line's entries as the server sent them, the current one first. */
  getMainTaskData(): WorldEntry[] {
    return this.state.data.main?.tasks ?? [];
  }

  getNpcWorldTask(npcId: number, pos?: { x: number; y: number } | null): WorldRecord | undefined {
    return this.state.world.ofNpc(npcId, pos);
  }

  getCityTaskList(): CityRecord[] {
    return this.state.world.cityList();
  }

  // --- Dispatch missions

  get dispatchState(): EDispatchState {
    return this.state.dispatches.state;
  }

  getDispatchTaskList(): DispatchRecord[] {
    return this.state.dispatches.list();
  }

  /** The number of free refreshes that have been used. */
  getDispatchFree(): number {
    return this.state.data.dispatch?.free ?? 0;
  }

  getDoingAndRewardAndAvailableDispatchTasks(): ReturnType<Dispatches['byState']> {
    return this.state.dispatches.byState();
  }

  resetDispatchData(group: DispatchGroup): void {
    this.state.data.dispatch = { ...this.state.data.dispatch, tasks: [], free: 0, ...group };
    this.state.dispatches.sync(this.state.data.dispatch);
  }

  deleteDispatchByUids(uids: readonly string[]): void {
    const group = this.state.data.dispatch;
    this.resetDispatchData({ ...group, tasks: group?.tasks?.filter(({ _id }) => !uids.includes(_id)) });
  }
}
