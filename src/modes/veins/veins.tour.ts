import type { TourNotes } from '#play';

export default {
  lyDTResources: {
    allow: [
      [/over midnight/, 'Fresh data of the mountain close it.'],
      [/after [^]*Nobody/, 'News of robbers wait until the player has closed it.'],
    ],
  },
} satisfies TourNotes;
