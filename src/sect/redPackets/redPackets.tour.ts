/*
 * Names a finding about the details window that the tour accepts, with the reason.
 */
import type { TourNotes } from '#play';

export default {
  lyJMHongBaoDetail: { allow: [[/after .*\n *texts: .*Taken:/, 'Its example is the newest packet.']] },
} satisfies TourNotes;
