import { gd, gui, gutil_char } from '@/game';
import { TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { CrossServerTipsType } from '../arenaTypes';
import { lLArenaMgr } from '../lLArenaMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLLArenaNormalMain: TapParams | void;
  }
}

const WATCH_SECONDS = 2;
const TIP_SEEN = 'LLArenaCrossServerTip';

/** The duels: opponents, the ranking and the player's record. */
export class LyLLArenaNormalMain extends TapLayer {
  /** The end of the season that has been seen running. The times of the next one may arrive just before it is noticed. */
  private endTs: number | undefined;

  override init(params?: TapParams): void {
    super.init(params);
    this.schedule(this.watchSeason, WATCH_SECONDS);
    if (gd.val('isGuiding') || !lLArenaMgr.isCrossServer || gd.user.get(TIP_SEEN, false)) return;
    gd.user.set(TIP_SEEN, true);
    gui.openLayer('lyCrossServerTip', { tipsType: CrossServerTipsType.Arena });
  }

  private watchSeason(): void {
    const { endTs = 0 } = lLArenaMgr.arenaLiLian ?? {};
    if (lLArenaMgr.isOpenState()) this.endTs = endTs;
    if (gd.sysTs < (this.endTs ?? endTs)) return;
    this.unschedule(this.watchSeason);
    // With the next season's times the red dot goes out, and this alert doesn't return at the next visit.
    lLArenaMgr.getLLTime();
    const close = () => gui.closeLayer('lyLLArenaNormalMain');
    gui.alert({ content: gutil_char('LYLLARENANORMALMAIN_0'), ok: { text: gutil_char('OK'), cb: close } });
  }
}
