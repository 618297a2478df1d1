/*
 * Pairs a text pattern with the reason for allowing it.
 */
import type { TourNotes } from '#play';

export default {
  lyFight: { allow: [[/over midnight|after /, 'The battle goes on.']] },
} satisfies TourNotes;
