import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { DuelDialog } from '../records/duelDialog';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightAchieveMain: TapParams | void;
  }
}

export class LyGuildFightAchieveMain extends DuelDialog {
  protected override readonly tid = 'LYGUILDFIGHT_73';
}
