/*
 * Names a text pattern that is allowed for one layer, with the reason.
 */
import type { TourNotes } from '#play';

export default {
  lyWJZhenFaUnlock: {
    allow: [[/over midnight|after /, 'It tells a story, which ends with an event that only the example knows.']],
  },
} satisfies TourNotes;
