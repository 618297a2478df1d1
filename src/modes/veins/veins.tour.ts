import type { TourNotes } from '#play';

export default {
  lyDTResources: { allow: [[/over midnight/, 'Fresh data of the mountain close it.']] },
} satisfies TourNotes;
