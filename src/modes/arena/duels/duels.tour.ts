import type { TourNotes } from '#play';

export default {
  lyLLArenaNormalMain: { allow: [[/over midnight/, 'Each visit brings other opponents.']] },
} satisfies TourNotes;
