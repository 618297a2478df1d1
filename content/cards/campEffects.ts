import type { CampEffectRow } from '@/config/rows/cards';
import { EXlsName } from '@/config/xlsName';
import { range } from '../numbers';
import { table } from '../table';

/** The colour of each camp's title in the list of effects. */
const TITLE_COLOURS = [5, 6, 4, 2, 3, 1, 6];

/** Two, four and six cards of one camp. */
const ofOneCamp = range(1, 7).flatMap((camp) =>
  [2, 4, 6].map((cardCount, step): CampEffectRow => ({
    id: 10 * camp + step + 1,
    type: camp,
    icon: TITLE_COLOURS[camp - 1],
    campCount: 1,
    cardCount,
    skillBuff: 9001 + 10 * camp + step,
  })),
);

/** Six to three camps in one team. The most come first, since of rows that ask for equally many cards the first counts. */
const ANY_CAMP = 8;
const ofManyCamps = [6, 5, 4, 3].map((campCount, step): CampEffectRow => ({
  id: 81 + step,
  type: ANY_CAMP,
  icon: 1,
  campCount,
  cardCount: 1,
  skillBuff: 9078 + campCount,
}));

export default table(EXlsName.CARD_ARRAY, [...ofOneCamp, ...ofManyCamps], { skillBuff: EXlsName.SKILL_BASE });
