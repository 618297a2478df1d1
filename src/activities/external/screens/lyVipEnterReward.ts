import { gui } from '@/game';
import { grayNodeState } from '@/ui';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { ExternalEvent } from '../externalData';
import { externalMgr } from '../externalMgr';
import { RewardLayer } from './rewardLayer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyVipEnterReward: void;
  }
}

/** The daily reward for a start from the platform's game box. */
export class LyVipEnterReward extends RewardLayer {
  override onInit(): void {
    super.onInit();
    this.on(ExternalEvent.GET_START_UP_REWARD, () => gui.closeLayer(this));
    // It stays a button, which then says what is missing.
    if (!externalMgr.CanGetVipEnterRewards()) grayNodeState(this.btn, true, true, false);
    this.showRewards('teQuanReward');
  }

  protected override onPress(): void {
    if (externalMgr.isGotVipEnterRewards()) gui.closeLayer(this);
    else if (sdk.onMsg(SdkMsg.VIP_ENTER)) externalMgr.sendGetVipEnterRewards();
    else gui.tidTip('LYVIPENTERREWARD_0');
  }
}
