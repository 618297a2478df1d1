/*
 * Drives the two pages of the ranking screen, which both hand their settings to a shared ranking
 * list. They differ in what they hand over: the first shows players, the second the reward bands.
 */
import { gutil_char } from '@/game';
import { part, TapLayer, TapPage } from '@/ui';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { PfPaiHangBang } from '@/ranks/kit';
import { parserRankData } from '@/ranks/rankBands';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/ui/frame/base/layers' {
  // Gives the parameter types of the main screen as well as of this one; both may be opened
  // without any.
  interface Layers {
    lyXDZDMain: TapParams | void;
    lyXDZDRank: TapParams | void;
  }
}

const type = ERankingType.XDZD;

/** The result of the last contest, and what its places have earned. */
export class LyXDZDRank extends TapLayer {}

export class PfXDZDRank extends TapPage {
  override init(): void {
    part(this, 'pfPaiHangBang', PfPaiHangBang).setValue({ type, tips: gutil_char<string[]>('LYXDZDMRANK_1') });
  }

  /**
   * The list is set up once in init, while its data is refreshed at each tap on the page.
   */
  override onTap(): void {
    part(this, 'pfPaiHangBang', PfPaiHangBang).refreshData();
  }
}

export class PfXDZDRankReward extends TapPage {
  override init(): void {
    // The same bands serve as the rows of the list and, through ext, as its lookup data.
    const items = parserRankData(ELogId.MAIL_XDZD);
    part(this, 'pfPaiHangBang', PfPaiHangBang).setValue({
      type,
      subType: 1,
      items,
      ext: { bands: items },
      keepRank123: true,
      tips: gutil_char<string[]>('LYXDZDMRANK_2'),
      tipsXPos: [-255, -15],
    });
  }
}
