import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { DuelDialog } from './duelDialog';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightRankMain: TapParams | void;
  }
}

export class LyGuildFightRankMain extends DuelDialog {
  protected override readonly tid = 'LYGUILDFIGHT_74';
}
