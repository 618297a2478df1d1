import type { ELimitTimeType } from '@/recharge/rechargeTypes';

/** A pack of keys as the lists show it. */
export interface PackRow {
  id: number;
  /** A RECHARGE id. */
  pay: number;
  reward: number;
  limitType?: ELimitTimeType;
  limit: number;
}

declare module '@/config/tables' {
  interface Tables {
    bzRecharge: PackRow;
  }
}
declare module '@/activities/template/packs/packRules' {
  interface OptionalRechargeRow {
    /** Set on the packs of the hunt's lists: a RECHARGE id, the goods that come with every choice, and the limit. */
    pay?: number;
    reward?: number;
    limit?: number;
  }
}
