import { fill, type Node, Skeleton, type TileNode } from '@/ui';
import { nodelink } from '@/ui/frame/helpers/nodes';
import type { PartValue } from '@/ui/frame/helpers/parts';
import { cardStorage } from '../store/cardStorage';
import type { CardLike } from '../cardValues';

export type CardCell = Node | TileNode;

const AURA = 'spine/ui/cardAura';
export const AURA_FROM = 11;
export const GREAT_AURA_FROM = 13;

/** Like `fill`, but a part that the cell lacks is skipped. */
export function fillPresent(cell: CardCell, parts: Readonly<Record<string, PartValue>>): void {
  for (const [name, value] of Object.entries(parts)) {
    const node = nodelink(name, cell);
    if (node) fill(node, { '.': value });
  }
}

export const isResonating = ({ uniqueId }: CardLike): boolean =>
  uniqueId !== undefined && !!cardStorage.getCardByUid(uniqueId)?.isResonance;

/** The level label, which is tinted while the level comes from resonance. */
export const levelOf = (card: CardLike): PartValue => ({
  show: true,
  text: card.lv || '',
  color: isResonating(card) ? '#8FFFD2' : '#FFFFFF',
});

/** Plays the aura of a high star, or hides it. */
export function showAura(cell: CardCell, animation: string | false): void {
  const aura = nodelink('effect', cell, Skeleton);
  if (!aura) return;
  aura.node.active = !!animation;
  if (!animation) return;
  aura.path = AURA;
  if (aura.playing !== animation) aura.play(animation, true);
}
