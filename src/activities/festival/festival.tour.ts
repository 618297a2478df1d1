/*
 * Gives the tour its notes on the festival's layers, with `during` setting each visit inside the
 * festival. The blessing wall also has an `allow` entry, which pairs a pattern with the reason,
 * here strips that keep moving.
 */
import type { TourNotes } from '#play';

const during = 'dxjrhd';

export default {
  lyFestivalActivityMain: { during },
  lyFestivalActivityPopWindow: { during },
  lyFestivalActivityBattlePass: { during },
  lyFestivalActivityBlessing: { during, allow: [[/over midnight|after /, 'The strips of paper drift on.']] },
  lyActivityFestivalTask: { during },
  lyActivityFestivalRank: { during },
  lyFestivalActivityHYSH: { during },
  lyFestivalActivityPrayTower: { during },
  lyFestivalActivityPrayGift: { during },
  lyFestivalActivityPrayPreview: { during },
  lyFestivalActivityQXCHMain: { during },
  lyFestivalActivityQXCHGift: { during },
  lyFestivalActivityQXCHRank: { during },
  lyFestivalActivityQXCHShangHui: { during },
} satisfies TourNotes;
