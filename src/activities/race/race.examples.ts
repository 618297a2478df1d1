import type { LayerExamples } from '@/ui/frame/base/layers';

export default {
  lyXFCBChooseShenmo: { cb() {} },
} satisfies LayerExamples;
