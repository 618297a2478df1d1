import { thisHour } from '@/game';
import { type ETileListView, type Node, TapPage, type TileNode } from '@/ui';
import type { ERankingType } from '@/core/constants/rankings';
import { RankPages } from '@/ranks/kit';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import type { RankRow } from '@/social/ranking/rankData';
import { AccountEvent } from '@/startup/account/accountEvents';

const SECTS = 1;

/** A ranking of players on the first tab and one of sects on the second, each with the player's own place below. */
export abstract class RankListPage extends TapPage {
  list!: ETileListView<Partial<RankRow>>;
  own!: Node;

  /** The ranking of the players, then that of the sects. */
  protected abstract readonly types: readonly ERankingType[];
  protected abstract drawPlace(cell: TileNode | Node, row: Partial<RankRow>): void;

  private _index = 0;
  private _rankings: RankPages[] = [];

  override init(_data?: unknown, index = 0): void {
    this._rankings = this.types.map(
      (type, tab) =>
        new RankPages(type, (start, stop) => sjRankingMgr.getRankingData([type], start, stop, tab === SECTS)),
    );
    this.on(SJRankingEvent.GET_RANKING, (reply) => {
      if (this._rankings[this._index]!.take(reply)) this.show();
    });
    this.on(AccountEvent.LOGIN, this.readAnew);
    this.followTime(thisHour, this.readAnew);
    this.onTap(undefined, index);
  }

  private readAnew(): void {
    const pages = this._rankings[this._index]!;
    if (!pages.hasFurtherPages) pages.request();
  }

  override onTap(_data: unknown, index: number): void {
    this._index = index;
    const pages = this._rankings[index]!;
    if (!pages.isLoaded) pages.request();
    this.show();
  }

  protected get isSect(): boolean {
    return this._index === SECTS;
  }

  protected drawOwn(row: Partial<RankRow>): void {
    this.drawPlace(this.own, row);
  }

  private show(): void {
    const pages = this._rankings[this._index]!;
    const { rows } = pages;
    this.list.setRows(
      pages.isLoaded ? rows : undefined,
      (cell, row, at) => {
        this.drawPlace(cell, row);
        if (at === rows.length - 1) pages.requestMore();
      },
      { keepPos: true },
    );
    this.own.active = pages.isLoaded;
    this.drawOwn(pages.own ?? {});
  }
}
