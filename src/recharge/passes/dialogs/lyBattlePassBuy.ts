import type { Layers } from '@/ui';
import { PassOfferDialog, termsOfPass } from './passOffer';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBattlePassBuy: { passId: number; payId: number };
  }
}

/** Sells the paid track of a level or trial pass. */
export class LyBattlePassBuy extends PassOfferDialog {
  override init({ passId, payId }: Layers['lyBattlePassBuy']): void {
    this.offer({ ...termsOfPass(passId), payId, giftId: passId });
  }
}
