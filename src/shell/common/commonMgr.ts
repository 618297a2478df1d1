import { EMgr, EXlsName, gd, gui, gxls, IManager, UIEvent } from '@/game';
import { BEFORE_OTHERS } from '@/core/events/serverData';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import type { LayerStack } from '@/ui/frame/stacks/layerStack';
import type { Node } from '@/engine/node';
import { pointMgr } from '../points/pointMgr';
import { uiLink } from '../links/uiLink';
import { CommonEvent, CommonProto, type ENotifyBtnTypes, NotifyBtnTaps } from './commonEvents';
import {
  type ENoticeType,
  type FinishedTask,
  invasionNotice,
  passNotice,
  returnNotice,
  taskNotice,
  type TopNotice,
  unlockNotice,
} from './topNotices';

declare module '@/core/registry' {
  interface Managers {
    common: CommonManager;
  }
}
declare module '@/core/events/gameEvents' {
  interface GameEvents {
    /** The void invasion has started or moved to another stage. */
    'activity-xkrq-stage-change': { stage: number };
  }
}

/** The main screen's shared state: its current tab, the top notices and the buttons of its event strip. */
export class CommonManager extends IManager {
  /** The layer name of the current main tab, or of the one that is opening. */
  scMainLayerName = '';
  private _scMainLayer: LayerStack | null = null;
  private _noticeList: TopNotice[] = [];

  constructor() {
    super(EMgr.COMMON);
    this.onLoginData(this.open, BEFORE_OTHERS);
    this.onSuccess(CommonProto.GETWORLDAVGLV, ({ data }) => this.emit(CommonEvent.GETWORLDAVGLV, data));
    this.onSuccess(CommonProto.GETLOGS, ({ data }) => this.emit(CommonEvent.GETLOGS, data));
  }

  /** Called at each login. */
  open(isNew: boolean): void {
    if (isNew) this.clearNoticeMsg();
  }

  // --- The main screen's own layers

  setScMainLayer(stack: LayerStack): void {
    this._scMainLayer = stack;
  }
  getScMainLayer(name: string): Node | null {
    return this._scMainLayer?.get(name) ?? null;
  }
  getScMainLoadingCount(): number {
    return this._scMainLayer?.loadingCount ?? 0;
  }
  get scMaincount(): number {
    return this._scMainLayer?.count ?? 0;
  }

  setNotifyBtnData(type: ENotifyBtnTypes, isShow: boolean): void {
    const button = NotifyBtnTaps.find((one) => one.type === type);
    if (button) button.isShow = isShow;
  }

  // --- Notices on top of all

  /** Queues a notice for a newly unlocked link. */
  noticeUI(linkId: number): void {
    this._emitNoticeMsg(unlockNotice(linkId));
  }
  noticeTask(task: FinishedTask): void {
    if (pointMgr.inited) this._emitNoticeMsg(taskNotice(task));
  }
  noticeLunHui(task: FinishedTask & { itemReward?: GoodsItem[] }): void {
    if (pointMgr.inited) this._emitNoticeMsg(returnNotice(task));
  }
  noticeXkrq(stage: number): void {
    gd.user.set(LOCALSTORAGE_KEYS.ACTIVITY_XKRQ, -1);
    this.emit('activity-xkrq-stage-change', { stage });
    this._emitNoticeMsg(invasionNotice(stage));
  }
  noticeBattlePass(id: number, value: number): void {
    const notice = pointMgr.inited && passNotice(id, value);
    if (notice) this._emitNoticeMsg(notice);
  }

  get noticeMsgCount(): number {
    return this._noticeList.length;
  }
  popNoticeMsg(): TopNotice | undefined {
    return this._noticeList.shift();
  }
  /** Takes all notices of one type. */
  popNoticesOf(type: ENoticeType): TopNotice[] {
    const taken = this._noticeList.filter((notice) => notice.type === type);
    this._noticeList = this._noticeList.filter((notice) => notice.type !== type);
    return taken;
  }
  /** Puts back notices that disappeared before they could be read. */
  returnNoticeMsgs(notices: readonly TopNotice[]): void {
    this._noticeList.unshift(...notices);
  }
  clearNoticeMsg(): void {
    this._noticeList = [];
  }

  /** Drops stale notices, such as those whose screen the player has opened. */
  validNoticeMsg(): void {
    this._noticeList = this._noticeList.filter(({ linkId }) => {
      const row = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, linkId);
      return row && uiLink.checkLink(linkId) && !gui.getLayer(row.key);
    });
  }

  /** Queues a notice, replacing an older one about the same thing. */
  private _emitNoticeMsg(notice: TopNotice): void {
    const place = this._noticeList.findIndex(({ type, linkId }) => type === notice.type && linkId === notice.linkId);
    if (place >= 0) {
      this._noticeList[place] = notice;
      return;
    }
    this._noticeList.push(notice);
    this._noticeList.sort((a, b) => b.type - a.type || (b.idx ?? 0) - (a.idx ?? 0));
    this.emit(UIEvent.TOP_NOTICE_MSG);
  }
}

export const commonMgr = new CommonManager();
