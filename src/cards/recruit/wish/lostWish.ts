import { getNumById, type Goods } from '@/game';
import type { PendingRequest } from '@/core/events/pendingRequest';
import { userMgr } from '@/player/userMgr';
import { cardStorage } from '../../store/cardStorage';
import { cardOfItem } from './wishRules';

/** How many of an item the player has. A card item counts the cards that it gives. */
function amountOf(item: number): number {
  const card = cardOfItem(item);
  return card ? cardStorage.getCardListByID(undefined, card.id).length : getNumById(item);
}

/** Works out the rewards of a draw whose reply was lost, from what the player has after the next login. */
export class LostWish {
  private _lost: { uid: string; num: number; before: [prize: Goods, amount: number][] } | undefined;

  /** `pool` holds what the draw can give. */
  watch(num: number, pool: readonly Goods[], pending: PendingRequest): void {
    const { uid } = userMgr;
    const before = pool.map((prize): [Goods, number] => [prize, amountOf(prize[0])]);
    this.forget();
    pending.onEnd(
      () => {},
      (rc) => {
        if (rc === undefined) this._lost = { uid, num, before };
      },
    );
  }

  forget(): void {
    this._lost = undefined;
  }

  /** One entry for each draw; none if no reply was lost, or if the draw never reached the server. */
  recover(): Goods[] {
    const lost = this._lost;
    this.forget();
    if (lost?.uid !== userMgr.uid) return [];
    return lost.before
      .flatMap(([[id, num], amount]) => {
        const times = Math.max(0, Math.floor((amountOf(id) - amount) / num));
        return Array.from({ length: Math.min(times, lost.num) }, (): Goods => [id, num]);
      })
      .slice(0, lost.num);
  }
}
