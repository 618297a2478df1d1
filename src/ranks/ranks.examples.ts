import { ERankingType } from '@/core/constants/rankings';
import type { LayerExamples } from '@/ui/frame/base/layers';

export default {
  lyDFDaDaoShu: { idx: 0, data: { type: ERankingType.LV } },
  lyDFDaDaoShuYangCheng: { idx: 0, data: { type: ERankingType.FIRE } },
  lySJRankingReward: { type: ERankingType.LV },
} satisfies LayerExamples;
