import type { TourNotes } from '#play';

export default {
  lyGuildFightChallenge: {
    allow: [[/over midnight|after /, 'The realm knows nothing of the match that the example shows.']],
  },
  lyGuildFightMate: { allow: [[/after [^]*texts: \+/, 'The names appear in the course of the search.']] },
} satisfies TourNotes;
