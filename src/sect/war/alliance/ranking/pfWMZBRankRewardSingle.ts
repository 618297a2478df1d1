import { convertNum, gutil_char, gxls, sprintf_g } from '@/game';
import { type ETileListView, fill, TapPage } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { drawPrize, type Prize, prizesOfMail } from '@/modes/bosses/kit/prizeRow';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import type { RankBlock } from '@/social/ranking/rankData';

const TYPES = [ERankingType.WMZB_PERSON, ERankingType.WMZB_JM];
const SECTS = 1;

/** What the places of the fighters and of the sects bring, and where the player stands. */
export class PfWMZBRankRewardSingle extends TapPage {
  list!: ETileListView<Prize>;

  private index = 0;
  private readonly blocks = new Map<ERankingType, RankBlock>();
  private readonly bands = (gxls.getter.getYyzcBaseConfig().wmzbMail?.[0] ?? []).map(prizesOfMail);

  override init(_data?: unknown, index = 0): void {
    this.on(SJRankingEvent.GET_RANKING, ({ data }) => {
      for (const block of data.data ?? []) this.blocks.set(block.type, block);
      this.setSelf();
    });
    this.onTap(undefined, index);
  }

  override onTap(_data: unknown, index: number): void {
    this.index = index;
    this.list.setRows(this.bands[index] ?? [], drawPrize);
    const type = TYPES[index]!;
    if (!this.blocks.has(type)) sjRankingMgr.getRankingData([type], 0, 1, index === SECTS);
    this.setSelf();
  }

  private setSelf(): void {
    const isSect = this.index === SECTS;
    const block = this.blocks.get(TYPES[this.index]!);
    const { rank = 0, score = 0 } = (isSect ? block?.myJmRankData : block?.myRankData) ?? {};
    fill(this, {
      'selfRank/lbRank': sprintf_g(isSect ? 'LYWMZB_13' : 'LYWMZB_9', rank > 0 ? rank : gutil_char('sameless_163')),
      'selfRank/lbDamage': isSect ? sprintf_g('LYWMZB_14', score) : sprintf_g('LYWMZB_10', convertNum(score)),
    });
  }
}
