/*
 * Runs the page that moves a card's stars to another card. `StarPage` picks the card and calls
 * `showDetails`, which redraws the preview, the price and the count of materials. `pickMaterial`
 * opens the picker, whose callback stores the chosen ids and redraws. `go` sends the card's own
 * id, followed by those ids, once their number is exact.
 */
import { gui } from '@/game';
import { fill, part } from '@/ui';
import { cardMgr } from '../../cardMgr';
import { littleCardNodeShow, setInfoLittleCard } from '../../cells';
import { mayGiveUp } from '../../spend/cardFilter';
import type { SMCard } from '../../store/smCard';
import { replacementOf } from '../returns';
import { showOnAltar } from '../showOnAltar';
import { StarPage } from './starPage';

/** Moves a card's stars and level to another card, of which the player gives up some copies. */
export class PfZSDReplace extends StarPage {
  private _cardSpends: string[] = [];
  /** The card that the materials were picked for. */
  private _spendsFor: SMCard | undefined;

  protected override isListed(card: SMCard): boolean {
    return !!replacementOf(card);
  }

  protected override showDetails(): void {
    const { card } = this;
    // The choice outlasts a redraw only while the same card object stays picked, and ids that no
    // longer find a card drop out. Any other card starts with no materials.
    this._cardSpends = card === this._spendsFor ? this._cardSpends.filter((id) => cardMgr.getCardByUuid(id)) : [];
    const { spend = [], count = 0 } = (card && replacementOf(card)) ?? {};
    const material = cardMgr.getCardByUuid(this._cardSpends[0] ?? '');
    // The first material decides which card is previewed, and the picked card gives the stars: a
    // 10-star card and a material with id 7 show card 7 with 10 stars.
    const result = card && material && { id: material.id, star: card.star };
    const typeCard = part(this, 'typeCard');
    if (result) setInfoLittleCard(typeCard, result);
    else littleCardNodeShow(typeCard, false);
    showOnAltar(part(this, 'nextAltar'), result);
    this.cost.show(spend);
    // With no card picked, `count` is 0, and `|| 1` keeps the progress from dividing by zero. One
    // material out of two gives the text 1/2 and a progress of 0.5.
    fill(this, {
      costBg: !!card,
      add: !result,
      typeCard: () => this.pickMaterial(),
      extra: {
        show: !!card,
        progress: this._cardSpends.length / (count || 1),
        text: `${this._cardSpends.length}/${count}`,
      },
    });
  }

  private pickMaterial(): void {
    const { card } = this;
    const replacement = card && replacementOf(card);
    if (!replacement) {
      gui.tidTip('PFZSDREPLACE_5');
      return;
    }
    gui.openLayer('lyCardSelectSpend4', {
      list: cardMgr.getCardUids(0, (each) => replacement.accepts(each) && mayGiveUp(each)),
      hasSelectList: this._cardSpends,
      conditionNum: replacement.count,
      cb: (picked) => {
        this._cardSpends = picked;
        // Must be set before the redraw, or `showDetails` could take the new ids for another
        // card's materials and throw them away.
        this._spendsFor = card;
        this.showDetails();
      },
    });
  }

  protected override go(card: SMCard): void {
    const cardSpends = [card.uniqueId, ...this._cardSpends];
    if (this._cardSpends.length !== replacementOf(card)?.count) gui.tidTip('PFZSDREPLACE_2');
    else this.confirm(card, 'PFZSDREPLACE_0', () => cardMgr.disPlaceStar({ cardSpends }));
  }
}
