import { game } from '@/engine/game';
import { cardStorage } from './cardStorage';
import type { SMCard } from './smCard';

const CARDS_A_FRAME = 25;

let waiting: SMCard[] = [];

function computeSome(): void {
  for (const card of waiting.splice(0, CARDS_A_FRAME)) card.updateAttr();
  if (!waiting.length) game.off('after-update', computeSome);
}

/** Computes every own card's power over the next frames, so that sorting by it doesn't stall the card screen. */
export function warmUpCards(): void {
  waiting = cardStorage.getCardMap().filter(() => true);
  game.off('after-update', computeSome);
  game.on('after-update', computeSome);
}
