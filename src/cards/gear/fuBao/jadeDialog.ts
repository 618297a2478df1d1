import { createDialog, type Node, UIBase } from '@/ui';
import { SMCardEvent } from '../../cardEvents';
import { cardMgr } from '../../cardMgr';
import { type Worn, wornIn } from '../equipment/slotRules';

export interface WornJade {
  cardUid: string;
  /** The slot's index, which is its number less one. */
  eType: number;
}

/** A dialog about a worn jade. It is drawn again whenever the server changes the card. */
export abstract class JadeDialog extends UIBase {
  content!: Node;
  protected place: WornJade = { cardUid: '', eType: 0 };
  protected abstract readonly tid: string;

  override init(place: WornJade): void {
    createDialog({ content: this.content, host: this, tid: this.tid });
    this.place = place;
    this.on(SMCardEvent.COMM_UPDATECARD, this.redraw);
    this.redraw();
  }

  protected get jade(): Worn | undefined {
    return wornIn(cardMgr.getCardByUuid(this.place.cardUid)?.equipment, this.place.eType + 1);
  }

  protected redraw(): void {
    const { jade } = this;
    if (jade) this.draw(jade);
  }

  protected abstract draw(jade: Worn): void;
}
