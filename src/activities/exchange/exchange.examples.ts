import type { LayerExamples } from '@/ui/frame/base/layers';

export default {
  lyActivityXSDHRewardsYuLan: { id: 2 },
} satisfies LayerExamples;
