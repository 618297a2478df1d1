import { ETaskType } from '@/social/tasks/taskTypes';
import type { LayerExamples } from '@/ui/frame/base/layers';

export default {
  lyNewSeverGiftReward: { taskType: ETaskType.SEVEN_DAY },
} satisfies LayerExamples;
