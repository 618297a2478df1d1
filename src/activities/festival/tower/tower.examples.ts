import type { LayerExamples } from '@/ui/frame/base/layers';
import { festivalPart } from '../festivalRecord';
import { FestivalSub } from '../festivalTypes';
import { floorsOf } from './prayRules';

export default {
  lyFestivalActivityPrayPreview: () => ({ list: floorsOf(festivalPart(FestivalSub.PRAY_TOWER)) }),
} satisfies LayerExamples;
