import { EMgr, gd, gmgr, gui, gxls, IManager, showRewardsByLY } from '@/game';
import { mixins } from '@/core/data/objects';
import { Timer } from '@/core/time/timer';
import { clamp } from '@/engine/math';
import { userMgr } from '@/player/userMgr';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { uiLink } from '@/shell/links/uiLink';
import { LayerUnlockEvent } from '@/shell/openings/openingEvents';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules, addTimedRedPointRules } from '@/shell/redPoints/redPointRules';
import { WanJieEvent } from '../worldEvents';
import { WanJieProto } from '../worldProto';
import { EShenYouSpendType } from '../worldTypes';
import { actionData } from './actionData';
import { type QuickOffer, quickOffer, travelCap, travelRow } from './godTravelRules';
import { EShenYouState, ShenYouEvent, type ShenYouRecord, type ShenYouRewardRow, TravelLink } from './godTravelTypes';

declare module '@/core/registry' {
  interface Managers {
    shenYou: ShenYouManager;
  }
}

export const REWARD_DOT = 'lyWJMain_lySYMain_reward';
export const QUICK_DOT = 'lyWJMain_lySYMain_quickReward';
/** The transient value that lets the red dots show once the record has arrived. */
const HAS_DOTS = 'lySYMain_RED';

/** Keeps the record of the idle reward and tells when it is full. The goods themselves are computed by the server. */
export class ShenYouManager extends IManager {
  data: ShenYouRecord | undefined;
  /** The seconds after which nothing more accrues. */
  duration = 0;
  shenYouState = EShenYouState.None;
  readonly locData = actionData;

  private timer: Timer | undefined;

  constructor() {
    super(EMgr.SHEN_YOU);
    this.onPush('world', (route, { shenYou }) => shenYou && this.notify(route, shenYou));
    this.on([LayerUnlockEvent.OPEN, LayerUnlockEvent.CLOSE], ({ linkID }) => {
      if (linkID === TravelLink.MAIN) this._initTimer();
    });
    this.on(ChongZhiEvent.REFRESH_VIP, () => void (this.duration = this.getDuration()));

    this.onSuccess(WanJieProto.GET_SHENYOU_INFO, (reply) => this.emit(WanJieEvent.GET_SHENYOU_INFO, reply));
    this.onSuccess(WanJieProto.RECEIVE_REWARD, ({ data }) => {
      // The summary of an absence shows the goods itself.
      if (data.reward?.length && !gui.checkLayer('lySYLiLian')) showRewardsByLY(data.reward);
      this.emit(WanJieEvent.RECEIVE_REWARD);
      this.emit(ShenYouEvent.STATE_CHANGE, this.shenYouState);
    });
    this.onSuccess(WanJieProto.SPEEDUP_REWARD, ({ data }) => {
      if (data.reward?.length) showRewardsByLY(data.reward);
      this.emit(WanJieEvent.SPEEDUP_REWARD);
    });
  }

  setData(data: ShenYouRecord | undefined): void {
    if (!data) return;
    this.data = data;
    // Another character must not inherit the state of the last one.
    if (data.receivedTs === undefined) this.shenYouState = EShenYouState.None;
    gd.val(HAS_DOTS, true);
    redPointMgr.refresh([REWARD_DOT, QUICK_DOT]);
    this.duration = this.getDuration();
    this._initTimer();
  }

  notify(_route: string, push: ShenYouRecord): void {
    const before = this.data?.id;
    if (this.data) mixins(push, this.data);
    redPointMgr.refresh([REWARD_DOT, QUICK_DOT]);
    if (before && push.id && push.id > before) gui.openLayer('lyBuildingEventShenYou', { id: before });
  }

  getCurXlx(): Partial<ShenYouRewardRow> {
    return travelRow(this.data?.id) ?? {};
  }

  getDuration(): number {
    return travelCap(chongZhiMgr.perks);
  }

  /** The seconds for which goods have accrued, up to the cap. */
  get accruedSeconds(): number {
    return clamp((gd.sysTs - (this.data?.receivedTs ?? gd.sysTs)) / 1000, 0, this.duration);
  }

  get quickOffer(): QuickOffer {
    return quickOffer(this.data ?? {}, chongZhiMgr.perks, gmgr.get(EMgr.EXTERNAL).getWorldAvg().lv - userMgr.lv);
  }

  /** The state is followed only while god travel is open to the player. */
  private _initTimer(): void {
    this.timer?.stop();
    if (!uiLink.checkLink(TravelLink.MAIN)) return;
    this.timer ??= Timer.sec().then(() => this.updateState());
    this.timer.start();
  }

  private updateState(): void {
    if (this.data?.receivedTs === undefined) return;
    const state = this.accruedSeconds < this.duration ? EShenYouState.Adding : EShenYouState.MaxTime;
    if (state === this.shenYouState) return;
    this.shenYouState = state;
    this.emit(ShenYouEvent.STATE_CHANGE, state);
  }
}

export const shenyouMgr = new ShenYouManager();

const isTravelling = () => !!gd.val(HAS_DOTS) && shenyouMgr.data?.receivedTs !== undefined;

addRedPointRules({ [QUICK_DOT]: () => isTravelling() && shenyouMgr.quickOffer.type === EShenYouSpendType.FREE });
addTimedRedPointRules({
  [REWARD_DOT]: () =>
    isTravelling() && shenyouMgr.accruedSeconds >= (gxls.getter.getWorldConfig().shenYouShowTime ?? Infinity),
});
