import type { TourNotes } from '#play';

export default {
  lyDropDownReward: {
    allow: [[/over midnight/, 'No platform pays these rewards here, so that any news of them closes the layer.']],
  },
} satisfies TourNotes;
