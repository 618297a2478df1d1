import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { ERechargeType } from '@/core/constants/recharge';
import { idsOf } from '../../../ids';
import { rewards, type Sale, sales } from '../../../recharge/sale';
import { table } from '../../../table';

interface ChoicePack extends Omit<Sale, 'id' | 'type' | 'goods'> {
  number: number;
  /** The player chooses one good of each. */
  groups: readonly Goods[][];
  /** What comes with every choice. */
  goods: Goods[];
  /** The worth in percent of the price. */
  multiple: number;
}

/** Packs of which the player chooses a part, and their ids. */
export function choicePacks(type: ERechargeType, list: readonly ChoicePack[]) {
  const rows = list.map(({ number, ...pack }) => ({ ...pack, id: idsOf('templateActivities')(number) }));
  return {
    ids: rows.map(({ id }) => id),
    tables: [
      ...sales(rows.map(({ groups: _groups, goods: _goods, multiple: _multiple, ...row }) => ({ ...row, type }))),
      rewards(rows),
      table(
        EXlsName.OPTIONAL_RECHARGE,
        rows.map(({ id, groups: [optionalReward1, optionalReward2, optionalReward3], multiple }) => ({
          id,
          optionalReward1,
          returnRewards: id,
          multiple,
          ...(optionalReward2 && { optionalReward2 }),
          ...(optionalReward3 && { optionalReward3 }),
        })),
        {
          optionalReward1: EXlsName.GLOBAL_ITEM,
          optionalReward2: EXlsName.GLOBAL_ITEM,
          optionalReward3: EXlsName.GLOBAL_ITEM,
          returnRewards: EXlsName.GLOBAL_REWARD,
        },
      ),
    ],
  };
}
