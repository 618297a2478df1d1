/*
 * Sample data for three duel layers, the last showing cards of the starting deck.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { STARTING_DECK } from './duelCards';

export default {
  lyTDPBag: { data: { enemyId: 6 } },
  lyTDPMain: { enemyId: 6, enemyName: '---' },
  lyTDPDetail: { ids: STARTING_DECK, idx: 0 },
} satisfies LayerExamples;
