/*
 * Names the event during which each of the two layers is toured.
 */
import type { TourNotes } from '#play';

export default {
  lyActivityArtifact: { during: 'shenQi' },
  lyActivityArtifactTask: { during: 'shenQi' },
} satisfies TourNotes;
