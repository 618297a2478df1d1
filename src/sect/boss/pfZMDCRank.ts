import { gutil_char } from '@/game';
import { TapPage } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { columnTitles, type PfPaiHangBang, rankingHeader2Txts } from '@/ranks/kit';
import { zongMenMgr } from '../zongMenMgr';

const LAST_WEEK = 1;

export class PfZMDCRank extends TapPage<unknown, number> {
  ranking!: PfPaiHangBang;

  override init(_data: unknown, index = 0, boss = 1): void {
    this.show(index, boss);
  }

  override onTap(_data: unknown, index: number, boss: number): void {
    this.show(index, boss);
  }

  private show(index: number, boss: number): void {
    this.ranking.setValue({
      type: ERankingType.JM_DC,
      subType: index + 1,
      tips: columnTitles(rankingHeader2Txts(ERankingType.JM_DC)),
      emptyText: gutil_char('ZMDC_NOBODY'),
      sendCB: (start, stop) => zongMenMgr.getDcRanking(boss, start, stop, index === LAST_WEEK),
    });
  }
}
