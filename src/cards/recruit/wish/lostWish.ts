import { getNumById, type Goods } from '@/game';
import type { PendingRequest } from '@/core/events/pendingRequest';
import { userMgr } from '@/player/userMgr';
import { cardStorage } from '../../store/cardStorage';
import { LostReply } from '../lostReply';
import { cardOfItem } from './wishRules';

/** How many of an item the player has. A card item counts the cards that it gives. */
function amountOf(item: number): number {
  const card = cardOfItem(item);
  return card ? cardStorage.getCardListByID(undefined, card.id).length : getNumById(item);
}

interface Before {
  uid: string;
  num: number;
  held: [prize: Goods, amount: number][];
}

/** Works out the rewards of a draw whose reply was lost, from what the player has after the next login. */
export class LostWish extends LostReply<Before> {
  /** `pool` holds what the draw can give. */
  watch(num: number, pool: readonly Goods[], pending: PendingRequest): void {
    const held = pool.map((prize): [Goods, number] => [prize, amountOf(prize[0])]);
    this.keep({ uid: userMgr.uid, num, held }, pending);
  }

  /** One entry for each draw; none if no reply was lost, or if the draw never reached the server. */
  recover(): Goods[] {
    const lost = this.take();
    if (lost?.uid !== userMgr.uid) return [];
    return lost.held
      .flatMap(([[id, num], amount]) => {
        const times = Math.max(0, Math.floor((amountOf(id) - amount) / num));
        return Array.from({ length: Math.min(times, lost.num) }, (): Goods => [id, num]);
      })
      .slice(0, lost.num);
  }
}
