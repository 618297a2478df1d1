/*
 * Gives the take-out dialog example data: slot 0 with the first card in resonance.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { smResonance } from './smResonance';

export default {
  lyDFGongMingUn: () => ({ idx: 0, uniqueId: smResonance.getCards()[0] }),
} satisfies LayerExamples;
