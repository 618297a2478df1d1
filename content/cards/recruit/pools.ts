/*
 * Builds the table of draw pools, together with the price list for card swaps and a showcase
 * parameter. A pool splits its prizes into ordinary, lucky and high rewards, and `plain` and
 * `rare` spread a percentage over the cards of one quality to fill them. Standing pools draw on
 * all cards, while each altar narrows the list to its camp first. Energy pools differ: they name
 * cards directly instead of items, and use small fixed numbers instead of percentages.
 */
import { ECardQuality } from '@/cards/cardTypes';
import type { DrawRow } from '@/cards/formulas/cardRows';
import { ALTAR_CAMPS, FIRST_ALTAR, FIRST_ENERGY_POOL } from '@/cards/recruit/drawRules';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { range } from '../../numbers';
import { parameters } from '../../parameters';
import { table } from '../../table';
import { type Card, cards, itemOf } from '../cards';
import { ofQuality, rareItemOf, SWAP_MIRROR } from './items';

const { DI, TIAN, SHEN, SHENG } = ECardQuality;
const [LANTERN, LAMP, INCENSE, JADE, FRIENDSHIP] = [1101, 1102, 1103, 202, 207];

/** Shares a chance in percent evenly among some cards. */
const share = (percent: number, list: readonly Card[], item = (card: Card) => itemOf(card.id)): Goods[] =>
  list.map((card) => [item(card), 1, Math.round((1000 * percent) / list.length)]);
/**
 * Chances are in thousandths of a percent: 30% over 7 cards gives each one round(30000 / 7) =
 * 4286, or 30002 in all, so rounding can shift a sum slightly. An empty list yields no rows, and
 * its percentage is lost.
 */
const plain = (percent: number, quality: ECardQuality, from?: Card[]) => share(percent, ofQuality(quality, from));
const rare = (percent: number, quality: ECardQuality, from?: Card[]) =>
  share(percent, ofQuality(quality, from), rareItemOf);
const ofCamp = (camp: number) => cards.filter((card) => Number(card.camp) === camp);

/**
 * The percentages of each pool add up to 100, as in 66 + 30 + 3.5 + 0.5. The altars below keep to
 * this too: 55 + 24 + 6, and 15 for the mirrors, written directly as 15000.
 */
const standing: DrawRow[] = [
  {
    id: 1, freeCount: 2, max: 200, power: 2,
    singleItem: [[LANTERN, 1]], multiItem: [[LANTERN, 10]],
    rewards: [...plain(66, DI), ...plain(30, TIAN)], luckyRewards: plain(3.5, SHEN), highRewards: rare(0.5, SHEN),
  },
  {
    id: 2, max: 50, power: 4,
    singleItem: [[INCENSE, 1]], multiItem: [[INCENSE, 10]], singleYu: [[FRIENDSHIP, 15]], multiYu: [[FRIENDSHIP, 150]],
    rewards: [...plain(55, DI), ...plain(37, TIAN)], luckyRewards: plain(7, SHEN), highRewards: rare(1, SHEN),
  },
  {
    id: 3, freeCount: 1, max: 300, guarantees: 20, power: 10,
    singleItem: [[LAMP, 1]], multiItem: [[LAMP, 10]], singleYu: [[JADE, 220]], multiYu: [[JADE, 2000]],
    rewards: plain(70, TIAN), luckyRewards: plain(24, SHEN), highRewards: [...rare(4.5, SHEN), ...rare(1.5, SHENG)],
  },
]; // prettier-ignore

const altars = ALTAR_CAMPS.map((camp, index): DrawRow => ({
  id: FIRST_ALTAR + index, max: 100, power: 10,
  singleItem: [[LAMP, 1]], multiItem: [[LAMP, 5]], singleYu: [[JADE, 240]], multiYu: [[JADE, 1200]],
  rewards: [...plain(55, TIAN, ofCamp(camp)), [SWAP_MIRROR, 5, 15000]],
  luckyRewards: plain(24, SHEN, ofCamp(camp)),
  highRewards: rare(6, SHEN, ofCamp(camp)),
})); // prettier-ignore

const energyPool = (id: number, from: Card[], spendPower: number, vipLv?: number): DrawRow => ({
  id,
  spendPower,
  ...(vipLv && { vipLv }),
  rewards: ofQuality(TIAN, from).map((card) => [card.id, 1, 2]),
  luckyRewards: ofQuality(SHEN, from).map((card) => [card.id, 1, 1]),
});

/**
 * Ids of altars and camp energy pools follow the order of ALTAR_CAMPS, so reordering it renumbers
 * them. `rewards` and `luckyRewards` refer to two tables because energy pools hold card ids where
 * the others hold item ids.
 */
export default table(
  EXlsName.CARD_RANDOM,
  [
    ...standing,
    ...altars,
    energyPool(FIRST_ENERGY_POOL, cards, 600),
    ...ALTAR_CAMPS.map((camp, index) => energyPool(FIRST_ENERGY_POOL + 1 + index, ofCamp(camp), 900, 3)),
  ],
  {
    singleItem: EXlsName.GLOBAL_ITEM,
    multiItem: EXlsName.GLOBAL_ITEM,
    rewards: [EXlsName.GLOBAL_ITEM, EXlsName.CARD_BASE],
    luckyRewards: [EXlsName.GLOBAL_ITEM, EXlsName.CARD_BASE],
    highRewards: EXlsName.GLOBAL_ITEM,
  },
);

/**
 * The price doubles with each star: 5, 10 and 20 mirrors for 4, 5 and 6 stars. Camp 2 with 5 stars
 * gets id 205.
 */
export const swaps = table(
  EXlsName.CARD_CHANGE,
  ALTAR_CAMPS.flatMap((camp) =>
    range(4, 6).map((star) => ({ id: 100 * camp + star, camp, star, itemSpend: [[SWAP_MIRROR, 5 * 2 ** (star - 4)]] })),
  ),
  { itemSpend: EXlsName.GLOBAL_ITEM },
);

export const showcase = parameters({ recruitShowcase: [7101, 7201, 7401] });
