/*
 * Adapts the shared sweep dialog to the tower. It sends no request itself: the chosen number goes
 * to the callback that came with the offer.
 */
import { type SweepOffer, SweepTips } from '@/modes/trials/kit/sweepTips';

interface Offer extends SweepOffer {
  /** Called with the number of tries to buy. */
  cb(num: number): void;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyIPLinkYaotaSaoDangTips: Offer;
  }
}

export class LyIPLinkYaotaSaoDangTips extends SweepTips<Offer> {
  protected override readonly summary = 'LYIPLINKYAOTA_5';

  protected override sweep({ cb }: Offer, num: number): void {
    cb(num);
  }
}
