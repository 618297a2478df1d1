/*
 * Gives sample parameters for the recharge layers, keyed by layer name. The `satisfies` clause
 * makes the compiler check them against `LayerExamples`.
 */
import { ERechargeType } from '@/core/constants/recharge';
import { byLanguage } from '@/core/text/byLanguage';
import type { LayerExamples } from '@/ui/frame/base/layers';

const levelPass = { passId: 1101, payId: 2521000 };

export default {
  lyVoucher: { needNum: 30, rechargeId: 2500804, giftId: 2500804, cb() {} },
  pfDailyCharge: {},
  lyBattlePassBuy: levelPass,
  lyBattlePassBuyNew: { passId: 1201, rechargeId: 2522000, rechargeType: ERechargeType.DXJRHD_LONGFU_PASS },
  lyBattlePassReward: {
    ...levelPass,
    reward: [{ id: 201, num: 20400 }, { id: 3001, num: 340 }],
    total: [{ id: 202, num: 680 }, { id: 1003, num: 6 }],
  },
  // A function, so that the title's language is chosen when the example is built and not when the
  // module loads.
  lyCeremonyBattlePass: () => ({ title: byLanguage('庆典战令', 'Ceremony pass'), rewards: [[202, 680], [1102, 5], [3003, 30]] }),
} satisfies LayerExamples; // prettier-ignore
