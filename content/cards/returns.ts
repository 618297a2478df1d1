import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { range } from '../numbers';
import { table } from '../table';
import { levels } from './levels';

/** The total cost of reaching each card level. */
const spent = new Map<number, number>();
const levelReturns = levels.map(({ levelSpend = [], breakSpend = [] }): Goods[] => {
  const sofar = [...spent];
  for (const [item, num] of [...levelSpend, ...breakSpend]) spent.set(item, (spent.get(item) ?? 0) + num);
  return sofar;
});

/** The refunds for resolving a card, by level and by star. */
export default table(
  EXlsName.CARD_RETURN,
  levelReturns.map((levelReturn, index) => {
    const step = index + 1;
    return { id: step, levelReturn, starReturn: [[208, 20 * step * step], [215, 5 * step * step], [3003, step]] };
  }),
  { levelReturn: EXlsName.GLOBAL_ITEM, starReturn: EXlsName.GLOBAL_ITEM },
); // prettier-ignore

/** The forms in which a star is refunded. */
const OWN_FRAGMENT = 1, ITEM = 2, CAMP_FRAGMENT = 3, ITSELF = 4; // prettier-ignore

export const starResets = table(
  EXlsName.STAR_BACK,
  range(7, 9).map((star) => ({
    id: star,
    spend: [[3004, star - 6]],
    return: [[ITSELF, 1, 5], [OWN_FRAGMENT, 30 * (star - 4)], [ITEM, 3003, star * star], [CAMP_FRAGMENT, 20 * (star - 5)]],
  })),
  { spend: EXlsName.GLOBAL_ITEM },
); // prettier-ignore

/** Trading a card for another of its camp: so many copies of some star, and talismans. */
export const exchanges = table(
  EXlsName.CARD_DISPLACE,
  range(10, 6).map((star) => ({ id: star, cardSpend: [[star - 9, 5]], displaceSpend: [[3005, 5 * (star - 9)]] })),
  { displaceSpend: EXlsName.GLOBAL_ITEM },
);
