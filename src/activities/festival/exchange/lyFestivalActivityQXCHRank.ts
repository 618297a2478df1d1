import { gutil_char } from '@/game';
import { part, UIBase, UIType } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { PfPaiHangBang } from '@/ranks/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFestivalActivityQXCHRank: void;
  }
}

/** Who drove most coins out of the spirit, with the reward of each place. */
export class LyFestivalActivityQXCHRank extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  override init(): void {
    const tips = [8, 9, 10].map((index) => gutil_char(`LYFESTIVALACTIVITYQXCH_${index}`));
    part(this, 'pfPaiHangBang', PfPaiHangBang).setValue({ type: ERankingType.DXJRHD_QXCS_BF, tips, force: true });
  }
}
