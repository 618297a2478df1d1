import { gutil_char } from '@/game';
import { part, TapLayer, TapPage } from '@/ui';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { PfPaiHangBang } from '@/ranks/kit';
import { parserRankData } from '@/ranks/rankBands';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyJZJXRank: TapParams | void;
  }
}

/** The ladder's ranking, and what its places earn in a season and each day. */
export class LyJZJXRank extends TapLayer {}

const type = ERankingType.JZJX;
const SEASON = 1;
const DAY = 2;

export class PfJZJXRank extends TapPage {
  override init(): void {
    part(this, 'pfPaiHangBang', PfPaiHangBang).setValue({ type, tips: gutil_char<string[]>('LYJZJXRANK_1') });
  }

  override onTap(): void {
    part(this, 'pfPaiHangBang', PfPaiHangBang).refreshData();
  }
}

abstract class RewardPage extends TapPage {
  protected abstract readonly kind: typeof SEASON | typeof DAY;

  override init(): void {
    part(this, 'pfPaiHangBang', PfPaiHangBang).setValue({
      type,
      subType: this.kind,
      tips: gutil_char<string[]>('LYXDZDMRANK_2'),
      tipsXPos: [-287, -15],
      items: parserRankData(this.kind === SEASON ? ELogId.MAIL_JZJX : ELogId.MAIL_JZJX_DAY),
      keepRank123: true,
      ext: this.kind,
    });
  }
}

export class PfJZJXRankReward extends RewardPage {
  protected readonly kind = SEASON;
}

export class PfJZJXRankReward2 extends RewardPage {
  protected readonly kind = DAY;
}
