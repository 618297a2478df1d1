import { gutil_char, sprintf_g } from '@/game';
import { type ETileListView, fill, TapPage } from '@/ui';
import { getRankingData } from '@/config/lookups/tableRows';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { drawPrize, type Prize } from '@/modes/bosses/kit/prizeRow';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import type { RankBlock } from '@/social/ranking/rankData';

const PAGES = [
  { type: ERankingType.GUILD_BATTLE_PERSONAL, mail: ELogId.MAIL_GUILD_BATTLE_PERSONAL },
  { type: ERankingType.GUILD_BATTLE, mail: ELogId.MAIL_GUILD_BATTLE },
];

const bandsOf = (mail: ELogId): Prize[] =>
  getRankingData(mail).map(({ rankMin, rankMax, rewards }) => ({
    desc: rankMin === rankMax ? String(rankMin) : `${rankMin}-${rankMax}`,
    rank: rankMin,
    goods: rewards,
  }));

/** What each rank brings, and the rank that the player or the sect has now. */
export class LyGuildFightRewardSingle extends TapPage {
  list!: ETileListView<Prize>;

  private _index = 0;
  private readonly _bands = PAGES.map(({ mail }) => bandsOf(mail));
  private readonly _blocks = new Map<ERankingType, RankBlock>();

  override init(_data?: unknown, index = 0): void {
    this.on(SJRankingEvent.GET_RANKING, ({ data }) => {
      for (const block of data.data ?? []) this._blocks.set(block.type, block);
      this.showOwn();
    });
    this.onTap(undefined, index);
  }

  override onTap(_data: unknown, index: number): void {
    this._index = index;
    this.list.setRows(this._bands[index]!, drawPrize);
    this.showOwn();
    const { type } = PAGES[index]!;
    if (!this._blocks.has(type)) sjRankingMgr.getRankingData([type], 0, 1, type === ERankingType.GUILD_BATTLE);
  }

  private showOwn(): void {
    const block = this._blocks.get(PAGES[this._index]!.type);
    const { rank = 0, score = 0 } = (this._index ? block?.myJmRankData : block?.myRankData) ?? {};
    fill(this, {
      'own/rank': sprintf_g('LYGUILDFIGHT_101', rank === -1 ? gutil_char('LYGUILDFIGHT_103') : rank),
      'own/score': sprintf_g('LYGUILDFIGHT_102', score),
    });
  }
}
