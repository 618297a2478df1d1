import { type SweepOffer, SweepTips } from '../kit/sweepTips';
import { liLianMgr } from '../liLianMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLLZiYuanFuBenSaoDangTips: SweepOffer;
  }
}

export class LyLLZiYuanFuBenSaoDangTips extends SweepTips {
  protected override readonly summary = 'LYLLZIYUANFUBTN_24';

  protected override sweep({ sdID: id }: SweepOffer, buyTimes: number): void {
    liLianMgr.reqQuickSaoDangResource({ id, buyTimes });
  }
}
