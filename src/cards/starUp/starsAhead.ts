import { gxls } from '@/config/gxls';
import type { CardRow, CardSpend } from '@/config/rows/cards';
import { ECardQuality } from '../cardTypes';
import { classesOfStar } from './starRules';

export interface StarAhead {
  star: number;
  /** The cards that leaving this star asks for, one entry for each rule and star. */
  spend: CardSpend[];
}

/** The steps that the preview lists. Noble cards show the low ones until their tenth star, and the high ones from then on. */
export function starsAhead({ quality, maxStar }: Pick<CardRow, 'quality' | 'maxStar'>, ownStar: number): StarAhead[] {
  const isNoble = quality >= ECardQuality.TIAN;
  const isHigh = isNoble && ownStar > 9 && maxStar > 11;
  const first = isHigh ? 11 : isNoble || maxStar > 5 ? 5 : 4;
  const last = isNoble && !isHigh ? Math.min(10, maxStar - 1) : maxStar - 1;
  return Array.from({ length: Math.max(0, last - first + 1) }, (_, step) => {
    const star = first + step;
    const spends = classesOfStar(star).flatMap((each) => gxls.getter.getStarInfoByStarAndClass(star, each).cardSpends);
    return { star, spend: merged(spends) };
  });
}

function merged(spends: readonly CardSpend[]): CardSpend[] {
  const result: CardSpend[] = [];
  for (const [rule, count, star] of spends) {
    const same = result.find((each) => each[0] === rule && each[2] === star);
    if (same) same[1] += count;
    else result.push([rule, count, star]);
  }
  return result;
}
