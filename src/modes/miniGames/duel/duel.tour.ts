/*
 * Allowed texts for one layer, each pattern with its reason.
 */
import type { TourNotes } from '#play';

export default {
  lyTDPMain: { allow: [[/over midnight|after /, 'The game goes on.']] },
} satisfies TourNotes;
