import type { TourNotes } from '#play';

export default {
  lyTDPMain: { allow: [[/over midnight/, 'The game goes on.']] },
} satisfies TourNotes;
