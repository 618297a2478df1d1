import { DuelDialog } from '../../../duel/records/duelDialog';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBRank: void;
    lyWMZBRankReward: void;
  }
}

export class LyWMZBRank extends DuelDialog {
  protected override readonly tid = 'LYWMZB_21';
}

export class LyWMZBRankReward extends DuelDialog {
  protected override readonly tid = 'LYWMZB_8';
}
