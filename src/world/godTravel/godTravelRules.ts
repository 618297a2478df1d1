// Yields, limits and prices of god travel, which the client shows and the realm applies.
import type { GrowthOptions, PerkOptions } from '@/battle/attributes/growthOptions';
import { getShenYouRewardAdd, getShenYouTimeAdd } from '@/battle/attributes/perks';
import { gxls } from '@/config/gxls';
import type { ItemRow } from '@/config/rows/items';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { quickLimits } from '../resources/poolRules';
import { EShenYouSpendType } from '../worldTypes';
import { FIRST_TRAVEL_LEVEL, type ShenYouRecord, type ShenYouRewardRow } from './godTravelTypes';

export const travelRow = (id = FIRST_TRAVEL_LEVEL): ShenYouRewardRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.SHEN_YOU_REWARD, id);

/** The seconds in which the regular yield comes once. */
export const travelPeriod = (): number => gxls.getter.getWorldConfig().regularRewardTime || 60;

/** The seconds after which nothing more accrues. */
export const travelCap = (perks: PerkOptions): number =>
  (gxls.getter.getWorldConfig().speedTimeMax ?? 0) + (getShenYouTimeAdd(gxls.getter, perks) || 0);

/** The goods raised by the bonuses of the VIP level and of spells. */
export function withTravelBonus(goods: readonly Goods[], options: GrowthOptions): Goods[] {
  const bonus = getShenYouRewardAdd(gxls.getter, options);
  return goods.map(([id, num]) => [id, Math.floor((num * (10000 + (bonus[id] || 0))) / 10000)]);
}

/** A travel pill is worth eight hours of a yield that comes every minute. */
const PILL_MINUTES = 8 * 60;

/**
 * Returns the goods that a travel pill gives for a level's yields. The second number of its `effectPara` names the
 * item.
 */
export function travelPillGain({ effectPara }: Partial<ItemRow>, yields: readonly Goods[] = []): Goods {
  const item = (Array.isArray(effectPara) && effectPara[0]?.[1]) || 0;
  return [item, PILL_MINUTES * (yields.find(([id]) => id === item)?.[1] ?? 1)];
}

export interface QuickOffer {
  type: EShenYouSpendType;
  /** How many of this kind are left today; 0 when all kinds are used up. */
  left: number;
  price: Goods[];
}

/** The next quick reward: free ones first, then bought ones, then extra ones for a player `gap` levels below the average. */
export function quickOffer(
  { free = 0, buy = 0, extra = 0 }: ShenYouRecord,
  perks: PerkOptions,
  gap: number,
): QuickOffer {
  const limits = quickLimits(perks);
  if (free < limits.free) return { type: EShenYouSpendType.FREE, left: limits.free - free, price: [] };
  if (buy < limits.paid)
    return { type: EShenYouSpendType.BUY, left: limits.paid - buy, price: gxls.getter.getTimeRewardPrice(buy) };
  const left = Math.max(0, gxls.getter.getShenYouExtraNum(gap) - extra);
  return { type: EShenYouSpendType.EXTRA, left, price: (left && gxls.getter.getWorldConfig().speedLvPrice) || [] };
}
