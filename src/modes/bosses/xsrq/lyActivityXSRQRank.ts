import { gui, gutil_char } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { PfPaiHangBang } from '@/ranks/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityXSRQRank: void;
  }
}

/** The damage ranking of the evil god's latest day. */
export class LyActivityXSRQRank extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  override init(): void {
    const tips = [gutil_char('LYXFCBRANK_6'), '', gutil_char('LYACTIVITYXSRQRANK_1')];
    part(this, 'pfPaiHangBang', PfPaiHangBang).setValue({ type: ERankingType.XSRQ, tips, force: true });
    fill(this, { btnRewards: () => gui.openLayer('lyXSRQRankReward') });
  }
}
