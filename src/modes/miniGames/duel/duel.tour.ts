import type { TourNotes } from '#play';

export default {
  lyTDPMain: { allow: [[/over midnight|after \w{3} /, 'The game goes on.']] },
} satisfies TourNotes;
