import type { TourNotes } from '#play';

export default {
  lyDXXBMain: { during: 'dxxb' },
  lyActivityDanXueXunBao: { during: 'dxxb' },
} satisfies TourNotes;
