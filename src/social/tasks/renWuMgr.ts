import {
  colorStr,
  EMgr,
  EResourceId,
  EStatusCode,
  EXlsName,
  gmgr,
  gnet,
  gui,
  gxls,
  IManager,
  type PendingRequest,
  receiveStatus,
  type Reply,
  showRewardsByLY,
  sprintf_g,
  type Success,
} from '@/game';
import { SMCardEvent } from '@/cards/cardEvents';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { assign } from '@/core/data/objects';
import { BagEvent } from '@/items/bag/bagData';
import { UserEvent } from '@/player/userEvents';
import { GuideEvent } from '@/shell/guide/guideTypes';
import { openGuide } from '@/shell/guide/runner/openGuide';
import { GuideXlsName } from '@/shell/guide/script/guideParser';
import { uiLink } from '@/shell/links/uiLink';
import { LayerUnlockEvent } from '@/shell/openings/openingEvents';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { canFill, idleCards } from '../dispatch/parties';
import { DISPATCH_DOT, Dispatches, type DispatchRecord } from './records/dispatches';
import { progressText } from './records/progressText';
import { type ListRecord, seriesRecords, TaskLists } from './records/taskLists';
import { type Change, createRecord, itemChange, pointChange, type TaskRecord } from './records/taskRecord';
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
import { RenWuEvent, RenWuProto } from './taskEvents';
import { dotsOfGroup } from './taskRedPoints';
import type { ChestRow } from './taskRows';
import { chestRowsOf, rewardOf, taskRowOf } from './taskRules';
import {
  EDispatchState,
  EGlobalTaskType,
  ETaskType,
  type GroupName,
  groupNameOf,
  TASK_TYPES,
  WORLD_GROUPS,
} from './taskTypes';

declare module '@/core/registry' {
  interface Managers {
    renWu: RenWuManager;
  }
}

const { FINISHED, RECEIVED, UNFINISHED } = EReceiveStatus;
const DISPATCH_LINK = 2045;

export type Chest = ChestRow & { status: EReceiveStatus };

/** Names one task or chest by `id`, or all claimable ones of a `type` and, if given, a `subType`. */
export interface TaskClaim {
  id?: number;
  type?: ETaskType;
  subType?: number;
}

/** Owns every task list of the player. It keeps the server's data, derives records from it and sends the claims. */
export class RenWuManager extends IManager {
  private _taskData: TaskData = {};
  private readonly lists = new TaskLists();
  private readonly world = new WorldTasks();
  private readonly dispatches = new Dispatches();
  /** The world task whose screen opens when this guide ends. */
  private _afterGuide: { guideId: number; globalTaskId: number } | undefined;
  private readonly introduced = new Set<number>();
  /** The guide that starts when the reward pop-up closes. */
  private _guideRearId = 0;

  constructor() {
    super(EMgr.REN_WU);
    this.on(PointEvent.CHANGE, () => this._refreshItemStatus(pointChange));
    this.on(BagEvent.BAG_CHANGE, ({ ids }) => this._refreshItemStatus(itemChange(ids)));
    this.on(UserEvent.USERINFO_CHANGE, this.onCurrencies);
    this.on(TimeTriggerEvent.H_24, () => redPointMgr.refreshIterChild('lyRWMain'));
    this.on([LayerUnlockEvent.OPEN, LayerUnlockEvent.CLOSE], ({ linkID }) => {
      if (linkID === DISPATCH_LINK) this.dispatches.updateState();
    });
    this.on([SMCardEvent.COMM_NEWCARD, SMCardEvent.COMM_DELCARD], () => redPointMgr.refresh(DISPATCH_DOT));
    this.on(GuideEvent.finish, this.onGuideFinished);
    this.on(LayerStackEvent.UI_CLOSE, ({ tag, name }) => {
      if (tag === 'GUI' && name === 'lyShowReward') this.startRearGuide();
    });

    this.onproto(RenWuProto.RECEIVE_REWARD, this.onTasksClaimed);
    this.onSuccess(RenWuProto.RECEIVE_ACTIVE, this.onChestsClaimed);
    this.onproto(RenWuProto.GLOBALTASK_REWARD, this.onWorldTaskClaimed);
    this.onproto(RenWuProto.TRIGGER_GLOBAL_TASK_EVENTS, this.onTriggered);
    this.onSuccess(RenWuProto.DATA, ({ data }) => {
      this.setData(data.task as TaskData | undefined);
      this.emit('world-logic-npc-refresh', { ids: [-1] });
    });
    this.onproto(RenWuProto.REFRESH_GLOBAL_TASK, ({ rc }) => {
      if (rc === EStatusCode.TASK_NO_REFRESH) gui.tidTip('LYZCXUANSHANGDETAIL_10');
      if (!rc) {
        gui.tidTip('LYSHANGHUISELECT_11');
        this.emit(RenWuEvent.REFRESH_GLOBAL_TASK);
      }
      this.emit(RenWuEvent.GLOBALTASK_REWARD);
    });
    this.onSuccess(RenWuProto.SPEEDUP_DISPATCH, () => this.emit(RenWuEvent.SPEEDUP_DISPATCH));
    this.onSuccess(RenWuProto.DISPATCH, ({ body: { _id } }) => {
      if (_id) this.emit(RenWuEvent.DISPATCH, { _id });
      this.dispatches.updateState();
    });
    this.onSuccess(RenWuProto.REFRESHDISPATCH, ({ data }) => {
      if (!data.dispatch) return;
      this.resetDispatchData(data.dispatch as DispatchGroup);
      gui.tidTip('LYSHANGHUISELECT_11');
      this.emit(RenWuEvent.REFRESHDISPATCH);
    });
    this.onSuccess(RenWuProto.RECEIVE_DISPATCH_REWARD, ({ data: { reward, _ids = [] } }) => {
      if (!reward?.length) return;
      this.deleteDispatchByUids(_ids);
      this.emit(RenWuEvent.RECEIVE_DISPATCH_REWARD, { reward, _ids });
    });
  }

  // --- Data from the server

  /** Runs at each login. The task data follows with the world reply. */
  open(isNew: boolean): void {
    if (!isNew) return;
    this._taskData = {};
    this._afterGuide = undefined;
    this._guideRearId = 0;
    this.introduced.clear();
    this.lists.itemArr.length = 0;
    this.world.clear();
    this.dispatches.sync();
  }

  /** Replaces all task data. The groups that activities supply through `updateReceiveIds` stay. */
  setData(data: TaskData = {}): void {
    const { sxsl, xinYuan, xshdDispatch, xshdHuanJing, xshdLxys, xshdShenYou } = this._taskData;
    this._taskData = { sxsl, xinYuan, xshdDispatch, xshdHuanJing, xshdLxys, xshdShenYou, ...data };
    this.updateAllTask([...TASK_TYPES.map(groupNameOf), 'main', 'branch', 'city', 'dispatch']);
  }

  /** Replaces the groups that the server has reset. */
  refresh(_route: string, data: TaskData): void {
    assign(this._taskData, data);
    this.updateAllTask(Object.keys(data) as GroupName[]);
  }

  /** Merges a push. A world group without tasks changes nothing. */
  notify(route: string, push: TaskData): void {
    const kept = this._taskData;
    const merged: TaskData = {};
    for (const name of TASK_TYPES.map(groupNameOf))
      if (push[name]) merged[name] = mergeListGroup(kept[name], push[name]);
    for (const [, name] of WORLD_GROUPS)
      if (push[name]?.tasks?.length) merged[name] = mergeWorldGroup(kept[name], push[name], 'id');
    if (push.dispatch?.tasks?.length) merged.dispatch = mergeWorldGroup(kept.dispatch, push.dispatch, '_id');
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
      if (names.includes(groupNameOf(type))) this.lists.build(type, this.getTaskData(type)?.receivedIds);
    for (const [type, name] of WORLD_GROUPS) if (names.includes(name)) this.world.sync(type, this._taskData[name]);
    if (names.includes('dispatch')) this.dispatches.sync(this._taskData.dispatch);
    this._emitUpdateTasks(names);
  }

  private _emitUpdateTasks(names: GroupName[]): void {
    if (!names.length) return;
    redPointMgr.refresh(names.flatMap((name) => dotsOfGroup[name] ?? []));
    this.emit(RenWuEvent.UPDATE_ALL, names);
  }

  private _refreshItemStatus(change: Change): void {
    const { types, finished } = this.lists.update(change);
    const worldTypes = this.world.update(change);
    const news = finished.findLast(({ type }) => type === ETaskType.DAILY || type === ETaskType.ACHIEVE);
    if (news) gmgr.get(EMgr.COMMON).noticeTask(news);
    const worldNames = WORLD_GROUPS.filter(([type]) => worldTypes.includes(type)).map(([, name]) => name);
    this._emitUpdateTasks([...types.map(groupNameOf), ...worldNames]);
  }

  private onCurrencies(keys: readonly string[]): void {
    const ids = keys.map((key) => gxls.getter.getIdByAttr(key));
    this._refreshItemStatus(itemChange(ids));
    if (ids.includes(EResourceId.YOU_LI)) this.dispatches.updateState();
  }

  // --- List tasks and their chests

  /** Claimable tasks come first, then unfinished ones, then claimed ones. */
  getRWItems(type: ETaskType): ListRecord[] {
    return this.lists.get(type);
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
    return this._taskData[groupNameOf(type)];
  }

  /** The kind's active value. */
  getHuoYueVal(type: ETaskType): number {
    return this.getTaskData(type)?.value ?? 0;
  }

  /** The ids of the kind's claimed chests. */
  getRankIds(type: ETaskType): number[] {
    return ((this._taskData[groupNameOf(type)] ??= {}).rankIds ??= []);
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
      cur: this._taskData.explore?.worldExplores?.find(({ id }) => id === worldId)?.explore ?? 0,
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

  getTaskProgress(task: Parameters<typeof progressText>[0], coloured = false): string {
    return progressText(task, coloured);
  }

  formatColor(text: string | number, color: string): string {
    return colorStr(text, color);
  }

  claimTasks(claim: TaskClaim): PendingRequest<typeof RenWuProto.RECEIVE_REWARD> {
    return gnet.request(RenWuProto.RECEIVE_REWARD, claim);
  }

  claimChests(claim: TaskClaim): PendingRequest<typeof RenWuProto.RECEIVE_ACTIVE> {
    return gnet.request(RenWuProto.RECEIVE_ACTIVE, claim);
  }

  private onTasksClaimed({ rc, data, body }: Reply<typeof RenWuProto.RECEIVE_REWARD>): void {
    const row = taskRowOf(body?.id);
    if (!rc) showRewardsByLY(data?.reward ?? (row && rewardOf(row)));
    else if (row) {
      const receivedIds = rc === EStatusCode.ALREADY_RECEIVED ? [row.id] : [];
      this.notify('', { [groupNameOf(body?.type ?? row.type)]: { receivedIds } });
    }
    this.emit(RenWuEvent.UPDATE_BAOXIANG, '');
  }

  private onChestsClaimed({ data, body: { id, type } }: Success<typeof RenWuProto.RECEIVE_ACTIVE>): void {
    const kind = type ?? gxls.getter.getByIdAndName(EXlsName.TASK_RANK, id)?.type ?? 0;
    if (kind in ETaskType) {
      if (id && !this.getRankIds(kind).includes(id)) this.getRankIds(kind).push(id);
      redPointMgr.refresh(dotsOfGroup[groupNameOf(kind)] ?? []);
    }
    showRewardsByLY(data.reward);
    this.emit(RenWuEvent.UPDATE_BAOXIANG, '');
  }

  // --- World and city tasks

  /** The open tasks of a kind by ascending id; 0 means all kinds. */
  getWorldTaskList(type: EGlobalTaskType | 0 = EGlobalTaskType.MAIN): WorldRecord[] {
    return this.world.list(type);
  }

  getWorldTaskItem(id: number): WorldRecord | undefined {
    return this.world.get(id);
  }

  /** The main line's entries as the server sent them, the current one first. */
  getMainTaskData(): WorldEntry[] {
    return this._taskData.main?.tasks ?? [];
  }

  getNpcWorldTask(npcId: number, pos?: { x: number; y: number } | null): WorldRecord | undefined {
    return this.world.ofNpc(npcId, pos);
  }

  getCityTaskList(): CityRecord[] {
    return this.world.cityList();
  }

  requestGlobalTaskReward(id: number, type: EGlobalTaskType): PendingRequest<typeof RenWuProto.GLOBALTASK_REWARD> {
    return gnet.request(RenWuProto.GLOBALTASK_REWARD, { id, type });
  }

  /** Asks the server to place a task's world events. */
  triggerTask(id: number): void {
    gnet.send(RenWuProto.TRIGGER_GLOBAL_TASK_EVENTS, { id });
  }

  refreshTasks(): void {
    gnet.send(RenWuProto.DATA, {});
  }

  /** Opens a world task's screen. The first time, an unfinished task's `guidePre` runs before it. */
  openMainTask(id: number): void {
    const task = this.world.get(id);
    if (!task) return;
    if (!task.guidePre || task.status !== UNFINISHED || this.introduced.has(id) || gui.checkLayer('lyGuide'))
      return this.showWorldTask(id);
    this.introduced.add(id);
    this._afterGuide = { guideId: task.guidePre, globalTaskId: id };
    openGuide(task.guidePre, GuideXlsName.global);
  }

  private showWorldTask(id: number): void {
    const taskType = gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, id)?.type;
    gui.openLayer('lyWJRenWu', { taskType, taskItem: this.world.get(id) });
  }

  private onGuideFinished({ startID }: { startID: number }): void {
    if (this._afterGuide?.guideId !== startID) return;
    this.showWorldTask(this._afterGuide.globalTaskId);
    this._afterGuide = undefined;
  }

  private startRearGuide(): void {
    if (this._guideRearId && !gui.checkLayer('lyGuide')) openGuide(this._guideRearId, GuideXlsName.global);
    this._guideRearId = 0;
  }

  private onWorldTaskClaimed({ rc, data, body }: Reply<typeof RenWuProto.GLOBALTASK_REWARD>): void {
    if (rc) this.refreshTasks();
    else if (body?.type === EGlobalTaskType.CITY) {
      showRewardsByLY(rewardOf(gxls.getter.getByIdAndName(EXlsName.CITY_REWARD, body.id) ?? {}));
    } else {
      const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, body?.id);
      const reward = data?.reward ?? rewardOf(row ?? {});
      this._guideRearId = row?.guideRear ?? 0;
      if (reward.length) showRewardsByLY(reward);
      else this.startRearGuide();
    }
    if (!rc || rc === EStatusCode.INVALID_PARAM) this.emit(RenWuEvent.GLOBALTASK_REWARD);
  }

  private onTriggered({ rc, body }: Reply<typeof RenWuProto.TRIGGER_GLOBAL_TASK_EVENTS>): void {
    if (rc === EStatusCode.TASK_EVENT_TRIGGERED) {
      const task = this.world.get(body?.id ?? 0);
      const worldMgr = gmgr.get(EMgr.WAN_JIE);
      if (task && worldMgr.eventByTaskID(task.id)) task.isTrigger = true;
      else worldMgr.refreshEvents();
    } else if (rc) this.refreshTasks();
    this.emit(RenWuEvent.TRIGGER_GLOBAL_TASK_EVENTS);
  }

  // --- Dispatch missions

  get dispatchState(): EDispatchState {
    return this.dispatches.state;
  }

  getDispatchTaskList(): DispatchRecord[] {
    return this.dispatches.list();
  }

  /** The number of free refreshes that have been used. */
  getDispatchFree(): number {
    return this._taskData.dispatch?.free ?? 0;
  }

  getDoingAndRewardAndAvailableDispatchTasks(): ReturnType<Dispatches['byState']> {
    return this.dispatches.byState();
  }

  resetDispatchData(group: DispatchGroup): void {
    this._taskData.dispatch = { ...this._taskData.dispatch, tasks: [], free: 0, ...group };
    this.dispatches.sync(this._taskData.dispatch);
  }

  deleteDispatchByUids(uids: readonly string[]): void {
    const group = this._taskData.dispatch;
    this.resetDispatchData({ ...group, tasks: group?.tasks?.filter(({ _id }) => !uids.includes(_id)) });
  }
}

export const renWuMgr = new RenWuManager();

/** Whether a mission is waiting that the player can pay for and has the cards for. */
function canDispatch(): boolean {
  if (renWuMgr.dispatchState !== EDispatchState.Available) return false;
  const idle = idleCards(renWuMgr.getDispatchTaskList());
  return renWuMgr.getDoingAndRewardAndAvailableDispatchTasks().taskAvailable.some((mission) => canFill(mission, idle));
}

const hasRewards = (type: ETaskType) => () => renWuMgr.getRWItemsNum(type) > 0 || renWuMgr.hasChestToClaim(type);

addRedPointRules({
  lyRWMain_riChang: hasRewards(ETaskType.DAILY),
  lyRWMain_zhouChang: hasRewards(ETaskType.WEEKLY),
  lyRWMain_chengJiu: hasRewards(ETaskType.ACHIEVE),
  lyFLMain_dailyCharge: hasRewards(ETaskType.DAILY_ACC_RECHARGE),
  lyFLMain_allCharge: hasRewards(ETaskType.ACC_RECHARGE_DAY),
  lyActivityBeginners: hasRewards(ETaskType.NEW_FU_LI),
  lyActivityUpStar: hasRewards(ETaskType.UP_STAR),
  lyBiographyReward: hasRewards(ETaskType.BIOGRAPHY),
  [DISPATCH_DOT]: () =>
    uiLink.checkLink(DISPATCH_LINK) && (renWuMgr.dispatchState === EDispatchState.Reward || canDispatch()),
  lyWJMain_lyWJRenWu: () => renWuMgr.getWorldTaskList(0).some(({ status }) => status === FINISHED),
});
