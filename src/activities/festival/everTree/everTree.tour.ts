/*
 * Plays all four ever tree screens during 'yfdz', set in one place.
 */
import type { TourNotes } from '#play';

const during = 'yfdz';

export default {
  lyFestivalActivityEverTree: { during },
  lyFestivalActivityAttrCustomize: { during },
  lyFestivalActivitySkillCustomize: { during },
  lyFestivalActivityCustomizeSure: { during },
} satisfies TourNotes;
