import type { PendingRequest } from '@/core/events/pendingRequest';
import type { RecruitResult } from '../../cardEvents';
import { cardStorage } from '../../store/cardStorage';
import { LostReply } from '../lostReply';

type Request = Pick<RecruitResult, 'id' | 'num' | 'curIdx'>;

interface Before {
  request: Request;
  /** The card ids by unique id. */
  held: Map<string, number>;
}

/** Works out the result of a draw whose reply was lost, from the cards that the next login brings. */
export class LostDraw extends LostReply<Before> {
  watch(request: Request, pending: PendingRequest): void {
    this.keep({ request, held: heldCards() }, pending);
  }

  /** Returns nothing if no reply was lost, or if the draw never reached the server. */
  recover(): RecruitResult | undefined {
    const lost = this.take();
    if (!lost) return undefined;
    const { request, held } = lost;
    const drawn = [...heldCards()].filter(([uniqueId]) => !held.has(uniqueId)).slice(0, request.num);
    if (!drawn.length) return undefined;
    const known = new Set(held.values());
    const firstCards = drawn.map(([, id]) => id).filter((id) => !known.has(id));
    return { ...request, newCards: drawn.map(([uniqueId]) => uniqueId), firstCards, reward: [] };
  }
}

function heldCards(): Map<string, number> {
  const held = new Map<string, number>();
  cardStorage.getCardMap().forEach(({ id }, uniqueId) => void held.set(uniqueId, id));
  return held;
}
