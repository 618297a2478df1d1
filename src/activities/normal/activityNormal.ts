/*
 * Holds the single record of the player's normal activities and keeps its dots, timers and
 * listeners in step with it. A whole record enters through setData, an asked part through take and
 * a push through notify. They merge into the same object, so only setData creates it and the other
 * two change no record before that. Both setData and notify merge first and then update task
 * lines, dots and notices, which read the merged result, and emit their general event last. The
 * request methods only send and hand back what gnet returns; they don't touch the record
 * themselves.
 */
import { EMgr, gd, gmgr, gnet, gui } from '@/game';
import type { EDrawSpendType } from '@/core/constants/goods';
import { mixins } from '@/core/data/objects';
import { Timer } from '@/core/time/timer';
import type { Span } from '@/core/time/timeSpans';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { NormalActivityProto } from '../activityProto';
import { EActivityNormalType as Kind, normalTypesOf, type RotateInfo } from '../activityTypes';
import { LunHuiNotices } from './lunHuiTasks';
import { type NormalActivityData, withIds } from './normalData';
import { _refreshRedPoint } from './normalDots';
import { NormalRecords } from './normalRecords';
import { followReplies } from './normalReplies';
import { feedTaskLines } from './taskLines';
import { type ActivityKey, TimeWindows } from './timeWindows';

/** Keeps the player's records of the normal activities up to date, and sends their requests. */
export class ActivityNormal extends NormalRecords {
  private readonly windows = new TimeWindows();
  private readonly lunHuiNotices = new LunHuiNotices();
  private conditionGiftTimer: Timer | undefined;

  constructor() {
    super();
    followReplies(this);
    this.on('refresh_recordInfo', this.refreshConditionGift);
    this.on(ActivityEvent.CHANGE_ROTATEINFO, (kinds) => {
      // Rotation changes of other kinds leave the KFCB dots and screens alone.
      if (!kinds.includes(Kind.KFCB)) return;
      _refreshRedPoint(Kind.KFCB);
      this.emit(NormalActivityEvent.REFRESH_XFCB_ACTIVITY);
    });
  }

  /**
   * The offer timer has to stop here, or it would still fire after the record is gone. The notice
   * count goes back to 0, so that the next record is not compared with this one's tasks.
   */
  override clear(): void {
    super.clear();
    this.conditionGiftTimer?.stop();
    this.lunHuiNotices.reset();
    this.windows.refreshTime({});
  }

  // --- Server data

  /** Takes the whole record, at login and at the daily refresh. */
  setData(data: NormalActivityData): boolean {
    // The object is created once and then merged into, so a later whole record updates the same
    // object instead of replacing it.
    const kept = (this._data ??= {});
    // This manager gets its part even when that is undefined, the next one gets the whole record,
    // and the hunt is called only when its part has come.
    gmgr.get(EMgr.YUN_YOU)?.setData(data.yunYou);
    gmgr.get(EMgr.FU_LI)?.setData(data);
    if (data.xb) gmgr.get(EMgr.DAN_XUE_XUN_BAO)?.setData(data.xb);
    mixins(data, kept);
    // These two are replaced, because the counts of an earlier rotation would survive a merge.
    if (data.lunHuiDian) kept.lunHuiDian = data.lunHuiDian;
    // A record that leaves out totalCount starts at 0 here, instead of keeping the total from
    // before.
    if (data.yunShi) kept.yunShi = { totalCount: 0, ...data.yunShi };

    this.refreshDots(data);
    feedTaskLines(data, kept, true);
    // Counts from the merged record, so tasks reached before this moment are not announced as new.
    this.lunHuiNotices.reset(kept.lunHuiDian);
    if (data.lunHuiDian) this.emit(NormalActivityEvent.LUN_HUI_REFRESH);
    if (data.yunShi) this.emit(NormalActivityEvent.YUN_SHI_REFRESH);
    if (data.conditionGift) this.announceConditionGifts();
    this.setTimeSchedule();
    // The whole record doesn't bring the kfcb part, which comes only by query, so it is asked for
    // each time.
    this.requestXFCBCurrentInfo();
    this.emit(NormalActivityEvent.DATA);
    return true;
  }

  /** Takes the part of the record that the player has asked for. */
  take(asked: NormalActivityData = {}): void {
    // Before the first whole record there is nothing to merge into, and the asked part is not
    // kept. The dots are refreshed either way.
    if (this._data) mixins(asked, this._data);
    _refreshRedPoint(...normalTypesOf(asked));
  }

  /** Applies a push, which may carry parts of several activities. */
  notify(route: string, push: NormalActivityData): void {
    if (push.yunYou) gmgr.get(EMgr.YUN_YOU)?.notify(route, push.yunYou);
    if (push.xb) gmgr.get(EMgr.DAN_XUE_XUN_BAO)?.notify(route, push.xb);
    gmgr.get(EMgr.FU_LI)?.notify(route, push);
    const kept = this._data;
    // The three managers above have had their parts by now. Without a whole record the rest of the
    // push is dropped, and no event is emitted.
    if (!kept) return;

    mergePush(push, kept);
    feedTaskLines(push, kept, false);
    this.refreshDots(push);
    // Progress is judged by the pushed points, but the claimed ids come from the merged record,
    // because a push may carry points without the claims.
    if (push.lunHuiDian) this.lunHuiNotices.check(push.lunHuiDian, kept.lunHuiDian?.task?.receivedIds);
    if (push.qmsy) this.emit(NormalActivityEvent.REFRESH_QMSY);
    if (push.turntable) this.emit(NormalActivityEvent.REFRESH_SYXS_TURNTABLE, [Kind.SYXS]);
    if (push.guildBattle) this.emit('guild-battle-refresh-battle');
    // Only the first offer of a push is sent on as newly offered. An empty or absent list gives
    // undefined and skips the block.
    const [offered] = push.conditionGift?.conditionGiftInfos ?? [];
    if (offered) {
      this.emit(NormalActivityEvent.CONDITION_GIFT_OFFERED, offered);
      this.announceConditionGifts();
    }
    const kinds = normalTypesOf(push);
    if (kinds.length) this.emit(NormalActivityEvent.CHANGE, kinds);
  }

  /**
   * The last three parts have dots that the table in normalDots.ts doesn't list, so they are
   * refreshed by name. A guildBattle change matters here only when it brings points.
   */
  private refreshDots(changed: NormalActivityData): void {
    _refreshRedPoint(...normalTypesOf(changed));
    if (changed.turntable) _refreshRedPoint(Kind.SYXS);
    if (changed.drawXiRang) _refreshRedPoint(Kind.XRHD);
    if (changed.lunHuiDian) redPointMgr.refresh('lyLunHuiDianMain_gift');
    if (changed.yunShi) redPointMgr.refresh('lyDFMain_lyYunShiMain_task');
    if (changed.guildBattle?.point) redPointMgr.refreshIterChild('lyGuildFight_achieve');
  }

  // --- Times

  refreshTime(info: RotateInfo): void {
    this.windows.refreshTime(info);
  }
  setTimeSchedule(): void {
    this.windows.setTimeSchedule();
  }
  getActivityTimeByKey(key: ActivityKey): Span | undefined {
    return this.windows.get(key);
  }

  /** Drops the offers that have expired and waits for the next one to do so. */
  refreshConditionGift(): void {
    // Stopping first leaves at most one timer waiting, however often this is called.
    this.conditionGiftTimer?.stop();
    const record = this._data?.conditionGift;
    // An offer ending exactly now is dropped too, as is one without a refreshTs, which counts as
    // 0. At sysTs 1000, of offers ending at 900, 1000 and 1500 only the last stays.
    if (record) record.conditionGiftInfos = this.getConditionGift().filter(({ refreshTs = 0 }) => refreshTs > gd.sysTs);
    const { nextTs } = this.getConditionGiftNextTs();
    // Each expiry calls announceConditionGifts, which comes back here and sets the timer for the
    // following one. With no next time the chain ends, and the offer window is closed if it is
    // open.
    if (nextTs)
      this.conditionGiftTimer = Timer.to(nextTs)
        .then(() => this.announceConditionGifts())
        .start();
    else if (gui.getLayer('lyXSTH')) gui.closeLayer('lyXSTH');
  }

  /**
   * Filters before emitting, so that listeners find a list without the expired offers.
   */
  private announceConditionGifts(): void {
    this.refreshConditionGift();
    this.emit(NormalActivityEvent.CONDITION_GIFT_REFRESH);
  }

  // --- Requests

  requestInfo(type: Kind) {
    return gnet.request(NormalActivityProto.GET_NORMAL_ACTIVITY_INFO, { type });
  }
  requestXFCBCurrentInfo(): void {
    gnet.query(NormalActivityProto.GET_XFCB_CURRENTINFO, {});
  }
  getXFCBreceiveFl(id: number) {
    return gnet.request(NormalActivityProto.GET_XFCB_RECEIVEFL, { id });
  }
  receiveSevenLogin(day: number) {
    return gnet.request(NormalActivityProto.SEVEN_LOGIN, { day });
  }
  /** Opens a tile, by its position from 0. */
  openCrazyDraw(idx: number) {
    return gnet.request(NormalActivityProto.CRAZY_DRAW, { idx });
  }
  openLimitDraw(idx: number) {
    return gnet.request(NormalActivityProto.LIMIT_DRAW, { idx });
  }
  chooseCrazyDraw(id: number, idx: number) {
    return gnet.request(NormalActivityProto.CRAZY_DRAW_CHOOSE, { id, idx });
  }
  chooseLimitDraw(id: number, idx: number) {
    return gnet.request(NormalActivityProto.LIMIT_DRAW_CHOOSE, { id, idx });
  }
  drawXiRang(count: number, spendType: EDrawSpendType) {
    return gnet.request(NormalActivityProto.DRAW_XI_RANG, { count, spendType });
  }
  drawYunShi(count: number, spendType: EDrawSpendType) {
    return gnet.request(NormalActivityProto.YUN_SHI_EXTRACT, { count, spendType });
  }
  /** Claims the stage box at a position, counted from 0. */
  drawYunShi_reward(idx: number) {
    return gnet.request(NormalActivityProto.YUN_SHI_RECEIVEREWARD, { idx });
  }
}

/** Lists replace the kept ones, except those that the server sends as additions. A push never takes a bought track away. */
function mergePush({ qmsy, conditionGift, ...rest }: NormalActivityData, kept: NormalActivityData): void {
  // Has to be read before the merge, since a pushed payed of false would overwrite the kept true.
  const hadPaid = kept.sxsl?.payed;
  mixins(rest, kept);
  if (hadPaid) kept.sxsl!.payed = true;
  if (qmsy) {
    // A missing or 0 endTs keeps the old one, payed can only turn true, and ids are united: kept
    // [1, 2] with pushed [2, 3] gives [1, 2, 3].
    const { endTs, payed, freeIds, payedIds } = kept.qmsy ?? {};
    kept.qmsy = {
      endTs: qmsy.endTs || endTs || 0,
      payed: !!(qmsy.payed || payed),
      freeIds: withIds(freeIds, qmsy.freeIds),
      payedIds: withIds(payedIds, qmsy.payedIds),
    };
  }
  if (conditionGift?.conditionGiftInfos) {
    const gifts = [...(kept.conditionGift?.conditionGiftInfos ?? []), ...conditionGift.conditionGiftInfos];
    // For equal ids the pushed offer wins but keeps the old position: kept 4 and 7 with pushed 7
    // and 9 gives 4, the new 7, then 9.
    kept.conditionGift = { conditionGiftInfos: [...new Map(gifts.map((gift) => [gift.id, gift])).values()] };
  }
}

export const activityNormal = new ActivityNormal();
