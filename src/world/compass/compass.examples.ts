/*
 * Supplies example arguments for three compass layers, the talent being looked up on call.
 */
import type { LayerExamples } from '@/ui/frame/base/layers';
import { luoPanMgr } from './luoPanMgr';

export default {
  lyLPEvent: { ids: [0, 3, 6], ishover: true },
  lyLPRewardPreview: { type: 1 },
  lyLPTianFuDetail: () => luoPanMgr.getTianFuItems(1)[0]![1]!,
} satisfies LayerExamples;
