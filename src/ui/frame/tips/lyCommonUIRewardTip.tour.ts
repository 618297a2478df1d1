import type { TourNotes } from '#play';

export default {
  lyCommonUIRewardTip: {
    allow: [[/did not open/, 'It is hidden unless rewards are flying, and has no text or button.']],
  },
} satisfies TourNotes;
