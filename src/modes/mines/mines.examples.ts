import type { LayerExamples } from '@/ui/frame/base/layers';

export default {
  lyYuKuangDetail: { ksId: 9, kcId: 2 },
} satisfies LayerExamples;
