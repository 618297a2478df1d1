import { EXlsName, gutil_char, rowsOf } from '@/game';
import { part, TapLayer, TapPage } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { PfPaiHangBang } from '@/ranks/kit';
import { bandsOfRows } from '@/ranks/rankBands';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyYFYKRanking: TapParams | void;
  }
}

/** The week's rankings of players and of sects, each with its prizes. */
export class LyYFYKRanking extends TapLayer {}

abstract class Page extends TapPage {
  protected get ranking(): PfPaiHangBang {
    return part(this, 'pfPaiHangBang', PfPaiHangBang);
  }

  override onTap(): void {
    this.ranking.refreshData();
  }
}

export class PfYFYKRank extends Page {
  override init(): void {
    this.ranking.setValue({ type: ERankingType.YFYK, tips: gutil_char<string[]>('LYYFYKRANKING_7') });
  }
}

export class PfYFYKSectRank extends Page {
  override init(): void {
    this.ranking.setValue({ type: ERankingType.YFYK_JM, tips: gutil_char<string[]>('LYYFYKRANKING_8') });
  }
}

abstract class PrizePage extends Page {
  protected abstract readonly type: ERankingType;
  /** Marks the rows of the table that pay this ranking. */
  protected abstract readonly prizes: number;

  override init(): void {
    const bands = bandsOfRows(rowsOf(EXlsName.YFYK_RANK_REWARD).filter(({ type }) => type === this.prizes));
    this.ranking.setValue({
      type: this.type,
      subType: 1,
      tips: gutil_char<string[]>('LYXDZDMRANK_2'),
      tipsXPos: [-287, -15],
      items: bands,
      keepRank123: true,
      ext: { bands },
    });
  }
}

export class PfYFYKRankReward extends PrizePage {
  protected readonly type = ERankingType.YFYK;
  protected readonly prizes = 1;
}

export class PfYFYKSectRankReward extends PrizePage {
  protected readonly type = ERankingType.YFYK_JM;
  protected readonly prizes = 2;
}
