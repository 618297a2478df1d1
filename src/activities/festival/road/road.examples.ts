/*
 * Gives the walk layer sample parameters, with the first level's id.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { levelRows } from './roadRules';

export default {
  lyFestivalActivityYunYou: () => ({ id: levelRows()[0]!.id }),
} satisfies LayerExamples;
