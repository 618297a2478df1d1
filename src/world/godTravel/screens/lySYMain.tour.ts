/*
 * Patterns that the play tour allows on the idle screen, each with its reason.
 */
import type { TourNotes } from '#play';

export default {
  lySYMain: {
    allow: [
      [/pfSYTipNum/, 'A damage number appears for a second wherever its monster is hit.'],
      [/over midnight/, 'The journey goes on.'],
      [/Drag anywhere to steer/, 'The hint fades after a while.'],
    ],
  },
} satisfies TourNotes;
