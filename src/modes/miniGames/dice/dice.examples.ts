import type { LayerExamples } from '@/ui/frame/base/layers';

export default { lyMATRewardPreview: { floor: 1 } } satisfies LayerExamples;
