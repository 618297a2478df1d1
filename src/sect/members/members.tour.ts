import type { TourNotes } from '#play';

export default {
  lyZMSetting: {
    allow: [
      [/^declaration\/text .* overlaps btn\/txt/, 'the unfolded list of realms covers a part of the declaration'],
    ],
  },
} satisfies TourNotes;
