// Gifts for time online and for the day's summons.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';

declare module '../../tables/activityRows' {
  interface OnlineRewardRow {
    reward: number;
  }
}
declare module '../../tables/parameterAccessor' {
  interface ActivityParams {
    /** The day's summons that earn a gift, each with its GLOBAL_REWARD row. */
    infiniteCallReward?: [summons: number, reward: number][];
  }
}

export interface SummonsGift {
  /** Also the summons that it takes. */
  id: number;
  goods: Goods[];
}

export const summonsGifts = (): SummonsGift[] =>
  (gxls.getter.getActivityParam().infiniteCallReward ?? []).map(([id, reward]) => ({
    id,
    goods: gxls.getter.getRewardById(reward) ?? [],
  }));
