import type { LayerExamples } from '@/ui/frame/base/layers';
import { ESkinResultType } from './additional/additionalTypes';
import { getJiaChengData } from './cultivation/ownCultivation';

export default {
  lyXLJiaCheng: getJiaChengData,
  lyXWOffLine: { offlineTs: 27_000_000, speed: 697, increase: 1250 },
  lySettingResult: { id: 1005, type: ESkinResultType.CLOTHES, showAttr: { maxLv: 5 } },
  lyReceiveChengHao: [1004, 1005],
} satisfies LayerExamples;
