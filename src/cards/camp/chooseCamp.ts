import { gui } from '@/game';
import { SMCardEvent } from '../cardEvents';
import { cardMgr } from '../cardMgr';
import { CAMPTYPE } from '../cardTypes';
import type { SMCard } from '../store/smCard';

/** Opens a saint's choice of camp, as a preview if the card is not the player's. Other cards have no choice. */
export function chooseCamp(card: SMCard): void {
  if (card.camp !== CAMPTYPE.SHENG) return;
  const { id, uniqueId, subCamp } = card;
  const isOwn = cardMgr.getCardByUuid(uniqueId) === card;
  cardMgr.tempFirstCardsReds = cardMgr.tempFirstCardsReds.filter((each) => each !== uniqueId);
  cardMgr.emit(SMCardEvent.FIRST_SAINT_SEEN, uniqueId);
  gui.openLayer('lySMCardCampSelect', { cardID: id, camp: subCamp, cardUid: isOwn ? uniqueId : undefined });
}
