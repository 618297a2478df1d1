/*
 * Gives sample opening arguments for three magatama layers, each built from the first card of the
 * team. The entries are functions, so the card is looked up when an example is made, not on
 * import.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { teamFirst } from '../kit/teamFirst';
import { pairAt } from './ownMagatama';

const wearer = () => teamFirst()[0].card;

export default {
  lyGouYuMain: () => ({ idx: 0, data: { cardUid: wearer().uniqueId } }),
  lySMCardGouYuList: () => ({ uniqueId: wearer().uniqueId, slotIdx: 2, itemIdx: 2 }),
  // The assertion needs the first card to wear two pieces in slot 1 that form a known pair.
  lySkillDetailGouYu: () => ({ ext: pairAt(wearer(), 1)! }),
} satisfies LayerExamples;
