import type { Layers } from '@/ui';
import { PassOfferDialog, termsOfPass } from '@/recharge/passes/dialogs/passOffer';
import { rechargeRow } from '@/recharge/rechargeRules';
import { partRow } from '../../template/templateRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The RECHARGE row of the pass, and the part of the activity that is the pass. */
    lyIPLinkXKJSBuyZL: { payId: number; subActivityID: number };
  }
}

/** Sells the paid track of the crossover's pass. */
export class LyIPLinkXKJSBuyZL extends PassOfferDialog {
  override init({ payId, subActivityID }: Layers['lyIPLinkXKJSBuyZL']): void {
    const { name: headline = '' } = rechargeRow(payId) ?? {};
    this.offer({ ...termsOfPass(partRow(subActivityID)?.preCondition), headline, payId, giftId: payId });
  }
}
