/** A card has one potential for each star from the lowest such star on. The client and the realm both use these rules. */
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { smPotentialMinStar } from '../cardValues';
import type { QianNengRecord } from '../gear/gearTypes';

/** The skills that the potential of a star can be; it starts as the first. */
export const potentialChoices = (star: number): number[] =>
  gxls.getter.getByIdAndName(EXlsName.CARD_STAR_NEW, star)?.cardPotential?.map(([skill]) => skill) ?? [];

/** The stars that have a potential, by slot. */
export function potentialStars(): number[] {
  const stars: number[] = [];
  for (let star = smPotentialMinStar(); potentialChoices(star).length; star++) stars.push(star);
  return stars;
}

/** The star whose potential comes next, since they unlock in order. */
export const nextPotentialStar = (qianNeng: QianNengRecord | undefined): number | undefined =>
  potentialStars().find((star) => !qianNeng?.stars?.includes(star));
