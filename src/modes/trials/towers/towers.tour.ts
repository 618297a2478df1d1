import type { TourNotes } from '#play';

export default {
  lySLMJMain: { allow: [[/over midnight/, 'It opens on a tower of the day, and stays on the chosen one.']] },
} satisfies TourNotes;
