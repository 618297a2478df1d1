// The pools and prices of the soil draw, which the client and the realm share.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EDrawSpendType } from '@/core/constants/goods';

declare module '../../tables/parameterAccessor' {
  interface DrawXiRangParams {
    singleItem: Goods[];
    multiItem: Goods[];
    singleYu: Goods[];
    multiYu: Goods[];
    /** The pools by tier: item, number and weight. */
    redRewards: Goods[];
    orangeRewards: Goods[];
    purpleRewards: Goods[];
    itemRewards: Goods[];
    /** At the latest this draw since the last one gives a featured soil. */
    guarantees: number;
    /** The chances of the tiers in hundredths of a percent, the best first. */
    probability: [number[]];
    /** How many draws a day jade can pay for. */
    currencyMax: number;
    /** How many soils each turn features. */
    upCount: number;
  }
}

const POOLS = ['redRewards', 'orangeRewards', 'purpleRewards', 'itemRewards'] as const;

export const soilParams = () => gxls.getter.getDrawXiRangPara();

/** Everything that a draw can give, the best tier first. */
export const soilPrizes = (): Goods[] => POOLS.flatMap((pool) => soilParams()[pool] ?? []);

/** What `num` draws cost; nothing for a free one. */
export function soilPrice(type: EDrawSpendType, num: number): Goods[] {
  const { singleItem, multiItem, singleYu, multiYu } = soilParams();
  if (type === EDrawSpendType.FREE) return [];
  const [single, multi] = type === EDrawSpendType.CURRENCY ? [singleYu, multiYu] : [singleItem, multiItem];
  return (num === 1 ? single : multi).slice(0, 1);
}

/** How `num` draws are paid with the draw's item, and with jade for those that the player has no item for. */
export function mixedPrice(num: number, held: number): { items: Goods; jade: Goods; madeUp: number } {
  const { singleItem, singleYu } = soilParams();
  const [[item, per], [currency, price]] = [singleItem[0]!, singleYu[0]!];
  const madeUp = Math.max(0, num - Math.floor(held / per));
  return { items: [item, (num - madeUp) * per], jade: [currency, madeUp * price], madeUp };
}
