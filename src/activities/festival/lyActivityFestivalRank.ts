import { gutil_char } from '@/game';
import { part, UIBase, UIType } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { PfPaiHangBang } from '@/ranks/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityFestivalRank: void;
  }
}

/** The best walkers of the lantern road, with the reward of each place. */
export class LyActivityFestivalRank extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  override init(): void {
    const tips = [0, 1, 2].map((index) => gutil_char(`LYACTIVITYFESTIVALRANK_${index}`));
    part(this, 'pfPaiHangBang', PfPaiHangBang).setValue({ type: ERankingType.DXJRHD_GSYJ, tips, force: true });
  }
}
