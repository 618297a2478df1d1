import { EMgr, gd, gmgr, gnet, gui, gutil_char, gxls, IManager, showRewardsByLY } from '@/game';
import { ERoute } from '@/core/constants/serverRoutes';
import { addBattleMode } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { formationMgr } from '@/cards/formation/formationMgr';
import { addFormationMode } from '@/cards/formation/formationModes';
import type { FormationEntry } from '@/cards/formation/formationTypes';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import type { RequestOf } from '@/core/events/reply';
import { dataOf } from '@/core/events/replyEvents';
import { Timer } from '@/core/time/timer';
import { purchaseKinds } from '@/items/shop/buy/purchaseKinds';
import { ELySHOpenParmType } from '@/items/shop/shopTypes';
import { linkGuards } from '@/shell/links/linkGuards';
import { uiLink } from '@/shell/links/uiLink';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { XldcRecord } from '../arenaTypes';
import { XldcEvent, XldcProto } from './xldcProto';
import { FORMATION, type Goal, goalsOf } from './xldcRules';

declare module '@/core/registry' {
  interface Managers {
    xionglidouchang: XLDCManager;
  }
}

const DOT = 'lyLLMain_lyLLArenaMain_pfLLArenaMain_lyXLDCMain';
export const XldcDot = {
  ALL: DOT,
  FREE: 'lyLLMain_lyLLArenaMain_pfLLArenaMain_lyXLDCMain_freeTimes',
  TASK: 'lyLLMain_lyLLArenaMain_pfLLArenaMain_lyXLDCMain_lyXLDCTask',
  BOX: 'lyLLMain_lyLLArenaMain_pfLLArenaMain_lyXLDCMain_box',
  FORMATION: 'lyLLMain_lyLLArenaMain_pfLLArenaMain_lyXLDCMain_formation',
} as const;

const LINK = 1114;
/** Set once the player has opened the defence from the main screen. */
const DEFENCE_SEEN = 'xldcFirstRed';
/** While one of the first two is open, the others may lie above it. */
const PLACES = ['lyXLDCMain', 'lyXLDCFightReady'] as const;
const DIALOGS = ['lyXLDCFightRecord', 'lyXLDCRank', 'lyXLDCRivalInfo', 'lyXLDCTask'] as const;

/** Keeps the times of the ladder of three teams and sends its requests. The player's counts are in the arena's record. */
export class XLDCManager extends IManager {
  private _startTs = 0;
  private _endTs = 0;
  private _formationInited = false;
  private _timer: Timer | undefined;

  constructor() {
    super(EMgr.XLDC);
    this.onLoginData(this.open);
    this.onPushRoute(ERoute.NOTIFY_XLDC, this.notify);
    this.follow(
      XldcProto,
      {
        GET_XLDC_OPEN: ({ data: { startTs = 0, endTs = 0 } }) => this.setWindow(startTs, endTs),
        OPEN_XLDC_BOX: ({ data }) => showRewardsByLY(data.rewards),
        RECEIVE_TASK: ({ data }) => showRewardsByLY(data.rewards),
        GET_FORMATION: ({ data: { team = [] } }) =>
          formationMgr.setOneFormationData(FORMATION, team as FormationEntry[]),
      },
      dataOf,
    );
  }

  open(_isNew: boolean): void {
    this._formationInited = false;
    this.getFormation();
  }

  notify(_route: string, change: XldcRecord | null | undefined): void {
    if (change?.free !== undefined) redPointMgr.refresh(XldcDot.FREE);
    if (change?.totalFightWinNum !== undefined) redPointMgr.refresh(XldcDot.TASK);
    if (change?.totalFightNum !== undefined) redPointMgr.refresh(XldcDot.BOX);
    const { startTs, endTs } = change?.infos ?? {};
    if (startTs !== undefined || endTs !== undefined) {
      this.setWindow(startTs ?? this._startTs, endTs ?? this._endTs);
      this.tellTime();
    }
    this.emit(XldcEvent.XLDC_DATA_CHANGE, change);
  }

  // --- The window

  getStartTs(): number {
    return this._startTs;
  }

  getEndTs(): number {
    return this._endTs;
  }

  /** Whether the player can fight on the ladder now. */
  isOpen(showTip = false): boolean {
    if (!uiLink.check(LINK, showTip)) return false;
    if (!this.isInWindow && showTip) gui.tidTip('LYXLDC_14');
    return this.isInWindow;
  }

  private get isInWindow(): boolean {
    return this._startTs <= gd.sysTs && gd.sysTs < this._endTs;
  }

  /** One timer waits for the next change, so that a window that has moved neither closes early nor late. */
  private setWindow(startTs: number, endTs: number): void {
    this._startTs = startTs;
    this._endTs = endTs;
    this._timer?.stop();
    const next = [startTs, endTs].find((ts) => gd.sysTs < ts);
    this._timer = next
      ? Timer.to(next)
          .then(() => this.onWindowChange())
          .start()
      : undefined;
  }

  private onWindowChange(): void {
    this.setWindow(this._startTs, this._endTs);
    this.tellTime();
    if (!this.isInWindow) this.allClose();
  }

  private tellTime(): void {
    redPointMgr.refreshIterChild(DOT);
    this.emit(XldcEvent.XLDC_TIME_CHANGE);
  }

  /** Leaves the ladder's screens, and says why if one was open. */
  allClose(): void {
    const open = PLACES.filter((name) => gui.checkLayer(name));
    if (!open.length) return;
    for (const name of [...open, ...DIALOGS]) gui.closeLayer(name);
    gui.showTips(gutil_char('LYXLDC_35'));
    this.emit(XldcEvent.XLDC_TIME_CHANGE);
  }

  // --- Red dots

  isTaskRedPoint(): boolean {
    const { totalFightWinNum, task } = recordOf();
    return this.isOpen() && hasDue(goalsOf('xldcWinTimeRewards', totalFightWinNum, task?.receivedIds));
  }

  isBoxRedPoint(): boolean {
    const { totalFightNum, receivedIds } = recordOf();
    return this.isOpen() && hasDue(goalsOf('xldcSessionRewards', totalFightNum, receivedIds));
  }

  isFreeTimesRedPoint(): boolean {
    return this.isOpen() && this.freeMatches > 0;
  }

  isFirstEnterRedPoint(): boolean {
    return this.isOpen() && !gd.user.get(DEFENCE_SEEN, false);
  }

  noteDefenceSeen(): void {
    gd.user.set(DEFENCE_SEEN, true);
    redPointMgr.refresh(XldcDot.FORMATION);
  }

  /** The free matches that are left today. */
  get freeMatches(): number {
    return Math.max(0, (gxls.getter.getArenaConfig('xldcChallCount') ?? 0) - (recordOf().free ?? 0));
  }

  // --- Requests

  /** Sent at each login. */
  getXldcOpen(): void {
    gnet.query(XldcProto.GET_XLDC_OPEN, {});
  }
  openXldcBox(idx: number) {
    return gnet.request(XldcProto.OPEN_XLDC_BOX, { idx });
  }
  receiveTask(idx: number) {
    return gnet.request(XldcProto.RECEIVE_TASK, { idx });
  }
  buyXldcItem(num: number) {
    return gnet.request(XldcProto.BUY_XLDC_ITEM, { num });
  }
  getXldcPKList() {
    return gnet.request(XldcProto.GET_XLDC_PK_LIST, {});
  }
  fight(request: RequestOf<typeof XldcProto.FIGHT>) {
    return gnet.request(XldcProto.FIGHT, request);
  }
  getFightRecord() {
    return gnet.query(XldcProto.GET_FIGHT_RECORD, {});
  }
  getUserDetail(uid: string) {
    return gnet.request(XldcProto.GET_USER_DETAIL, { uid });
  }
  /** Sent once a login. */
  getFormation(): void {
    if (this._formationInited) return;
    this._formationInited = true;
    gnet.query(XldcProto.GET_FORMATION, {});
  }
}

export const xldcMgr = new XLDCManager();

/** The arena's manager keeps it, and imports this one. */
function recordOf(): XldcRecord {
  return gmgr.get(EMgr.LL_ARENA)?.getXldcData() ?? {};
}

const hasDue = (goals: readonly Goal[]) => goals.some(({ status }) => status === EReceiveStatus.FINISHED);

addRedPointRules({
  [XldcDot.FREE]: () => xldcMgr.isFreeTimesRedPoint(),
  [XldcDot.TASK]: () => xldcMgr.isTaskRedPoint(),
  [XldcDot.BOX]: () => xldcMgr.isBoxRedPoint(),
  [XldcDot.FORMATION]: () => xldcMgr.isFirstEnterRedPoint(),
});

addBattleMode(EFightType.XLDC, {
  controller: async () => (await import('./battle/xldcFightController')).XLDCFightController,
  successPanel: 'pfFightXLDCResult',
  failurePanel: 'pfFightXLDCResult',
});

addFormationMode(FORMATION, {
  onOpen: (screen) =>
    screen.on(XldcEvent.XLDC_TIME_CHANGE, () => void (!xldcMgr.isOpen() && gui.closeLayer('lyFormationMain'))),
});

purchaseKinds[ELySHOpenParmType.XLDC] = () => ({
  items: gxls.getter.getArenaConfig('xldcItemSpend') ?? [],
  price: gxls.getter.getArenaConfig('xldcChallPrice'),
  maxNum: gxls.getter.getArenaConfig('xldcChallBuy'),
  bought: recordOf().buy ?? 0,
  isTries: true,
});

linkGuards[LINK] = () => xldcMgr.isOpen(true);
