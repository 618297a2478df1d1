import type { TreasureStarRow } from '@/config/rows/growth';
import { range } from '../numbers';

const OWN = 1;
const QUALITIES = [3, 4, 5, 6];
export const TOP_STAR = 10;

/** How much of its skill a treasure of this star has. */
export const skillFactor = (star: number) => 1 + (star - 1) / 8;

/** Artifacts and treasures rise alike: each star adds a fifth to the attributes and an eighth to the skill. */
export const starRows: TreasureStarRow[] = QUALITIES.flatMap((quality) =>
  range(1, TOP_STAR).map((star): TreasureStarRow => ({
    id: 100 * quality + star,
    type: quality,
    star,
    elevateAttribute: 10000 + 2000 * (star - 1),
    elevateSkill: 10000 * skillFactor(star),
    ...(star < TOP_STAR && { starDebris: [[OWN, 10 * star + 5 * quality]], starSpend: [[201, 2000 * star * quality]] }),
  })),
);
