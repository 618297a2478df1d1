import type { TourNotes } from '#play';

export default {
  lyWJMain: { allow: [[/^name\/txt .* overlaps /, 'The map and its name plates scroll beneath the buttons.']] },
} satisfies TourNotes;
