import type { LayerExamples } from '@/ui/frame/base/layers';

export default {
  lyVoucher: { needNum: 30, rechargeId: 2500804, giftId: 2500804, cb() {} },
  pfDailyCharge: {},
} satisfies LayerExamples;
