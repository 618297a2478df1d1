/*
 * Opens the choice dialog with five sample goods, the second already chosen.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';

const optionalReward = [1101, 1102, 3001, 3002, 3003].map((id) => ({ id, num: 5 }));

export default {
  lyActivityCangBaoChoose: { idx: 0, optionalReward, chooseData: optionalReward[1]!, surecb: () => {} },
} satisfies LayerExamples;
