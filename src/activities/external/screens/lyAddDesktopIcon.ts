import { gui, gutil_char } from '@/game';
import type { Label } from '@/ui';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { ExternalEvent } from '../externalData';
import { externalMgr } from '../externalMgr';
import { RewardLayer } from './rewardLayer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyAddDesktopIcon: void;
  }
}

/** Puts the game on the desktop, and rewards a start from there. */
export class LyAddDesktopIcon extends RewardLayer {
  btnTxt!: Label;

  override onInit(): void {
    super.onInit();
    this.on(ExternalEvent.GET_ADD_TO_DESKTOP_REWARD, () => gui.closeLayer(this));
    this.btnTxt.text = gutil_char(externalMgr.CanGetDesktopRewards() ? 'sameless_21' : 'LYADDDESKTOPICON_1');
    this.showRewards('zhuoMianReward');
  }

  protected override onPress(): void {
    if (externalMgr.isGotDesktopRewards()) return;
    if (externalMgr.CanGetDesktopRewards()) {
      externalMgr.sendGetDesktopRewards();
      return;
    }
    sdk.onMsg(SdkMsg.ADD_TO_DESKTOP_ICON);
    gui.tidTip('LYADDDESKTOPICON_0');
    gui.closeLayer(this);
  }
}
