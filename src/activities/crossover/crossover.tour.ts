/*
 * Gives tour notes for the crossover's layers, all of which share the same `during` value.
 */
import type { TourNotes } from '#play';

const during = 'ldhd';

export default {
  lyIPLinkMain: { during },
  lyIPLinkSign: { during },
  lyIPLinkGift: { during },
  lyIPLinkXKJS: { during },
  lyIPLinkXKJSBuyZL: { during },
  lyIpLinkMainTaiSuiInvade: { during },
  lyIPLinkRank: { during },
  lyIPLinkYaoTa: { during },
  lyIPLinkShangHui: { during },
  lyIPLinkShop: { during },
} satisfies TourNotes;
