import type { PendingRequest } from '@/core/events/pendingRequest';
import type { RecruitResult } from '../../cardEvents';
import { cardStorage } from '../../store/cardStorage';

type Request = Pick<RecruitResult, 'id' | 'num' | 'curIdx'>;

/** Works out the result of a draw whose reply was lost, from the cards that the next login brings. */
export class LostDraw {
  /** `held` maps the unique ids of the cards before the draw to their card ids. */
  private _lost: { request: Request; held: Map<string, number> } | undefined;

  watch(request: Request, pending: PendingRequest): void {
    const held = heldCards();
    this.forget();
    pending.onEnd(
      () => {},
      (rc) => {
        if (rc === undefined) this._lost = { request, held };
      },
    );
  }

  forget(): void {
    this._lost = undefined;
  }

  /** Returns nothing if no reply was lost, or if the draw never reached the server. */
  recover(): RecruitResult | undefined {
    if (!this._lost) return undefined;
    const { request, held } = this._lost;
    this.forget();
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
