/*
 * Has the tour show the hunt's layer during `dxxb`.
 */
import type { TourNotes } from '#play';

export default {
  lyActivityDanXueXunBao: { during: 'dxxb' },
} satisfies TourNotes;
