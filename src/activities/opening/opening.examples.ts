import { ETaskType } from '@/social/tasks/taskTypes';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { DrawType } from '../normal/normalData';

export default {
  lyNewSeverGiftReward: { taskType: ETaskType.SEVEN_DAY },
  lyXSCrazyDraw: { type: DrawType.crazy },
} satisfies LayerExamples;
