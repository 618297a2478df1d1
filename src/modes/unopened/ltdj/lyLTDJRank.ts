import { gui, gutil_char } from '@/game';
import { fill, part, TapLayer, TapPage } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { PfPaiHangBang } from '@/ranks/kit';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLTDJRank: TapParams | void;
  }
}

/** The rite's rankings and news. */
export class LyLTDJRank extends TapLayer {}

/** Until the rite has a ranking of its own, the hunters of the evil god lead it. */
export class PfLTDJRank extends TapPage {
  override init(): void {
    const tips = [gutil_char('LYXFCBRANK_6'), '', gutil_char('LYACTIVITYXSRQRANK_1')];
    part(this, 'pfPaiHangBang', PfPaiHangBang).setValue({ type: ERankingType.XSRQ, tips, force: true });
    fill(this, { btnReward: () => gui.openLayer('lyLTDJRankReward') });
  }
}
