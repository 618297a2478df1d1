import type { TourNotes } from '#play';

export default {
  lyWJZhenFaUnlock: { allow: [[/over midnight/, 'Its story ends with an event that only the example knows.']] },
} satisfies TourNotes;
