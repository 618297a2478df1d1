import type { LayerExamples } from '@/ui/frame/base/layers';

export default {
  lyVoucher: { needNum: 30, rechargeId: 2500203, giftId: 2500203, cb() {} },
} satisfies LayerExamples;
