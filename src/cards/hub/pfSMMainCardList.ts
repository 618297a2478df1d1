/*
 * Fills the card page with the unique ids that listedCards returns for a camp and opens a card's
 * details on a tap. LySMMain calls openDetail too, for links that name a card by its place in the
 * list.
 */
import { gui } from '@/game';
import { fill, type TileNode } from '@/ui';
import { cardMgr } from '../cardMgr';
import { setInfoBigCard } from '../cells';
import { hasCardDot } from '../redPoints/hubDots';
import { listedCards } from '../sortCard';
import { CardPage } from './cardPage';

/** The player's cards, by unique id. */
export class PfSMMainCardList extends CardPage<string> {
  protected override listItems(camp: number): string[] {
    return listedCards(camp);
  }

  protected override drawItem(cell: TileNode, uniqueId: string): void {
    const card = cardMgr.getCardByUuid(uniqueId);
    // A card can leave the player's store after its id was listed.
    if (!card) return;
    setInfoBigCard(cell, card);
    fill(cell, { nRedNode: hasCardDot(card), '.': () => this.openDetail(uniqueId, 0) });
  }

  /** Opens a card's details on a tab. */
  openDetail(uniqueId: string | undefined, idx: number | undefined): void {
    const card = cardMgr.getCardByUuid(uniqueId ?? '');
    // The details get a copy of the list, so the two layers don't share an array.
    if (card) gui.openLayer('lySMCardDetail', { idx, card, items: [...this.items] });
  }
}
