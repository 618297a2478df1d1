import { gd, gui, gxls } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import { FigureView } from '@/cards/kit';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { BagEvent } from '@/items/bag/bagData';
import { GoodsRowView } from '@/items/kit';
import { EClickType } from '@/sdk/messages/clickType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { PointEvent } from '@/shell/points/pointMgr';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import {
  refreshSYXSClaimTask,
  refreshSYXSDrawLotsRedPoints,
  refreshSYXSRedPointChallengeTask,
} from '../normal/claimRules';
import { activityNormal } from '../normal/activityNormal';
import { BOSS_CARD } from './bossEventRules';
import { checkRunning, currentPack, showTimeLeft } from './bossEventViews';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivitySYXSEnter: void;
  }
}

/** The shadow on its mountain, and the ways to the fight, the oracle, the packs and its terms. */
export class LyActivitySYXSEnter extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  override init(): void {
    sdk.onMsg(SdkMsg.TRACK_CLICK_EVENT, EClickType.SYXS);
    this.on([ActivityEvent.GET_ACTIVITY, NormalActivityEvent.CHANGE, NormalActivityEvent.DATA], this.refresh);
    this.on([NormalActivityEvent.REFRESH_SYXS_TURNTABLE, BagEvent.BAG_CHANGE, PointEvent.CHANGE], this.showDots);
    fill(this, {
      btnReward: () => gui.openLayer('lyActivitySYXSDrawLots'),
      btnGetReward: () => checkRunning() && gui.openLayer('lyActivitySYXSClaim'),
      btnGift: () => this.openPacks(),
      btnGoTo: () => gui.openLayer('lyActivitySYXSChallenge'),
    });
    part(this, 'figure', FigureView).show(BOSS_CARD, { folder: ECardSpineUrl.BIG });
    const [prizes = []] = gxls.getter.getActivityParam().syxsBossReward ?? [];
    part(this, 'panel', GoodsRowView).show(prizes.map((id) => ({ id })));
    this.refresh();
  }

  private refresh(): void {
    showTimeLeft(this, 'LYACTIVITYSJLBCHALLENGE_4', 'LYJZFYMAIN_23', () => this.showDots());
    this.showDots();
  }

  private showDots(): void {
    const isRunning = gd.sysTs < activityNormal.getSYXSData().endTs;
    fill(this, {
      btnReward: { dot: refreshSYXSDrawLotsRedPoints() },
      btnGetReward: { dot: isRunning && refreshSYXSClaimTask() },
      btnGoTo: { dot: isRunning && refreshSYXSRedPointChallengeTask() },
    });
  }

  private openPacks(): void {
    if (!checkRunning()) return;
    if (currentPack()) gui.openLayer('lyActivitySYXSGift');
    else gui.tidTip('LYACTIVITYSYXSENTER_1');
  }
}
