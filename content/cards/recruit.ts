import type { DrawRow } from '@/cards/formulas/cardRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { table } from '../table';
import { cards, type Card, initialStarOf, itemOf } from './cards';

/** How likely a quality is, from earth to saint; one number a pool. */
type Odds = readonly [earth: number, heaven: number, god: number, saint: number];

const cardsWith = (odds: Odds, from: readonly Card[] = cards): Goods[] =>
  from.filter(({ quality }) => odds[quality - 1]).map(({ id, quality }) => [itemOf(id), 1, odds[quality - 1]]);

const materials: Goods[] = [[3001, 20, 300], [3101, 5, 300], [3104, 5, 300]]; // prettier-ignore

/** The altars of the four elements, in the order of their pools. */
const altars = [6, 5, 4, 3];

export default table(
  EXlsName.CARD_RANDOM,
  [
    // With the soul lantern, with a friend, and from the Nine Depths
    { id: 1, freeCount: 2, max: 200, guarantees: 0, singleItem: [[1101, 1]], multiItem: [[1101, 10]], singleYu: '', multiYu: '', rewards: [...cardsWith([300, 120, 0, 0]), ...materials] },
    { id: 2, freeCount: 0, max: 50, guarantees: 0, singleItem: [[1103, 1]], multiItem: [[1103, 10]], singleYu: '', multiYu: '', rewards: [...cardsWith([300, 100, 10, 0]), ...materials] },
    { id: 3, freeCount: 1, max: 300, guarantees: 30, singleItem: [[1102, 1]], multiItem: [[1102, 10]], singleYu: [[202, 150]], multiYu: [[202, 1500]], rewards: cardsWith([120, 140, 60, 6]), luckyRewards: cardsWith([0, 0, 100, 10]) },
    ...altars.map((camp, index): DrawRow => ({
      id: 4 + index,
      max: 100,
      guarantees: 20,
      singleItem: [[1102, 1]],
      multiItem: [[1102, 5]],
      singleYu: [[202, 160]],
      multiYu: [[202, 800]],
      rewards: cardsWith([120, 140, 60, 0], cards.filter((card) => card.camp === camp)),
    })),
    // Paid with the energy that draws leave behind; these name the cards themselves
    { id: 8, spendPower: 1000, rewards: cards.filter(({ quality }) => quality === 3).map(({ id }) => [id, 1, 1]) },
  ],
  { singleItem: EXlsName.GLOBAL_ITEM, multiItem: EXlsName.GLOBAL_ITEM, rewards: [EXlsName.GLOBAL_ITEM, EXlsName.CARD_BASE], luckyRewards: EXlsName.GLOBAL_ITEM },
); // prettier-ignore

/** Which cards a composed one eats: its own kind, and others of its camp. */
const SELF = 1, SAME_CAMP = 3; // prettier-ignore

export const compositions = table(
  EXlsName.CARD_MIX,
  cards
    .filter(({ quality }) => quality >= 2)
    .flatMap(({ id, quality }) =>
      [5, 6].filter((star) => star > initialStarOf(quality)).map((star) => ({
        id: 10 * id + star,
        cardReward: [[id, 1, star]],
        cardSpend: [[SELF, 2, star - 1], [SAME_CAMP, 3, star - 1]],
        itemSpend: [[201, 10000 * star]],
      })),
    ),
  { cardReward: EXlsName.CARD_BASE, itemSpend: EXlsName.GLOBAL_ITEM },
); // prettier-ignore
