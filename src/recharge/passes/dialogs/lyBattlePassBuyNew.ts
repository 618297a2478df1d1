import { EXlsName, gxls } from '@/game';
import type { Layers } from '@/ui';
import { ERechargeType } from '@/core/constants/recharge';
import { rechargeRow } from '../../rechargeRules';
import { PassOfferDialog, termsOfPass } from './passOffer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBattlePassBuyNew: {
      rechargeId: number;
      rechargeType: ERechargeType;
      passId: number;
      activityId?: number;
      subActivityID?: number;
    };
  }
}

/** Sells the paid track of an activity's pass. The kind of purchase decides which tables hold its rewards. */
export class LyBattlePassBuyNew extends PassOfferDialog {
  override init({
    rechargeId: payId,
    rechargeType,
    passId,
    activityId = 0,
    subActivityID,
  }: Layers['lyBattlePassBuyNew']): void {
    const { getter } = gxls;
    const { items, preCondition } = getter.getByIdAndName(EXlsName.TEMPLATE_SUB_ACTIVITY, subActivityID) ?? {};
    const tiers = getter.xlxItem2Array(items);
    if (rechargeType === ERechargeType.LDHD_PASS) {
      const tierRewards = tiers.map((id) => getter.getByIdAndName(EXlsName.BATTLE_PASS_REWARD, id)?.payReward);
      this.offer({ ...termsOfPass(preCondition), payId, giftId: payId, tierRewards });
    } else if (rechargeType === ERechargeType.YFDZ_PASS) {
      const tierRewards = tiers.map((id) => getter.getByIdAndName(EXlsName.GREAT_FESTI_TASK, id)?.itemReward);
      const { name = '', reward } = rechargeRow(payId) ?? {};
      this.offer({ headline: name, payId, giftId: activityId, atOnce: reward, tierRewards });
    } else {
      const { name: headline = '' } = rechargeRow(payId) ?? {};
      this.offer({ ...termsOfPass(passId), headline, payId, giftId: passId });
    }
  }
}
