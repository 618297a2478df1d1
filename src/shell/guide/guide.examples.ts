import type { LayerExamples } from '@/ui/frame/base/layers';

export default {
  // Debug mode keeps a real guide from navigating away during a screenshot.
  lyGuide: { isDebug: true },
  lyGuideLow: { starID: 20001 },
  lyDilog: { ID: 1 },
} satisfies LayerExamples;
