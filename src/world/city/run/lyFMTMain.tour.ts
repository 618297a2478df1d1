import { EFormationType } from '@/cards/formation/formationTypes';
import type { TourNotes } from '#play';

export default {
  lyFMTMain: {
    // With a team, a tap on the start button leads straight to the first step.
    arrange: ({ data: { formations } }) => {
      formations[EFormationType.FMT] = structuredClone(formations[EFormationType.DEFAULT]!);
    },
  },
} satisfies TourNotes;
