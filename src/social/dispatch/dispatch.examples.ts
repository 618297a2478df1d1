import type { LayerExamples } from '@/ui/frame/base/layers';

export default { lyMissionsShenMo: { taskId: 'mission-1' } } satisfies LayerExamples;
