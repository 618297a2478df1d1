/*
 * Runs a reward dialog whose content hangs on two things: the type that `externalMgr` names
 * ('subscribe', 'daily' or none) and what the platform answers about the player. `refresh` turns
 * both into the reward row, the tip and the look of the button. `onPress` asks for both again, so
 * a press acts on the state of that moment and not on the look drawn earlier. A change event draws
 * the dialog anew, or closes it once no type is left.
 */
import { gui, gutil_char, sprintf_g } from '@/game';
import { fill, type RichText, Sprite } from '@/ui';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { DROP_DOWN_REWARDS, ExternalEvent } from '../externalData';
import { externalMgr } from '../externalMgr';
import { RewardLayer } from './rewardLayer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDropDownReward: void;
  }
}

/** The looks of the button, and the entries of its texts. */
enum Action {
  /**
   * The numbers count from 0 and serve `show` as index into both `spfs` and the list of button
   * texts, so SUBSCRIBE takes entry 2 of each. A new order here needs the same order there.
   */
  CLAIM,
  COME_BY_ENTRY,
  SUBSCRIBE,
}

/** The rewards of the platform's pull-down entry: for subscribing to it, then daily for coming by it. */
export class LyDropDownReward extends RewardLayer {
  tipTxt!: RichText;
  /** The ground frames, indexed by `Action`. */
  spfs: string[] = [];

  override onInit(): void {
    super.onInit();
    this.on(ExternalEvent.EXTERNAL_NOTIFY_DROP_DOWN_REWARD, this.onRewardsChanged);
    this.refresh();
  }

  /**
   * The strict comparison counts any answer but `true`, `undefined` included, as not subscribed.
   */
  private get isSubscribed(): boolean {
    return sdk.onMsg(SdkMsg.DROP_DOWN_SUBSCRIBE_STATUS) === true;
  }
  private get isFromEntry(): boolean {
    return sdk.onMsg(SdkMsg.DROP_DOWN_SUBSCRIBE_ENTER) === true;
  }

  private refresh(): void {
    const type = externalMgr.getDropDownRewardType();
    // With no type the second reward is still shown, under an empty tip, and a press then just
    // closes the layer.
    this.showRewards(type === 'subscribe' ? 'xiaLaReward' : 'xiaLaReward2');
    if (type === 'subscribe')
      this.show(gutil_char('LYDROPDOWNREWARD_0'), this.isSubscribed ? Action.CLAIM : Action.SUBSCRIBE);
    else if (type === 'daily') {
      // The cap keeps the tip from naming a number above `DROP_DOWN_REWARDS`.
      const count = Math.min(externalMgr.getDropDownRewardCount(), DROP_DOWN_REWARDS);
      this.show(sprintf_g('LYDROPDOWNREWARD_1', count), this.isFromEntry ? Action.CLAIM : Action.COME_BY_ENTRY);
    } else this.show('', Action.CLAIM);
  }

  private show(tip: string, action: Action): void {
    this.tipTxt.text = tip;
    const ground = this.btn.getComponent(Sprite);
    if (ground) ground.frame = this.spfs[action]!;
    fill(this.btn, { txt: gutil_char<string[]>('LYDROPDOWNREWARD_3')[action]! });
  }

  protected override onPress(): void {
    const type = externalMgr.getDropDownRewardType();
    if (!type) gui.closeLayer(this);
    else if (type === 'subscribe') {
      if (this.isSubscribed) externalMgr.sendGetDropDownSubscribeRewards();
      else sdk.onMsg(SdkMsg.DROP_DOWN_SUBSCRIBE);
    } else if (this.isFromEntry) externalMgr.sendGetDropDownDailyRewards();
    else gui.tidTip('LYDROPDOWNREWARD_2');
  }

  private onRewardsChanged(): void {
    if (externalMgr.getDropDownRewardType()) this.refresh();
    else gui.closeLayer(this);
  }
}
