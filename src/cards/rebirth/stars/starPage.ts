/*
 * Holds the flow shared by the pages that give up one starred card for a price. A change of choice
 * goes through `pick`, which stores the card, rebuilds the list and redraws the altar before it
 * calls the subclass's `showDetails`. The main button hands the picked card to the subclass's
 * `go`, and `confirm` is there for it to check the price, ask and send.
 */
import { gui, gutil_char, type PendingRequest } from '@/game';
import { type ETileListView, fill, part, TapPage, type TileNode } from '@/ui';
import type { CostLineView } from '@/items/kit';
import type { Route } from '@/core/events/reply';
import { uiLink } from '@/shell/links/uiLink';
import { SMCardEvent } from '../../cardEvents';
import type { CampTabsView } from '../../kit';
import { cardStorage } from '../../store/cardStorage';
import type { SMCard } from '../../store/smCard';
import { askToGiveUp, cardsToGiveUp, drawChoice } from '../choosing';
import { showOnAltar } from '../showOnAltar';

const SOUL_SHOP_LINK = 3023;

/** A page on which the player picks one card of many stars and gives it up for a price. */
export abstract class StarPage extends TapPage {
  camps!: CampTabsView;
  grid!: ETileListView<SMCard>;
  cost!: CostLineView;

  protected card: SMCard | undefined;

  protected abstract isListed(card: SMCard): boolean;
  /** Draws what follows from the picked card. */
  protected abstract showDetails(): void;
  protected abstract go(card: SMCard): void;

  override init(): void {
    // Looks the picked card up again by its id, so that the page doesn't go on working with an
    // object that the store has since dropped or replaced.
    this.on([SMCardEvent.COMM_DELCARD, SMCardEvent.COMM_CARD_DIRTY], () =>
      this.pick(cardStorage.getCardByUid(this.card?.uniqueId ?? '')),
    );
    this.camps.show(() => this.pick(undefined, false));
    fill(this, {
      btnShop: () => uiLink.open(SOUL_SHOP_LINK),
      btnBack: () => (this.card ? this.go(this.card) : gui.tidTip('PFZSDRESETSTAR_1')),
    });
    this.onTap();
  }

  override onTap(): void {
    this.pick(undefined, false);
  }

  /** Checks the price, asks the player, and sends the request. */
  protected confirm<R extends Route>(card: SMCard, questionTid: string, send: () => PendingRequest<R>): void {
    // `cost` holds what `showDetails` last gave it, so this checks the price of the card on
    // display. The request is made inside the callback, which means nothing is sent before
    // `askToGiveUp` runs it.
    if (this.isWaiting || !this.cost.check()) return;
    askToGiveUp(card, () => this.waitFor(send()), { question: gutil_char(questionTid) });
  }

  /**
   * Picking or releasing a card keeps the scroll position. A change of camp or a tap on the page's
   * tab passes false, which starts the list anew with its effect.
   */
  private pick(card: SMCard | undefined, keepPos = true): void {
    // Must come before the grid is filled, because `drawCell` compares its card with this field to
    // mark the picked one.
    this.card = card;
    const items = cardsToGiveUp(this.camps.camp, (each) => this.isListed(each));
    this.grid.setRows(items, this.drawCell, { keepPos, effect: !keepPos });
    showOnAltar(part(this, 'altar'), card);
    fill(this, { tips: !card });
    this.showDetails();
  }

  private drawCell(cell: TileNode, card: SMCard): void {
    // A tap on the picked card releases it without a question, while a tap on another card picks
    // it only through `askToGiveUp`.
    drawChoice(cell, card, card === this.card, () =>
      card === this.card ? this.pick(undefined) : askToGiveUp(card, () => this.pick(card)),
    );
  }
}
