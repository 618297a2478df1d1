/** The steps to a card's next star. The client and the realm both use these rules. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import type { StarClassInfo } from '../formulas/cardSpendAccessor';

/** From this star on, a star is gained in four classes. */
export const STAR_CLASSES_FROM = 12;
export const STAR_CLASSES = [1, 2, 3, 4];

/** The classes that must be done to leave a star. */
export const classesOfStar = (star: number): number[] => (star < STAR_CLASSES_FROM ? [1] : STAR_CLASSES);

/** The items and currencies that a class costs besides its cards. */
export const starGoods = ({ itemSpends, spends }: StarClassInfo): Goods[] =>
  gxls.getter.addXlsGoods([...itemSpends, ...spends]);
