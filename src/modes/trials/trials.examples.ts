import { priceOfPurchases } from '@/items/prices';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { resourcePrices } from './resource/resourceRules';
import { HEART_DEMONS, MAIN_TOWER } from './stages/stageTasks';
import { NORMALCAMP } from './trialTypes';

export default {
  lyLLZiYuanFuBenSaoDangTips: {
    sdID: 104,
    free: 2,
    buy: 2,
    costFunc: (num) => priceOfPurchases(resourcePrices, 0, num),
  },
  lyPassReward: { type: 'LLClimbingTower', tabIdx: NORMALCAMP },
  lyStageRewards: { data: MAIN_TOWER },
  lyStageRewardsXInMo: { data: HEART_DEMONS },
} satisfies LayerExamples;
