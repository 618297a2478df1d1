/*
 * Opens the reward layer on a fifth stage; turn 0 falls back to the first fortune's.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { stagesOf } from './fortune/fortuneRules';

export default {
  lyYunshiReward: () => ({ reward: stagesOf(0)[4]![0] }),
} satisfies LayerExamples;
