import type { TourNotes } from '#play';

const during = 'dxjrhd';

export default {
  lyFestivalActivityMain: { during },
  lyFestivalActivityPopWindow: { during },
  lyFestivalActivityBattlePass: { during },
  lyFestivalActivityBlessing: { during },
  lyActivityFestivalTask: { during },
  lyActivityFestivalRank: { during },
  lyFestivalActivityHYSH: { during },
} satisfies TourNotes;
