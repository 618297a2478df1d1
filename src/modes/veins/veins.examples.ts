import type { LayerExamples } from '@/ui/frame/base/layers';
import { ETreeStatus } from './veinTypes';

export default {
  lyDTDetails: { status: ETreeStatus.SELF },
  lyDTResources: { id: 41, idx: 4, status: ETreeStatus.SELF, isWin: true },
} satisfies LayerExamples;
