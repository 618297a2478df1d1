import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { ERechargeType } from '@/core/constants/recharge';
import type { RechargeRow } from '@/recharge/rechargeRows';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { ESDKType } from '@/sdk/messages/channels';
import { table, type TableSource } from '../table';

/** Something that is sold through `chong`. */
export interface Sale {
  id: number;
  name: string;
  type: ERechargeType;
  /** 0 for a free pack. */
  money: number;
  /** The price in items, for a pack without `money`. */
  price?: Goods[];
  /** Vouchers can't pay for it. */
  moneyOnly?: boolean;
  /** Purchases in a period; no limit when absent. */
  limit?: number;
  limitType?: ELimitTimeType;
  /** They become the GLOBAL_REWARD row with the same id. */
  goods?: Goods[];
  /** A GLOBAL_REWARD id, in place of `goods`. */
  reward?: number;
}

const UNLIMITED = 999_999;

/** RECHARGE rows and their rewards. */
export const sales = (list: readonly Sale[]): TableSource[] => [
  table(
    EXlsName.RECHARGE,
    list.map(
      ({ goods, price, moneyOnly, limit = UNLIMITED, limitType = ELimitTimeType.NONE, ...row }): RechargeRow => ({
        ...row,
        limit,
        limitType,
        isOpen: 1,
        [ESDKType.WEB]: `pay_${row.money}`,
        ...(goods && { reward: row.id }),
        ...(price && { xianYu: price }),
        ...(moneyOnly && { xianWangYu: 1 }),
      }),
    ),
  ),
  rewards(list.flatMap(({ id, goods }) => (goods ? { id, goods } : []))),
];

export const rewards = (list: readonly { id: number; goods: Goods[] }[]): TableSource =>
  table(
    EXlsName.GLOBAL_REWARD,
    list.map(({ id, goods }) => ({ id, reward: goods })),
    { reward: EXlsName.GLOBAL_ITEM },
  );
