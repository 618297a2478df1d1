/*
 * Tells the tour under which condition to open each of the event's screens: with the event
 * running.
 */
import type { TourNotes } from '#play';

const running = { during: 'syxs' };

export default {
  lyActivitySYXSEnter: running,
  lyActivitySYXSChallenge: running,
  lyActivitySYXSRewardsYuLan: running,
  lyActivitySYXSTask: running,
  lyActivitySYXSClaim: running,
  lyActivitySYXSDrawLots: running,
  lyActivitySYXSGift: running,
  lyActivitySYXSRank: running,
} satisfies TourNotes;
