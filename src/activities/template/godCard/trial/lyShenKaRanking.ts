import { gutil_char } from '@/game';
import { type ETapButtonGroup, UIBase, UIType } from '@/ui';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { columnTitles, type PfPaiHangBang } from '@/ranks/kit';
import { parserRankData } from '@/ranks/rankBands';
import { rankViews } from './rankViews';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenKaRanking: void;
  }
}

const REWARDS = 1;

/** The best scores of the trial, and what their places earn when the event ends. */
export class LyShenKaRanking extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tabs!: ETapButtonGroup;
  panel!: PfPaiHangBang;

  override init(): void {
    this.tabs.setTabs(['LYSHENKARANKING_0', 'LYSHENKARANKING_1'].map(gutil_char), (index) => this.show(index));
  }

  private show(index: number): void {
    const bands = index === REWARDS ? parserRankData(ELogId.MAIL_SHEN_KA_TRIAL) : undefined;
    this.panel.setValue({
      ...{ type: ERankingType.SHEN_KA_TRIAL, subType: index, prefaprefab: rankViews[index] },
      tips: bands ? gutil_char<string[]>('LYXDZDMRANK_2') : columnTitles(gutil_char('LYSHENKARANKING_2')),
      ...(bands && { tipsXPos: [-287, -15], items: bands, ext: { bands } }),
    });
  }
}
