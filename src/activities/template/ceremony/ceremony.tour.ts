/*
 * Notes for the tour of the ceremony's layers: each is visited during the festival.
 */
import type { TourNotes } from '#play';

const during = 'qingDian';

export default {
  lyActivityCeremony: { during },
  lyCeremonyBattlePass: { during },
  lyCeremonyDrawRecord: { during },
  lyKFQDRewardPreview: { during },
  lyKFQDTaskDetail: { during },
} satisfies TourNotes;
