import type { TourNotes } from '#play';

export default {
  lyZSD: { allow: [[/foot\/btnBack closes nothing/, 'It takes stars back; it is no back button.']] },
} satisfies TourNotes;
