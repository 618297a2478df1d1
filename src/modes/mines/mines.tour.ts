import type { TourNotes } from '#play';

export default {
  lyYuKuangDetail: { allow: [[/after Sun /, 'The map below it closes it when the mines close.']] },
} satisfies TourNotes;
