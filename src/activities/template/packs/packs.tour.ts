import type { TourNotes } from '#play';

export default {
  lyOptionalGift: { during: 'optionalGift' },
  lyOptionalGiftSelect: { during: 'optionalGift' },
} satisfies TourNotes;
