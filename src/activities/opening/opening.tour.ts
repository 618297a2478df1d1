import { startAtLevel, type TourNotes } from '#play';

export default {
  // Only a server's first days have these gifts.
  lyActivityNewServerGift: { account: 'new', arrange: (player) => startAtLevel(player, 20) },
  lyNewSeverGift: { account: 'new', arrange: (player) => startAtLevel(player, 20) },
} satisfies TourNotes;
