/*
 * Supplies sample data for the dialog of lent cards.
 */
import { gutil_char } from '@/game';
import { cardNameOf, cardRowOf } from '@/cards/cardValues';
import type { LayerExamples } from '@/ui/frame/base/layers';
import type { AssistCard } from './lyXinMoChallengeMyAssist';

/**
 * Pairs of a card id and a friend's name.
 */
const cards = [
  [6201, 'Han'],
  [4301, 'Guwei'],
  [5301, 'Mo'],
] as const;

const assistOf = ([id, fName]: (typeof cards)[number], num: number): AssistCard => ({
  name: cardNameOf(id),
  num,
  fName,
  type: gutil_char<string[]>('sameless_153')[cardRowOf(id)?.career ?? 0] ?? '',
  cardD: { id, lv: 60 },
});

export default {
  // `map` hands its index to assistOf as `num`, so card 4301 shows 1 among the borrowed and 0
  // among the lent, where it comes first.
  lyXinMoChallengeMyAssist: () => ({ borrowed: cards.map(assistOf), lent: cards.slice(1).map(assistOf) }),
} satisfies LayerExamples;
