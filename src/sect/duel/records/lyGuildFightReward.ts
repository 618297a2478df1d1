import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { DuelDialog } from './duelDialog';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightReward: TapParams | void;
  }
}

export class LyGuildFightReward extends DuelDialog {
  protected override readonly tid = 'LYGUILDFIGHT_100';
}
