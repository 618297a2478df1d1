import type { LayerExamples } from '@/ui/frame/base/layers';
import { ETaskType } from './taskTypes';

export default {
  lyRenWuReward: { type: ETaskType.DAILY, idx: 4 },
  lyExploreTask: { id: 1 },
} satisfies LayerExamples;
