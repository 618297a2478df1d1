import { CountdownView, part, UIBase, UIType } from '@/ui';
import type { PacksView } from '@/activities/kit/packs';
import { ERechargeType } from '@/core/constants/recharge';
import { getEndTime } from '@/core/time/days';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightGift: void;
  }
}

/** The packs of the duels. They can be bought anew every day. */
export class LyGuildFightGift extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  packs!: PacksView;

  override init(): void {
    this.packs.showType(ERechargeType.DOU_FA);
    this.startDay();
  }

  private startDay(): void {
    part(this, 'countdown', CountdownView).until(getEndTime(24), {
      ended: '',
      onEnd: () => this.scheduleOnce(() => this.startDay(), 2),
    });
  }
}
