import { fill, type Node, part, stopTweens, tween } from '@/ui';
import { cardNameOf } from '../cardValues';
import { smUpdateUIForStar } from '../cells';
import { FigureView } from '../kit';

/** Puts a card on an `Altar` with a flare of light, or empties it. */
export function showOnAltar(altar: Node, card: { id: number; star: number } | undefined): void {
  part(altar, 'figure', FigureView).show(card?.id);
  const flare = part(altar, 'flare');
  stopTweens(flare);
  flare.opacity = card ? 255 : 0;
  tween(flare).to(0.6, { opacity: 0 }).start();
  fill(altar, { unknown: !card, plate: !!card, tName: card ? cardNameOf(card.id) : '' });
  smUpdateUIForStar({ star: card?.star ?? 0, starParent: part(altar, 'stars'), scale: 1.6 });
}
