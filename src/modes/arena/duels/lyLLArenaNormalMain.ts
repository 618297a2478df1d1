import { gd, gui } from '@/game';
import { TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { endScreen } from '@/shell/popUps/endScreen';
import { CrossServerTipsType } from '../arenaTypes';
import { lLArenaMgr } from '../lLArenaMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLLArenaNormalMain: TapParams | void;
  }
}

const TIP_SEEN = 'LLArenaCrossServerTip';

/** The duels: opponents, the ranking and the player's record. */
export class LyLLArenaNormalMain extends TapLayer {
  override init(params?: TapParams): void {
    super.init(params);
    // The times of the next season may arrive before it is noticed that this one is over.
    this.followTime(
      () => lLArenaMgr.isOpenState() && lLArenaMgr.arenaLiLian?.endTs,
      (_season, before) => {
        if (before) this.endSeason();
      },
    );
    if (!lLArenaMgr.isOpenState()) this.endSeason();
    if (gd.val('isGuiding') || !lLArenaMgr.isCrossServer || gd.user.get(TIP_SEEN, false)) return;
    gd.user.set(TIP_SEEN, true);
    gui.openLayer('lyCrossServerTip', { tipsType: CrossServerTipsType.Arena });
  }

  private endSeason(): void {
    // With the next season's times the red dot goes out, and this alert doesn't return at the next visit.
    lLArenaMgr.getLLTime();
    endScreen(this, 'LYLLARENANORMALMAIN_0');
  }
}
