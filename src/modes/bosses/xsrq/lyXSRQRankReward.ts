import { EXlsName, goodsOf, gutil_char, gxls } from '@/game';
import { createDialog, type ETileListView, type Node, part, UIBase } from '@/ui';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { drawPrize, type Prize, prizeOfBand } from '../kit/prizeRow';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXSRQRankReward: void;
  }
}

const mailOf = (id: ELogId) => gxls.getter.getByIdAndName(EXlsName.TXT_LOG, id);
const bands = () => mailOf(ELogId.MAIL_XSRQ_RANKING)?.rankingReward ?? [];

/** The lucky prize, the rewards by rank, and what the player's rank would earn. */
export class LyXSRQRankReward extends UIBase {
  content!: Node;
  SV!: ETileListView<Prize>;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'BOSS_RANK_REWARDS' });
    const lucky = { desc: gutil_char('XSRQ_LUCKY'), goods: goodsOf(mailOf(ELogId.MAIL_XSRQ_LUCKY)?.reward) };
    const ranks = bands()
      .map(([reward, rankMax], index, all) => ({ reward, rankMax, rankMin: (all[index - 1]?.[1] ?? 0) + 1 }))
      .filter(({ reward }) => reward);
    this.SV.setRows(ranks.length ? [lucky, ...ranks.map(prizeOfBand)] : [], drawPrize);

    this.on(SJRankingEvent.GET_RANKING, ({ data }) => {
      const block = data.data?.find(({ type }) => type === ERankingType.XSRQ);
      if (block) this.showOwn(block.myRankData?.rank);
    });
    // The own row stays blank until a reply tells the rank. If the ranking behind is still loading, its reply does.
    drawPrize(part(this, 'myItem'), { desc: '', goods: [] });
    this.waitFor(sjRankingMgr.getRankingData([ERankingType.XSRQ], 0, 3), undefined, (rc) => {
      if (rc !== undefined) drawPrize(part(this, 'myItem'), { desc: gutil_char('XSRQ_RANK_UNKNOWN'), goods: [] });
    });
  }

  private showOwn(rank = 0): void {
    const desc = rank > 0 ? String(rank) : gutil_char('sameless_163');
    drawPrize(part(this, 'myItem'), { desc, rank, goods: gxls.getter.getRewardByRank(bands(), rank) ?? [] });
  }
}
