/*
 * Shows the ladder's prizes by place and the player's own rank with its reward. The own row is
 * first drawn as unranked, then redrawn when the ranking arrives. The listener is set before the
 * request is sent.
 */
import { gutil_char, sprintf_g } from '@/game';
import { type ETileListView, fill, part, TapPage } from '@/ui';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { GoodsRowView } from '@/items/kit';
import { drawPrize, type Prize, prizesOfMail } from '@/modes/bosses/kit/prizeRow';
import { parserRankData, rewardsOfRank } from '@/ranks/rankBands';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { settlementText } from './lyXLDCRank';

const TYPE = ERankingType.XLDC;

/** What each place of the ladder earns, and what the player would get now. */
export class PfXLDCRankRewardSingle extends TapPage {
  list!: ETileListView<Prize>;

  override init(): void {
    fill(this, { settlement: settlementText() });
    this.list.setRows(prizesOfMail(ELogId.MAIL_XLDC), drawPrize);
    this.on(SJRankingEvent.GET_RANKING, ({ data: { data: blocks = [] } }) => {
      // The answer can hold several rankings; without a block for this one the row stays as it is.
      const block = blocks.find(({ type }) => type === TYPE);
      if (block) this.showOwn(block.myRankData?.rank);
    });
    this.showOwn();
    this.onTap();
  }

  override onTap(): void {
    sjRankingMgr.getRankingData([TYPE], 0, 1);
  }

  private showOwn(rank = 0): void {
    // The same mail id feeds the prize list above, so both show the same rewards.
    const bands = parserRankData(ELogId.MAIL_XLDC);
    fill(this, { 'own/rank': sprintf_g('LYXLDC_1', rank > 0 ? rank : gutil_char('sameless_163')) });
    part(this, 'own/items', GoodsRowView).show(rewardsOfRank(TYPE, rank, { bands }));
  }
}
