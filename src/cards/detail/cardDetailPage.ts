import { TapPage } from '@/ui';
import { SMCardEvent } from '../cardEvents';
import { cardMgr } from '../cardMgr';
import type { SMCard } from '../store/smCard';

/** A page of the card details. It follows the shown card, and is drawn again whenever the server changes that card. */
export abstract class CardDetailPage extends TapPage<{ cardUid?: string }> {
  /** The shown card; it is set before the first `draw`. */
  protected card!: SMCard;

  override init({ cardUid }: { cardUid?: string } = {}): void {
    this.on(SMCardEvent.DETAIL_TO_ATTR, this.take);
    this.on(SMCardEvent.COMM_UPDATECARD, (uniqueIds) => {
      if (uniqueIds.includes(this.card?.uniqueId)) this.draw();
    });
    // A page that loads late must show the card that the player has moved on to.
    this.take(cardMgr.detailCard || cardUid || '');
  }

  private take(uniqueId: string): void {
    const card = cardMgr.getCardByUuid(uniqueId);
    if (!card) return;
    this.onCardChange(card);
    this.card = card;
    this.draw();
  }

  /** Drops what belongs to the previous card, which is still `this.card`. */
  protected onCardChange(_next: SMCard): void {}

  protected abstract draw(): void;
}
