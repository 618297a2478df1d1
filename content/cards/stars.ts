import type { AttributeCell, CardSpend, CardStarRow } from '@/config/rows/cards';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { range } from '../numbers';
import { pointId } from '../shell/points';
import { table } from '../table';

export const TOP_STAR = 15;

/** The rules for the cards that a star class consumes. */
const SELF = 1, MATERIAL = 2, SAME_CAMP = 3, ANY = 4; // prettier-ignore

/** The card's background colour: green, blue, violet, orange, red, and multicoloured from star 11. */
const quality = (star: number) => (star > 10 ? 7 : Math.min(Math.max(star, 2), 6));

/** Each class of a star raises one of the four attributes. */
const classAttr = (star: number): AttributeCell[] => [
  [[1, 20 * star]],
  [[2, 200 * star]],
  [[3, 12 * star]],
  [[4, 12 * star]],
];

/** These stars take several cards that draws and fusions bring, so that a team gains them one by one over a week. */
const MIDDLE_STARS: Record<number, CardSpend> = { 5: [ANY, 1, 5], 6: [ANY, 2, 5], 7: [ANY, 3, 5] };

function spends(star: number): CardSpend[][] {
  // No card starts below two stars.
  const fodder = Math.max(2, Math.min(star - 1, 9));
  return [
    [MIDDLE_STARS[star] ?? [ANY, 1, fodder]],
    [[SAME_CAMP, 1, fodder]],
    [[MATERIAL, 1, Math.min(star, 5)]],
    [[SELF, 1, Math.min(star, 5)]],
  ];
}

/** Cheap while a team is young. From the twelfth star on, each of the four classes costs this, and not the star as a whole. */
function soulsOf(star: number): number {
  if (star < 6) return 2 * star;
  if (star < 8) return 12 * (star - 4);
  return star < 12 ? 30 * (star - 4) : 15 * (star - 2);
}

/** The share of its attributes that a card has at a star, in parts of 10000. */
export const attrRateOf = (star: number): number => 10000 + 2000 * (star - 1);

function row(star: number): CardStarRow {
  const [starAttr1, starAttr2, starAttr3, starAttr4] = classAttr(star);
  const grown = {
    id: star,
    attrRate: attrRateOf(star),
    quality: quality(star),
    starAttr1,
    starAttr2,
    starAttr3,
    starAttr4,
    maxStarClass: 4,
  };
  if (star === TOP_STAR) return grown;
  const [starClass1, starClass2, starClass3, starClass4] = spends(star);
  const souls: Goods[] = [[3003, soulsOf(star)]];
  return {
    ...grown,
    starClass1, starClass2, starClass3, starClass4,
    starItem1: souls, starItem2: souls, starItem3: souls, starItem4: souls,
    starClassSpend: range(1, 4).map((step) => [201, 1000 * star * star * step]),
    ...(star >= 12 && { starCondition: [[pointId('actorLevel'), 10 * (star - 6)]] }),
  }; // prettier-ignore
}

export default table(EXlsName.CARD_STAR_NEW, range(1, TOP_STAR).map(row), {
  starItem1: EXlsName.GLOBAL_ITEM,
  starClassSpend: EXlsName.GLOBAL_ITEM,
  starCondition: EXlsName.GLOBAL_POINT,
});
