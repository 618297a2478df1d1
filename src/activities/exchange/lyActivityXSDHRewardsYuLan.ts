import { EXlsName, goodsOf, gutil_char, gxls } from '@/game';
import { createDialog, type ETileListView, type Node, part, UIBase } from '@/ui';
import { drawPrize, type Prize } from '@/modes/bosses/kit/prizeRow';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { exchangeThemes, rewardBandsOf } from './exchangeThemes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The id of a rotation. */
    lyActivityXSDHRewardsYuLan: { id?: number };
  }
}

/** The rewards of a theme's ranking, with what the player's own rank would earn. */
export class LyActivityXSDHRewardsYuLan extends UIBase {
  content!: Node;
  list!: ETileListView<Prize>;

  private id = 0;

  override init({ id = 0 }: { id?: number }): void {
    this.id = id;
    createDialog({ content: this.content, host: this, tid: 'sameless_39' });
    this.on([ActivityEvent.GET_ACTIVITY, NormalActivityEvent.CHANGE], this._initBase);
    this.on(SJRankingEvent.GET_RANKING, ({ body, data }) => {
      const own = data.data?.find(({ type }) => type === this.theme?.rankingType);
      if (own && !body.start) this.showOwn(own.myRankData?.rank);
    });
    this.showOwn();
    this._initBase();
  }

  private get theme() {
    return exchangeThemes[this.id];
  }

  private get bands() {
    return gxls.getter.getByIdAndName(EXlsName.TXT_LOG, this.theme?.mail)?.rankingReward ?? [];
  }

  private _initBase(): void {
    const { theme } = this;
    if (!theme) return;
    sjRankingMgr.getRankingData([theme.rankingType], 0, 2);
    const prizes = rewardBandsOf(this.bands).map(({ rank, preRank, reward }) => ({
      desc: preRank ? `${preRank}-${rank}` : String(rank),
      rank: preRank ? 0 : rank,
      goods: goodsOf(reward),
    }));
    this.list.setRows(prizes, drawPrize, { keepPos: true });
  }

  private showOwn(rank = 0): void {
    const isRanked = rank > 0;
    drawPrize(part(this, 'myItem'), {
      desc: isRanked ? String(rank) : gutil_char('LYZMDC_15'),
      rank,
      goods: (isRanked && gxls.getter.getRewardByRank(this.bands, rank)) || [],
    });
  }
}
