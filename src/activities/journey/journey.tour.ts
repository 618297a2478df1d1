import type { TourNotes } from '#play';

export default {
  lyActivityQMSY: { during: 'qmsy' },
} satisfies TourNotes;
