/*
 * Has the fortune screen toured while its activity runs.
 */
import type { TourNotes } from '#play';

export default {
  lyYunShiMain: { during: 'yunShi' },
} satisfies TourNotes;
