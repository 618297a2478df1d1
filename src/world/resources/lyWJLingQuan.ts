import { EResourceId, showRewardsByTips, sprintf_g, UIEvent } from '@/game';
import type { RewardItem } from '@/net/proto/messages';
import { fill, type Layers, part, Skeleton, tween, UIBase } from '@/ui';
import { npcRow, npcText } from '../worldRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWJLingQuan: { npcId: number; reward: RewardItem[] };
  }
}

/** Celebrates the unlocking of a spirit spring, with the cultivation that it gave and its lasting bonus. */
export class LyWJLingQuan extends UIBase {
  private xiuWei = 0;

  override init({ npcId, reward }: Layers['lyWJLingQuan']): void {
    this.xiuWei = reward.find(({ id }) => id === EResourceId.XIU_WEI)?.num ?? 0;
    fill(this, {
      title: npcText(npcId),
      bg1: this.xiuWei > 0,
      txt1: sprintf_g('LYWJLINGQUAN_0', this.xiuWei),
      txt2: sprintf_g('LYWJLINGQUAN_1', (npcRow(npcId)?.worldAddition ?? 0) / 100),
      desc: npcText(npcId, 'desc'),
    });
    // An exploration task may have paid in the same step.
    showRewardsByTips(reward.filter(({ id }) => id !== EResourceId.XIU_WEI));
    part(this, 'skt', Skeleton).play('lock-unlock|unlock');
    tween(part(this, 'awake')).to(1, { opacity: 255 }).start();
    this.scheduleOnce(() => fill(this, { block: false }), 1);
  }

  override onRemove(): void {
    if (this.xiuWei > 0) this.emit(UIEvent.CENTER_TIP_XIUWEI, { type: 1, upNum: this.xiuWei });
  }
}
