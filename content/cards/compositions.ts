import { EXlsName } from '@/config/xlsName';
import { table } from '../table';
import { cards, initialStarOf } from './cards';

/** The material rules of a composition: copies of the card itself, and others of its camp. */
const SELF = 1, SAME_CAMP = 3; // prettier-ignore

/** Compared with a star-up, a composition takes a few more cards, but no star souls and few stones. */
export const compositions = table(
  EXlsName.CARD_MIX,
  cards
    .filter(({ quality }) => quality >= 2)
    .flatMap(({ id, quality }) =>
      [5, 6, 7, 8, 9].filter((star) => star > initialStarOf(quality)).map((star) => ({
        id: 10 * id + star,
        cardReward: [[id, 1, star]],
        cardSpend: [[SELF, 1, star - 1], [SAME_CAMP, 2, star - 3]],
        itemSpend: [[201, 200 * star * star]],
      })),
    ),
  { cardReward: EXlsName.CARD_BASE, itemSpend: EXlsName.GLOBAL_ITEM },
); // prettier-ignore
