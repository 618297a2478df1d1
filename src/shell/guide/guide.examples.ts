import type { LayerExamples } from '@/ui/frame/base/layers';

export default {
  // A guide would lead away from what is being looked at.
  lyGuide: { isDebug: true },
  lyGuideLow: { starID: 20001 },
  lyDilog: { ID: 1 },
} satisfies LayerExamples;
