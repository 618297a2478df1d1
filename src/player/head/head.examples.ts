/*
 * Sample data for three player prefabs, keyed by prefab name; both figure sizes share one look.
 */
import { EGender } from '@/core/constants/gameCodes';
import type { LayerExamples } from '@/ui/frame/base/layers';

const look = { name: 'Qingyao', gender: EGender.FEMALE, clothes: 1003 };

export default {
  pfHeadInfo: { icon: 1002, headIconFrame: { id: 1004 } },
  pfPlayerModel: look,
  pfPlayerModelBig: look,
} satisfies LayerExamples;
