/** The pools and their prices. The realm shares these rules. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EPointKey } from '@/shell/points/pointKeys';
import { CAMPTYPE } from '../cardTypes';
import type { DrawRow } from '../formulas/cardRows';

declare module '@/config/tables' {
  interface GlobalParams {
    /** The three cards that the summoning terrace advertises. */
    recruitShowcase: number[];
  }
}

/** Cards of this star and above are rare: they get the full-art show and a glow. */
export const RARE_STAR = 5;
/** Stands for the energy where its sources are listed. */
export const ENERGY_ITEM = 1017;

export const FIRST_ALTAR = 4;
export const FIRST_ENERGY_POOL = 8;
/** The camps of the altars, and of the energy pools after the first, in the order of their ids. */
export const ALTAR_CAMPS = [CAMPTYPE.DI, CAMPTYPE.SHUI, CAMPTYPE.HUO, CAMPTYPE.FENG];

const POINTS: Partial<Record<number, EPointKey>> = {
  1: EPointKey.NORMAL_CARD,
  2: EPointKey.FRIEND_CARD,
  3: EPointKey.SENIOR_CARD,
  4: EPointKey.SOIL_CARD,
  5: EPointKey.WATER_CARD,
  6: EPointKey.FIRE_CARD,
  7: EPointKey.WIND_CARD,
};

/** The point that counts a pool's draws; energy pools have none of their own. */
export const recruitType = (poolId: number): EPointKey | undefined => POINTS[poolId];

export const poolOf = (id: number | undefined): DrawRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.CARD_RANDOM, id);

export const isAltar = (poolId: number): boolean => poolId >= FIRST_ALTAR && poolId < FIRST_ENERGY_POOL;

/** Only the normal and the high pool have free draws, at least one a day. */
export const freeDrawsOf = (poolId: number): number =>
  poolId === 1 || poolId === 3 ? poolOf(poolId)?.freeCount || 1 : 0;

/** How many draws one request may ask for. */
export const drawCounts = ({ id, spendPower }: DrawRow): number[] => (spendPower ? [1] : [1, isAltar(id) ? 5 : 10]);

type Lists = Pick<DrawRow, 'rewards' | 'luckyRewards' | 'highRewards'>;

/** Everything that a pool can give, each entry with its weight. */
export const entriesOf = ({ rewards = [], luckyRewards = [], highRewards = [] }: Partial<Lists> = {}): Goods[] =>
  [...rewards, ...luckyRewards, ...highRewards].filter(([id]) => id);

/** Returns the price of `num` draws. Currency makes up for missing items; at an altar it replaces them altogether. */
export function drawPrice(pool: DrawRow, num: number, amountOf: (id: number) => number): Goods[] {
  const [items = [], currency] = num === 1 ? [pool.singleItem, pool.singleYu] : [pool.multiItem, pool.multiYu];
  const [item] = items;
  if (!item || !currency || !currency.length || amountOf(item[0]) >= item[1]) return items;
  if (isAltar(pool.id) || num === 1) return currency;
  return gxls.getter.getExtractSpend(pool, num, amountOf(item[0])).spend.map(({ id, num }) => [id, num]);
}

/** The fill of an energy gauge, from 1 to `levels`. */
export const energyLevel = (power: number, price: number | undefined, levels: number): number =>
  price ? Math.max(1, Math.min(levels, Math.floor((power * levels) / price))) : 1;
