import type { TourNotes } from '#play';

const running = { during: 'shenKa' };

export default {
  lyShenKaChallenge: running,
  lyShenKaOnLine: running,
  lyActivityRewardTask: running,
  lyShenKaChallengeRecord: running,
  lyShenKaChallengeRecordShared: running,
  lyShenKaRanking: running,
  lyShenKaTryOutResonate: running,
  lyShenKaWSZH: running,
  lyShenKaZhuLiLV: running,
  lyShenKaZhuLiLVUP: running,
} satisfies TourNotes;
