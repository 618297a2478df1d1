import type { TourNotes } from '#play';

export default {
  lyFight: { allow: [[/over midnight/, 'The battle goes on.']] },
} satisfies TourNotes;
