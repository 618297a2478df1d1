import type { TourNotes } from '#play';

/** While the bets of a round are open. */
const at = '2027-03-03T16:10';

export default {
  lyXDZDMain: { at },
  lyXDZDGuessSelect: { at },
  lyXDZDGuessRedPacket: { at },
  lyXDZDGuessReward: { at },
} satisfies TourNotes;
