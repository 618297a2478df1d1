/*
 * Feeds server replies, pushes and local changes into the task store that the manager extends, and
 * turns the answers to claims into reward pop-ups and events. The constructor binds the handlers,
 * so a method that sends a request returns at once and the work goes on in the handler of that
 * route. Changes to points, items and currencies share one refresh path, while the guides keep a
 * small state of their own that a new login clears. The red-dot rules at the end query the single
 * instance whenever they run.
 */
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
  type PendingRequest,
  type Reply,
  showRewardsByLY,
  type Success,
} from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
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
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { DISPATCH_DOT } from './records/dispatches';
import { progressText } from './records/progressText';
import { itemChange, pointChange } from './records/taskRecord';
import type { TaskData } from './taskData';
import { RenWuEvent, RenWuProto } from './taskEvents';
import { dotsOfGroup, hasDispatchNews, hasRewards } from './taskRedPoints';
import { rewardOf, taskRowOf } from './taskRules';
import { TaskStore } from './taskStore';
import { EGlobalTaskType, ETaskType, groupNameOf } from './taskTypes';

declare module '@/core/registry' {
  interface Managers {
    renWu: RenWuManager;
  }
}

const DISPATCH_LINK = 2045;

/** Names one task or chest by `id`, or all claimable ones of a `type` and, if given, a `subType`. */
export interface TaskClaim {
  id?: number;
  type?: ETaskType;
  subType?: number;
}

/** The guides that introduce and follow world tasks. */
const noGuides = () => ({
  /** The tasks whose introduction has run. */
  introduced: new Set<number>(),
  /** The running introduction, and the task whose screen opens when it ends. */
  introduction: undefined as { guideId: number; globalTaskId: number } | undefined,
  /** The guide that starts when the reward pop-up closes. */
  rearId: 0,
});

/** Follows what moves the player's tasks, sends the claims and shows their rewards. */
export class RenWuManager extends TaskStore {
  private guides = noGuides();

  constructor() {
    super(EMgr.REN_WU);
    this.onLoginData(this.open);
    // A 'task' push is merged, so claimed ids only accumulate; 'refreshTask' replaces whole
    // groups, which is how a reset can empty them.
    this.onPush('task', this.notify);
    this.onPush('refreshTask', this.refresh);
    this.on(PointEvent.CHANGE, () => this._refreshItemStatus(pointChange));
    this.on(BagEvent.BAG_CHANGE, ({ ids }) => this._refreshItemStatus(itemChange(ids)));
    this.on(UserEvent.USERINFO_CHANGE, this.onCurrencies);
    this.on([LayerUnlockEvent.OPEN, LayerUnlockEvent.CLOSE], ({ linkID }) => {
      if (linkID === DISPATCH_LINK) this.state.dispatches.updateState();
    });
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
      // Goes out whatever `rc` is, so listeners hear of a refused refresh too.
      this.emit(RenWuEvent.GLOBALTASK_REWARD);
    });
    this.onSuccess(RenWuProto.SPEEDUP_DISPATCH, () => this.emit(RenWuEvent.SPEEDUP_DISPATCH));
    this.onSuccess(RenWuProto.DISPATCH, ({ body: { _id } }) => {
      if (_id) this.emit(RenWuEvent.DISPATCH, { _id });
      this.state.dispatches.updateState();
    });
    this.onSuccess(RenWuProto.REFRESHDISPATCH, () => {
      gui.tidTip('LYSHANGHUISELECT_11');
      this.emit(RenWuEvent.REFRESHDISPATCH);
    });
    this.onSuccess(RenWuProto.RECEIVE_DISPATCH_REWARD, ({ data: { reward, _ids = [] } }) => {
      if (!reward?.length) return;
      // They never come back, so even a late reply can't be wrong.
      this.deleteDispatchByUids(_ids);
      showRewardsByLY(reward);
      this.emit(RenWuEvent.RECEIVE_DISPATCH_REWARD, { reward, _ids });
    });
  }

  /** Runs at each login. The task data follows with the world reply. */
  open(isNew: boolean): void {
    // If `isNew` is false, records and guide state carry on. Otherwise both start empty, and the
    // introductions of tasks can run again.
    if (!isNew) return;
    this.reset();
    this.guides = noGuides();
  }

  /**
   * Currencies arrive as attribute names. Turned into item ids, they take the same path as bag
   * changes, so the records need only one kind of change for both.
   */
  private onCurrencies(keys: readonly string[]): void {
    const ids = keys.map((key) => gxls.getter.getIdByAttr(key));
    this._refreshItemStatus(itemChange(ids));
    if (ids.includes(EResourceId.YOU_LI)) this.state.dispatches.updateState();
  }

  // --- Claims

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
    // A claim of one task can fall back on the reward in the task's row when the reply brings
    // none; a claim by `type` alone has no `id` and thus no row.
    if (!rc) showRewardsByLY(data?.reward ?? (row && rewardOf(row)));
    else if (row) {
      // ALREADY_RECEIVED means that the local record is behind, so the id is added to the claimed
      // ones. With another failure code the list is empty: merging it claims nothing, yet `notify`
      // still rebuilds the group's records and refreshes its red dots.
      const receivedIds = rc === EStatusCode.ALREADY_RECEIVED ? [row.id] : [];
      this.notify('', { [groupNameOf(body?.type ?? row.type)]: { receivedIds } });
    }
    this.emit(RenWuEvent.UPDATE_BAOXIANG, '');
  }

  private onChestsClaimed({ data, body: { id, type } }: Success<typeof RenWuProto.RECEIVE_ACTIVE>): void {
    const kind = type ?? gxls.getter.getByIdAndName(EXlsName.TASK_RANK, id)?.type ?? 0;
    // The number is looked up among the enum's keys, so a kind outside it refreshes no dots, and
    // the reward is still shown.
    if (kind in ETaskType) redPointMgr.refresh(dotsOfGroup[groupNameOf(kind)] ?? []);
    showRewardsByLY(data.reward);
    this.emit(RenWuEvent.UPDATE_BAOXIANG, '');
  }

  // --- World and city tasks

  requestGlobalTaskReward(id: number, type: EGlobalTaskType): PendingRequest<typeof RenWuProto.GLOBALTASK_REWARD> {
    return gnet.request(RenWuProto.GLOBALTASK_REWARD, { id, type });
  }

  /** Asks the server to place a task's world events. */
  triggerTask(id: number): void {
    gnet.send(RenWuProto.TRIGGER_GLOBAL_TASK_EVENTS, { id });
  }

  refreshTasks(): void {
    // The handler of this route replaces the task data. Failed world claims and triggers come here
    // to bring the store back in line with the server.
    gnet.query(RenWuProto.DATA, {});
  }

  /** Opens a world task's screen. The first time, an unfinished task's `guidePre` runs before it. */
  openMainTask(id: number): void {
    const task = this.state.world.get(id);
    if (!task) return;
    // When only the open guide layer stands in the way of the introduction, the task isn't marked
    // as introduced, so a later call can still run it.
    if (
      !task.guidePre ||
      task.status !== EReceiveStatus.UNFINISHED ||
      this.guides.introduced.has(id) ||
      gui.checkLayer('lyGuide')
    )
      return this.showWorldTask(id);
    this.guides.introduced.add(id);
    // Set before the guide opens, because `onGuideFinished` recognises the end by this `guideId`
    // and would otherwise leave the task's screen closed.
    this.guides.introduction = { guideId: task.guidePre, globalTaskId: id };
    openGuide(task.guidePre, GuideXlsName.global);
  }

  private showWorldTask(id: number): void {
    const taskType = gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, id)?.type;
    // The record is fetched now, not when the guide began, since a push may have rebuilt it
    // meanwhile. It is undefined if the task is no longer open.
    gui.openLayer('lyWJRenWu', { taskType, taskItem: this.state.world.get(id) });
  }

  private onGuideFinished({ startID }: { startID: number }): void {
    if (this.guides.introduction?.guideId !== startID) return;
    this.showWorldTask(this.guides.introduction.globalTaskId);
    this.guides.introduction = undefined;
  }

  private startRearGuide(): void {
    if (this.guides.rearId && !gui.checkLayer('lyGuide')) openGuide(this.guides.rearId, GuideXlsName.global);
    // Cleared even if another guide was open, so the rear guide is dropped rather than postponed,
    // and a later pop-up can't start it.
    this.guides.rearId = 0;
  }

  private onWorldTaskClaimed({ rc, data, body }: Reply<typeof RenWuProto.GLOBALTASK_REWARD>): void {
    if (rc) this.refreshTasks();
    else if (body?.type === EGlobalTaskType.CITY) {
      showRewardsByLY(rewardOf(gxls.getter.getByIdAndName(EXlsName.CITY_REWARD, body.id) ?? {}));
    } else {
      const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, body?.id);
      const reward = data?.reward ?? rewardOf(row ?? {});
      // Must be set before the pop-up is shown, because closing it starts the guide. With an empty
      // reward there is nothing to close, so the guide starts directly.
      this.guides.rearId = row?.guideRear ?? 0;
      if (reward.length) showRewardsByLY(reward);
      else this.startRearGuide();
    }
    if (!rc || rc === EStatusCode.INVALID_PARAM) this.emit(RenWuEvent.GLOBALTASK_REWARD);
  }

  private onTriggered({ rc, body }: Reply<typeof RenWuProto.TRIGGER_GLOBAL_TASK_EVENTS>): void {
    if (rc === EStatusCode.TASK_EVENT_TRIGGERED) {
      const task = this.state.world.get(body?.id ?? 0);
      const worldMgr = gmgr.get(EMgr.WAN_JIE);
      // If the world manager already holds the task's event, marking the record is enough;
      // otherwise it is told to refresh its events, also when the task itself is not in the store.
      if (task && worldMgr.eventByTaskID(task.id)) task.isTrigger = true;
      else worldMgr.refreshEvents();
    } else if (rc) this.refreshTasks();
    this.emit(RenWuEvent.TRIGGER_GLOBAL_TASK_EVENTS);
  }
}

export const renWuMgr = new RenWuManager();

/**
 * The inner function defers the count until the rule runs; evaluated here, it would freeze the
 * state at load time.
 */
const rewardDot = (type: ETaskType) => () => hasRewards(renWuMgr, type);

// The names must match those in `dotsOfGroup`, through which the store asks for a re-check: new
// data for `daily`, for example, refreshes `lyRWMain_riChang`.
addRedPointRules({
  lyRWMain_riChang: rewardDot(ETaskType.DAILY),
  lyRWMain_zhouChang: rewardDot(ETaskType.WEEKLY),
  lyRWMain_chengJiu: rewardDot(ETaskType.ACHIEVE),
  lyFLMain_dailyCharge: rewardDot(ETaskType.DAILY_ACC_RECHARGE),
  lyFLMain_allCharge: rewardDot(ETaskType.ACC_RECHARGE_DAY),
  lyActivityBeginners: rewardDot(ETaskType.NEW_FU_LI),
  lyActivityUpStar: rewardDot(ETaskType.UP_STAR),
  lyBiographyReward: rewardDot(ETaskType.BIOGRAPHY),
  [DISPATCH_DOT]: () => uiLink.checkLink(DISPATCH_LINK) && hasDispatchNews(renWuMgr),
  lyWJMain_lyWJRenWu: () => renWuMgr.getWorldTaskList(0).some(({ status }) => status === EReceiveStatus.FINISHED),
});
