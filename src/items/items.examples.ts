import type { LayerExamples } from '@/ui/frame/base/layers';
import { ITEM_DETAIL_TYPE } from './itemTypes';

export default {
  lyItemDetail2: { id: 1004, detailType: ITEM_DETAIL_TYPE.BAG, num: 3 },
  lyItemDetailBox: { id: 1302, detailType: ITEM_DETAIL_TYPE.BAG, num: 12 },
  lyItemDetailMix: { id: 1303 },
  lyShowReward: {
    items: [
      { id: 3101, num: 10 },
      { id: 3003, num: 5 },
      { id: 202, num: 300 },
    ],
  },
  lyCommonRewardPreview: {
    rewards: [
      [3101, 10],
      [3003, 5],
      [202, 300],
    ],
  },
} satisfies LayerExamples;
