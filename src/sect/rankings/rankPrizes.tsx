import { thisHour } from '@/game';
import { fill, part, TapPage } from '@/ui';
import { ETileListView, full, ink, Panel, ref, Text } from '@/ui/kit';
import type { ERankingType } from '@/core/constants/rankings';
import { drawPrize, type Prize, PrizeList, prizesOfMail } from '@/modes/bosses/kit/prizeRow';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import type { RankBlock } from '@/social/ranking/rankData';

const SECTS = 1;

interface Ranking {
  type: ERankingType;
  /** The TXT_LOG row of the mail that pays the ranks. */
  mail: number;
}

/** What each rank brings, and the rank that the player or the sect has now. Its prefab is a `RankPrizesSheet`. */
export abstract class RankPrizesPage extends TapPage {
  list!: ETileListView<Prize>;

  /** The members' ranking, then that of the sects. */
  protected abstract readonly rankings: readonly Ranking[];
  protected abstract ownTexts(rank: number, score: number, isSect: boolean): { rank: string; score: string };

  private _index = 0;
  private readonly _blocks = new Map<ERankingType, RankBlock>();

  override init(_data?: unknown, index = 0): void {
    this.on(SJRankingEvent.GET_RANKING, ({ data }) => {
      for (const block of data.data ?? []) this._blocks.set(block.type, block);
      this.showOwn();
    });
    this.followTime(thisHour, this.ask);
    this.onTap(undefined, index);
  }

  override onTap(_data: unknown, index: number): void {
    this._index = index;
    const { type, mail } = this.rankings[index]!;
    this.list.setRows(prizesOfMail(mail), drawPrize);
    this.showOwn();
    if (!this._blocks.has(type)) this.ask();
  }

  private ask(): void {
    sjRankingMgr.getRankingData([this.rankings[this._index]!.type], 0, 1, this._index === SECTS);
  }

  private showOwn(): void {
    const isSect = this._index === SECTS;
    const block = this._blocks.get(this.rankings[this._index]!.type);
    const { rank = 0, score = 0 } = (isSect ? block?.myJmRankData : block?.myRankData) ?? {};
    fill(part(this, 'selfRank'), block ? this.ownTexts(rank, score, isSect) : { rank: '', score: '' });
  }
}

export const RankPrizesSheet = ({ name, page: Page }: { name: string; page: new () => RankPrizesPage }) => (
  <node name={name} {...full}>
    <Page list={ref('list', ETileListView)} />
    <PrizeList top={8} bottom={84} />
    <Panel ground="inset" name="selfRank" bottom={6} width={580} height={66}>
      <Text name="rank" x={-140} color={ink.darkTitle} bold width={270} height={40} />
      <Text name="score" x={140} color={ink.darkTitle} bold width={270} height={40} />
    </Panel>
  </node>
);
