import { EXlsName } from '@/config/xlsName';
import { range, roughly } from '../numbers';
import { table } from '../table';

/** What comes back when a card is resolved, by its level and by its star. */
export default table(
  EXlsName.CARD_RETURN,
  range(1, 120).map((step) => ({
    id: step,
    levelReturn: step > 1 ? [[201, roughly(35 * step ** 2.6)], [3001, roughly(2 * step ** 2.4)]] : [],
    starReturn: [[208, 20 * step * step], [3003, step]],
  })),
  { levelReturn: EXlsName.GLOBAL_ITEM, starReturn: EXlsName.GLOBAL_ITEM },
); // prettier-ignore

/** Ways in which a star comes back. */
const OWN_FRAGMENT = 1, ITEM = 2, CAMP_FRAGMENT = 3; // prettier-ignore

export const starResets = table(
  EXlsName.STAR_BACK,
  range(7, 9).map((star) => ({
    id: star,
    spend: [[3004, star - 6]],
    return: [[OWN_FRAGMENT, 30 * (star - 4)], [ITEM, 3003, star * star], [CAMP_FRAGMENT, 20 * (star - 5)]],
  })),
  { spend: EXlsName.GLOBAL_ITEM },
); // prettier-ignore

/** Trading a card for another of its camp: so many copies of some star, and talismans. */
export const exchanges = table(
  EXlsName.CARD_DISPLACE,
  range(10, 6).map((star) => ({ id: star, cardSpend: [[star - 9, 5]], displaceSpend: [[3005, 5 * (star - 9)]] })),
  { displaceSpend: EXlsName.GLOBAL_ITEM },
);
