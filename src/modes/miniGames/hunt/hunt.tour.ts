import type { TourNotes } from '#play';

export default {
  lyDXXBMain: { during: 'dxxb' },
} satisfies TourNotes;
