import type { TourNotes } from '#play';

export default {
  lyJZJXMain: { allow: [[/after a long sleep[^+]*-Step/, 'Each visit brings other opponents.']] },
} satisfies TourNotes;
