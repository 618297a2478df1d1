/*
 * Keeps the client's copy of the activity schedule and tells the rest of the game when it changes.
 * Data comes in by the reply to `GET_ACTIVITY`, by pushes and by the daily refresh; each path
 * stores the list first, because details are attached to items that must already exist. Rotation
 * times stay here, while the records of normal activities are passed on to `activityNormal`.
 * Between messages, `refresh1S` moves items on by the server clock, and items in preview have
 * their details requested.
 */
import { EMgr, gd, gnet, IManager, type PendingRequest, showRewardsByLY } from '@/game';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { EMap } from '@/core/data/eMap';
import { mixins } from '@/core/data/objects';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { ActivityEvent } from './activityEvents';
import { ActivityItem, XKRQ_REWARD_DOTS } from './activityItem';
import { activityOperators } from './activityOperator';
import { ActivityProto } from './activityProto';
import {
  type ActivityChange,
  type ActivityData,
  type ActivityInfos,
  type ActivityRecord,
  activityTypeOf,
  EActivityStatus,
  EActivityType,
  type ExchangeRotation,
  type FanLi,
  normalTypesOf,
  type RotateInfo,
  type Rotation,
} from './activityTypes';
import './draws/drawRedPoints';
import './exchange/exchangeRedPoints';
import './tables/turnLinks';
import { type ActivityNormal, activityNormal } from './normal/activityNormal';
import './newServer/banners';
import './normal/normalButtons';
import { normalPopUps } from './normal/normalPopUps';
import './normal/normalRedPoints';

declare module '@/core/registry' {
  interface Managers {
    activity: ActivityManager;
  }
}

/**
 * Defaults for the getters below, which spread the stored rotation over them. Callers get a fresh
 * object, so changing it leaves these constants as they are.
 */
const NO_TURN: Rotation = { id: 0, startTs: 0, endTs: 0 };
const NO_EXCHANGE: ExchangeRotation = { id: 0, endTs: 0, shopEndTs: 0, taskEndTs: 0 };

const changeOf = ({ id, type, status }: ActivityItem): ActivityChange => ({ id, type, status });

/** The client's copy of the server's activity schedule. */
export class ActivityManager extends IManager {
  fanLi: FanLi | undefined;

  private readonly _list = new EMap<ActivityItem>();
  /**
   * Until the first list has been applied, details are stored but their changes are not announced;
   * `BEREADY` stands in for them.
   */
  private _hasInit = false;
  private _rotateInfo: RotateInfo = {};

  constructor() {
    super(EMgr.ACTIVITY);
    this.onLoginData((isNew, { external }) => {
      this.open(isNew);
      this.fanLi = external?.fanLi;
    });
    this.onPush('activity', this.notify);
    this.onPush('refreshActivity', this.setData);
    // The order matters: details without a matching item are dropped, so the list goes in before
    // `setWhole`. The flag is set after both, so the first reply emits `BEREADY` and no
    // `CHANGE_INFO`.
    this.onSuccess(ActivityProto.GET_ACTIVITY, (reply) => {
      this.updateList(reply.data.list);
      this.setWhole(reply.data);
      if (!this._hasInit) {
        this._hasInit = true;
        this.emit(ActivityEvent.BEREADY);
      }
      this.emit(ActivityEvent.GET_ACTIVITY, reply);
    });
    // `updateInfoList` has already emitted `CHANGE_INFO`; this second event tells listeners that
    // the change answers a request.
    this.onSuccess(ActivityProto.GET_ACTIVITY_INFO, ({ data }) => {
      const changes = this.updateInfoList(data.infos);
      if (changes.length) this.emit(ActivityEvent.GET_ACTIVITY_INFO, changes);
    });
    this.onSuccess(ActivityProto.FANLI_REWARD, (reply) => {
      if (reply.data.reward?.length) showRewardsByLY(reply.data.reward);
      this.emit(ActivityEvent.FANLI_REWARD, reply);
    });
  }

  // --- Server data

  open(reset: boolean): void {
    // Clearing comes before the query, so the reply fills an empty state and `BEREADY` is emitted
    // again. Without a reset the items stay and the reply updates them in place.
    if (reset) {
      this._list.clear();
      this._hasInit = false;
      this._rotateInfo = {};
      for (const operator of [activityNormal, normalPopUps, ...activityOperators]) operator.clear();
    }
    gnet.query(ActivityProto.GET_ACTIVITY, {});
    gd.user.set(LOCALSTORAGE_KEYS.ACTIVITY_JZFY, -1);
    gd.user.set(LOCALSTORAGE_KEYS.ACTIVITY_XKRQ, -1);
  }

  /** Applies the daily refresh. */
  setData(_route: string, data: ActivityData | null | undefined): void {
    if (!data) return;
    // Unlike the reply to `GET_ACTIVITY`, a pushed list is evaluated and announced at once instead
    // of waiting for the next timed check.
    this.takePushedList(data.list);
    this.setWhole(data);
  }

  /** Applies a push of changed parts. */
  notify(route: string, { list, infos, rotateInfo, normalActivity, guildBattle, fanLi }: ActivityData): void {
    // A push without `fanLi` keeps the known rebate.
    this.fanLi = fanLi ?? this.fanLi;
    this.takePushedList(list);
    this.updateInfoList(infos);
    if (rotateInfo) this.setRotateInfo(rotateInfo, false);
    if (normalActivity) activityNormal.notify(route, normalActivity);
    // `guildBattle` arrives beside the normal activities here, so it is wrapped to take the same
    // path as their records.
    if (guildBattle) activityNormal.notify(route, { guildBattle });
  }

  private setWhole({ infos, rotateInfo, normalActivity }: ActivityData): void {
    this.updateInfoList(infos);
    if (rotateInfo) this.setRotateInfo(rotateInfo, true);
    if (normalActivity) activityNormal.setData(normalActivity);
  }

  /**
   * Returns the items in the order of the list. A known item keeps its object and its details and
   * only gets new times, and items absent from the list are not removed.
   */
  updateList(list: readonly ActivityRecord[] = []): ActivityItem[] {
    return list.map((record) => {
      const item = this.get(record.id);
      item?.setData(record);
      return item ?? this._list.add(String(record.id), new ActivityItem(record));
    });
  }

  private takePushedList(list: readonly ActivityRecord[] = []): void {
    // Has to be worked out before `updateList`, which adds the missing items and would leave this
    // set empty. A new item that is already active reports no change from `refresh()`, so without
    // the set it would go unannounced.
    const added = new Set(list.map(({ id }) => id).filter((id) => !this.get(id)));
    // A new item is evaluated when it is created, so its state counts as changed.
    this.announce(this.updateList(list).filter((item) => item.refresh() || added.has(item.id)));
  }

  updateInfoList(infos: ActivityInfos = {}): ActivityChange[] {
    const changes: ActivityChange[] = [];
    for (const [key, info] of Object.entries(infos)) {
      for (const detail of info?.list ?? []) {
        // Details of an unknown activity are skipped, and no change is reported for them.
        const item = this.get(detail.activityId);
        item?.setInfo(detail);
        if (item) changes.push(changeOf(item));
      }
      const type = activityTypeOf(key);
      if (type === EActivityType.XKRQ) redPointMgr.refresh(XKRQ_REWARD_DOTS);
      const operator = activityOperators.find((each) => each.type === type);
      // Data of a whole type has no item, so its change carries the id -1. It is reported only if
      // the operator had a use for the data.
      if (info?.data && operator?.setData(info.data)) changes.push({ id: -1, type: operator.type });
    }
    if (!this._hasInit) return [];
    if (changes.length) this.emit(ActivityEvent.CHANGE_INFO, changes);
    return changes;
  }

  setRotateInfo(info: RotateInfo, replace: boolean): void {
    if (replace) {
      this._rotateInfo = info;
      activityNormal.refreshTime(info);
    } else mixins(info, this._rotateInfo);
    // Only keys that name a member count: "xinYuan" gives `XIN_YUAN`, while "yunShi" gives
    // nothing. If no key matches, the times are stored without an event.
    const types = normalTypesOf(info);
    if (types.length) this.emit(ActivityEvent.CHANGE_ROTATEINFO, types);
  }

  /** Called by the main scene once a second. */
  refresh1S(): void {
    // Due items are collected first, because `refresh` moves `refreshTs` to a later time or parks
    // the item, after which it no longer counts as due.
    const due = this._list.filter(({ isDue }) => isDue);
    for (const item of due) item.refresh();
    this.announce(due);
  }

  private announce(items: readonly ActivityItem[]): void {
    if (items.length) this.emit(ActivityEvent.CHANGE, items.map(changeOf));
    // Items in preview need their details before they start. An empty selection sends no request.
    const ids = items.filter(({ status }) => status === EActivityStatus.PREVIEW).map(({ id }) => id);
    if (ids.length) gnet.query(ActivityProto.GET_ACTIVITY_INFO, { ids });
  }

  // --- Queries

  /** Whether the list of activities has arrived. */
  get hasInit(): boolean {
    return this._hasInit;
  }

  get(id: number | string): ActivityItem | undefined {
    return this._list.get(String(id));
  }

  /** The occurrences of a type, earliest first. */
  getByType(type: EActivityType, status?: EActivityStatus): ActivityItem[] {
    // The statuses start at 1, so a falsy `status` can only mean that no filter was given.
    return this._list
      .filter((item) => item.type === type && (!status || item.status === status))
      .sort((a, b) => a.startTs - b.startTs);
  }

  getNormal(): ActivityNormal {
    return activityNormal;
  }

  hasFanli(): boolean {
    return !!this.fanLi?.reward?.length && !this.fanLi.isReceived;
  }

  getFanLiReward(): PendingRequest<typeof ActivityProto.FANLI_REWARD> {
    return gnet.request(ActivityProto.FANLI_REWARD, {});
  }

  // --- Rotations; every missing field reads as 0

  getKFCBRotateInfo() {
    return { id: 0, endTs: 0, starEndTs: 0, ...this._rotateInfo.kfcb };
  }
  getWishCardRotateInfo(): Rotation {
    return { ...NO_TURN, ...this._rotateInfo.xinYuan };
  }
  getXiRangRotateInfo(): Rotation {
    return { ...NO_TURN, ...this._rotateInfo.drawXiRang };
  }
  getLunHuiDianRotateInfo(): Rotation {
    return { ...NO_TURN, ...this._rotateInfo.lunHuiDian };
  }
  getYunShiRotateInfo(): Rotation {
    return { ...NO_TURN, ...this._rotateInfo.yunShi };
  }
  getSXSLRotateInfo() {
    return { startTs: 0, endTs: 0, dailyEndTs: 0, weeklyEndTs: 0, monthlyEndTs: 0, ...this._rotateInfo.sxsl };
  }
  getXSDHCurRotateInfo(): ExchangeRotation {
    return { ...NO_EXCHANGE, ...this._rotateInfo.xshd?.cur };
  }
  getXSDHPreRotateInfo(): ExchangeRotation {
    return { ...NO_EXCHANGE, ...this._rotateInfo.xshd?.pre };
  }
  /** The theme of the exchange while it runs, which gives perks to one system; 0 between two. */
  get exchangeId(): number {
    const { id, endTs } = this.getXSDHCurRotateInfo();
    // The end is exclusive: with an `endTs` of 500, the id is returned at 499 and 0 at 500.
    return endTs > gd.sysTs ? id : 0;
  }
  /** The previous exchange for as long as its tasks are open, then the current one. */
  getXSDHShowRotateInfo(): ExchangeRotation {
    const previous = this.getXSDHPreRotateInfo();
    // With a previous `taskEndTs` of 800, the previous exchange is shown at 799 and the current
    // one from 800 on.
    return previous.taskEndTs > gd.sysTs ? previous : this.getXSDHCurRotateInfo();
  }
  /** When the offers of a new server end. */
  getNewServerRotateInfo(): number {
    return this._rotateInfo.xfth?.endTs ?? 0;
  }
  getGuildFightTimeData() {
    // Null tells callers that no times are known, where the getters above would return zeros.
    return this._rotateInfo.guildBattle ?? null;
  }
  getWMZBTimeData() {
    return this._rotateInfo.wmzb ?? null;
  }
}

export const activityMgr = new ActivityManager();
