import type { ERankingType } from '@/core/constants/rankings';
import { gd } from '@/core/data/gd';
import type { PendingRequest } from '@/core/events/pendingRequest';
import type { RankBlock, RankRow } from '@/social/ranking/rankData';
import type { RankReply } from '../rankTypes';

const MAX_ROWS = 100;
const GUARD_MS = 1000;

/** The pages of one ranking that a screen has received. */
export class RankPages {
  private block: RankBlock | undefined;
  private isComplete = false;
  private guardedUntil = 0;
  private pending: PendingRequest | undefined;

  constructor(
    readonly type: ERankingType,
    private readonly send: (start: number, stop: number) => PendingRequest | void,
    private readonly pageSize = 20,
  ) {}

  get isLoaded(): boolean {
    return !!this.block;
  }
  get rows(): readonly RankRow[] {
    return this.block?.ranking ?? [];
  }
  get hasFurtherPages(): boolean {
    return this.rows.length > this.pageSize;
  }
  get own(): RankRow | undefined {
    return this.block?.myRankData ?? this.block?.myJmRankData;
  }

  request(start = 0): void {
    this.pending = this.send(start, start + this.pageSize - 1) || undefined;
  }

  /** Requests the next page if there is one, at most once a second. */
  requestMore(): void {
    const { length } = this.rows;
    if (!this.block || this.isComplete || length >= MAX_ROWS || gd.sysTs < this.guardedUntil) return;
    this.guardedUntil = gd.sysTs + GUARD_MS;
    this.request(length);
  }

  /** Takes a reply if it is this list's first or next page; other screens ask for single rows of the same ranking. */
  take({ body: { types = [], start = 0, stop = 0 }, data }: RankReply): boolean {
    // Another list of the same type may have asked.
    if (this.pending && !(this.pending.isOpen && this.pending.isSent)) return false;
    const isOwnPage = stop - start + 1 === this.pageSize && (start === 0 || start === this.rows.length);
    const block = data.data?.find(({ type }) => type === this.type);
    if (!isOwnPage || !types.includes(this.type) || !block) return false;
    const page = structuredClone(block.ranking ?? []);
    this.block = { ...structuredClone(block), ranking: start ? [...this.rows, ...page] : page };
    this.isComplete = page.length < this.pageSize;
    this.guardedUntil = 0;
    return true;
  }

  /** Counts likes for a player, in the list and in the own row. */
  userLisrAdd(uid: string | undefined, num = 1): void {
    for (const row of [...this.rows, this.own])
      if (row && row.userInfo?.uid === uid) row.data = { ...row.data, like: (row.data?.like ?? 0) + num };
    this.guardedUntil = 0;
  }
}
