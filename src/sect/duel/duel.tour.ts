import type { TourNotes } from '#play';

export default {
  lyGuildFightChallenge: {
    allow: [[/over midnight|after /, 'The realm knows nothing of the match that the example shows.']],
  },
} satisfies TourNotes;
