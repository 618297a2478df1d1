import type { TourNotes } from '#play';

export default {
  lySYMain: {
    allow: [
      [/pfSYTipNum/, 'A damage number appears for a second wherever its monster is hit.'],
      [/over midnight/, 'The journey goes on.'],
    ],
  },
} satisfies TourNotes;
