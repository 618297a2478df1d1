import type { LayerExamples } from '@/ui/frame/base/layers';
import { CrossServerTipsType } from './arenaTypes';
import { EBuyTime } from './jzjx/jzjxProto';

export default {
  lyJZJXBuy: { type: EBuyTime.JZJX, cb: () => {} },
  lyAltarOfChallenge: { pos: 2 },
  lyChallengeRecord: { idx: 4 },
  lyCrossServerTip: { tipsType: CrossServerTipsType.Arena },
} satisfies LayerExamples;
