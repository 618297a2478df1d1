import type { TourNotes } from '#play';

export default {
  lyDYZSShenMoChanllenge: { allow: [[/after \w{3} /, 'The map below it closes it when the run ends.']] },
} satisfies TourNotes;
