import { gd } from '@/game';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { DuelDot, LOG_SEEN } from '../duelRedPoints';
import { DuelDialog } from './duelDialog';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightLogMain: TapParams | void;
  }
}

export class LyGuildFightLogMain extends DuelDialog {
  protected override readonly tid = 'LYGUILDFIGHT_78';

  override init(params?: TapParams): void {
    super.init(params);
    gd.user.set(LOG_SEEN, gd.sysTs);
    redPointMgr.refresh(DuelDot.LOG);
  }
}
