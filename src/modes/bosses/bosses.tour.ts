import type { TourNotes } from '#play';

/** A Thursday evening, when all three events run and plundering is open. */
const running = { at: '2027-03-04T20:00' };

export default {
  lyXSRQMain: running,
  lyActivityXSRQRank: running,
  lyActivityRewardsYuLan: running,
  lyActivityXKRQ: running,
  lyXKRQChallenge: running,
  lyJZFYMain: running,
  lyJZFYFight: running,
} satisfies TourNotes;
