import { EMgr, gd, getDayStartTime, gmgr, gnet, IManager, showReward } from '@/game';
import { addDays } from '@/core/time/days';
import { getDayLocalData } from '@/core/data/dayData';
import { mixins } from '@/core/data/objects';
import { uiLink } from '@/shell/links/uiLink';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/sequenceLayerMgr';
import { RedPointNames, redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { AccountEvent } from '@/startup/account/accountEvents';
import { DROP_DOWN_REWARDS, type ExternalData, ExternalEvent, ExternalProto } from './externalData';

declare module '@/core/registry' {
  interface Managers {
    external: ExternalManager;
  }
}

/** The days in which the pull-down entry has its daily rewards. */
const DROP_DOWN_DAYS = 15;
const DROP_DOWN_END = 'DROP_DOWN_OVER_TS';

/** Manages the rewards for entering the game through platform shortcuts, and the recovery of missed resources. */
export class ExternalManager extends IManager {
  resFindBack: ExternalData['resFindBack'] = {};
  private _worldAvg: ExternalData['worldAvg'] = { lv: 0 };
  private _toDeskRewards: ExternalData['addToDesktop'] = { channelIds: [] };
  private _platformReward: ExternalData['platformReward'] = {};

  constructor() {
    super(EMgr.EXTERNAL);
    this.onLoginData((_isNew, { external }) => this.setData(external));
    this.onPush('external', (_route, change) => this.notify(change));
    this.follow(ExternalProto, showReward);
    // The day's first login may be a reconnection in the morning.
    this.on(AccountEvent.LOGIN, () => {
      // A new character has no yesterday.
      const createTs = gmgr.get(EMgr.USER)?.getUserDataByKey('createTs') ?? 0;
      if (!this.isSameDay(createTs, gd.sysTs) && sequenceLayerMgr.loginCheckValid()) this.offerFindBack();
    });
  }

  // --- What the server tells

  setData({ resFindBack = {}, worldAvg, addToDesktop, platformReward }: Partial<ExternalData> = {}): void {
    this.resFindBack = resFindBack;
    if (worldAvg) this.setWorldAvg(worldAvg);
    if (addToDesktop) {
      this._toDeskRewards = addToDesktop;
      this.desktopChanged();
    }
    if (platformReward) {
      this._platformReward = platformReward;
      this.vipEnterChanged();
      this.refreshDropDownRewards();
    }
  }

  notify({ resFindBack, worldAvg, addToDesktop, platformReward }: Partial<ExternalData>): void {
    if (resFindBack) {
      mixins(resFindBack, this.resFindBack);
      this.offerFindBack();
      this.emit(ExternalEvent.EXTERNAL_NOTIFY_RES_FIND_BACK);
    }
    if (worldAvg) {
      mixins(worldAvg, this._worldAvg);
      this.emit(ExternalEvent.EXTERNAL_NOTIFY_WORLDAVG);
    }
    if (addToDesktop) {
      mixins(addToDesktop, this._toDeskRewards);
      this.desktopChanged();
    }
    if (platformReward) {
      mixins(platformReward, this._platformReward);
      if (platformReward.startUpTs) this.vipEnterChanged();
      if (platformReward.dropDown) this.refreshDropDownRewards();
    }
  }

  private desktopChanged(): void {
    redPointMgr.refresh(RedPointNames.lyDFMain_lyAddDesktopIcon);
    this.emit(ExternalEvent.EXTERNAL_NOTIFY_ADD_TO_DESKTOP_REWARD);
  }

  private vipEnterChanged(): void {
    redPointMgr.refresh(RedPointNames.lyDFMain_lyVipEnterReward);
    this.emit(ExternalEvent.EXTERNAL_NOTIFY_VIP_ENTER_REWARD);
  }

  // --- The average level of the strongest players

  getWorldAvg(): { lv: number } {
    return this._worldAvg;
  }
  setWorldAvg(worldAvg: { lv: number }): void {
    this._worldAvg = worldAvg;
  }

  // --- Missed cultivation

  /** Whether yesterday's missed cultivation can be bought back. */
  get hasMissed(): boolean {
    const { isFindBack, shenYou, xiuWeiDan } = this.resFindBack;
    return !isFindBack && !!(shenYou?.xiuWei || xiuWeiDan?.xiuWei);
  }

  /** Once a day, until it has been bought back or its screen was closed. */
  private offerFindBack(): void {
    const isValid = () => this.hasMissed && !getDayLocalData('lyResourceRecovery', false);
    if (!isValid()) return;
    sequenceLayerMgr.add({
      layerName: 'lyResourceRecovery',
      popType: SequenceLayerType.Login,
      priority: SequenceLayerPriority.DIALOG,
      isValid,
    });
  }

  sendGetFindBackReward(): void {
    gnet.send(ExternalProto.GET_FIND_BACK_REWARD, {});
  }

  // --- For a start from the desktop, once

  isAddDesktopOpen(): boolean {
    return sdk.msgTest(SdkMsg.ADD_TO_DESKTOP_ICON) && uiLink.check('lyAddDesktopIcon');
  }
  isGotDesktopRewards(): boolean {
    return !this.isAddDesktopOpen() || this._toDeskRewards.channelIds.length > 0;
  }
  CanGetDesktopRewards(): boolean {
    if (this.isGotDesktopRewards()) return false;
    sdk.onMsg(SdkMsg.ENTER_FROM_DESKTOP);
    return gd.local.get('ENTER_FROM_DESKTOP', false);
  }
  sendGetDesktopRewards(): void {
    gnet.send(ExternalProto.GET_ADD_TO_DESKTOP_REWARD, {});
  }

  // --- For a start from the platform's game box, daily

  isVipEnterOpen(): boolean {
    return sdk.msgTest(SdkMsg.VIP_ENTER) && uiLink.check('lyVipEnterReward');
  }
  isGotVipEnterRewards(): boolean {
    const { startUpTs } = this._platformReward;
    return !this.isVipEnterOpen() || (!!startUpTs && this.isSameDay(startUpTs, gd.sysTs));
  }
  CanGetVipEnterRewards(): boolean {
    return !this.isGotVipEnterRewards() && sdk.onMsg(SdkMsg.VIP_ENTER) === true;
  }
  sendGetVipEnterRewards(): void {
    gnet.send(ExternalProto.GET_START_UP_REWARD, {});
  }

  // --- For the platform's pull-down entry: once for subscribing, then for some days for coming by it

  isDropDownOpen(): boolean {
    return sdk.onMsg(SdkMsg.DROP_DOWN_OPEN) === true && uiLink.check('lyDropDownReward');
  }
  getDropDownRewardCount(): number {
    return this._platformReward.dropDown?.count ?? 0;
  }

  /**
   * Returns the kind of reward on offer today, if any. The period starts at the first call after the subscription
   * reward was claimed.
   */
  getDropDownRewardType(): 'subscribe' | 'daily' | '' {
    if (!this.isDropDownOpen()) return '';
    const { isSubscribe, receivedTs = 0 } = this._platformReward.dropDown ?? {};
    if (!isSubscribe) return 'subscribe';
    const end = gd.user.get(DROP_DOWN_END, 0);
    if (!end) gd.user.set(DROP_DOWN_END, addDays(getDayStartTime(gd.sysTs), DROP_DOWN_DAYS));
    const isOver = end && end < gd.sysTs;
    return isOver || this.getDropDownRewardCount() >= DROP_DOWN_REWARDS || this.isSameDay(receivedTs, gd.sysTs)
      ? ''
      : 'daily';
  }
  CanGetDropDownRewards(): boolean {
    const type = this.getDropDownRewardType();
    if (!type) return false;
    return sdk.onMsg(type === 'daily' ? SdkMsg.DROP_DOWN_SUBSCRIBE_ENTER : SdkMsg.DROP_DOWN_SUBSCRIBE_STATUS) === true;
  }
  refreshDropDownRewards(): void {
    redPointMgr.refresh(RedPointNames.lyDFMain_lyDropDownReward);
    this.emit(ExternalEvent.EXTERNAL_NOTIFY_DROP_DOWN_REWARD);
  }
  sendGetDropDownDailyRewards(): void {
    gnet.send(ExternalProto.GET_DROP_DOWN_REWARD, {});
  }
  sendGetDropDownSubscribeRewards(): void {
    gnet.send(ExternalProto.GET_SUBSCRIBE_REWARD, {});
  }

  isSameDay(one: number, other: number): boolean {
    return getDayStartTime(one) === getDayStartTime(other);
  }
}

export const externalMgr = new ExternalManager();

addRedPointRules({
  lyDFMain_lyAddDesktopIcon: () => externalMgr.CanGetDesktopRewards(),
  lyDFMain_lyVipEnterReward: () => externalMgr.CanGetVipEnterRewards(),
  lyDFMain_lyDropDownReward: () => externalMgr.CanGetDropDownRewards(),
});
