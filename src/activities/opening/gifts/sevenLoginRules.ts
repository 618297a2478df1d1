// The rewards of the first seven login days, which the client and the realm share.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ESpecialRewardType } from '@/core/constants/goods';
import { composeNeed } from '@/growth/treasures/treasureRules';

export interface SevenLoginRow {
  /** The day, from 1 to 7. */
  id: number;
  type: ESpecialRewardType;
  /** An item and its amount; the item of a card; or an artifact or treasure, which comes as its fragments. */
  reward: [id: number, num?: number];
}

declare module '@/config/tables' {
  interface Tables {
    sevenLogin: SevenLoginRow;
  }
}

export const LOGIN_DAYS = 7;

export function goodsOfDay({ type, reward: [id, num = 1] }: SevenLoginRow): Goods {
  const table = { [ESpecialRewardType.SHEN_QI]: EXlsName.SHEN_QI, [ESpecialRewardType.LING_BAO]: EXlsName.LING_BAO }[
    type as ESpecialRewardType.SHEN_QI | ESpecialRewardType.LING_BAO
  ];
  const fragmentId = table && gxls.getter.getByIdAndName(table, id)?.fragmentId;
  return fragmentId ? [fragmentId, composeNeed(fragmentId)] : [id, num];
}
