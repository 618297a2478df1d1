import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import type { ERankingType } from '@/core/constants/rankings';
import { idsOf } from '../ids';
import { table, type TableSource } from '../table';

interface Achievement {
  score: number;
  name: string;
  /** "%s" is the score. */
  desc: string;
}

const rewardOf = (step: number): Goods[] => [
  [EResourceId.XIAN_YU, 10 + 10 * step],
  [EResourceId.XIAN_SHI, 2000 * (step + 1)],
];

/** Up to twenty server-wide firsts of a ranking, easiest first. A mode brings those of its own ranking. */
export function achievements(type: ERankingType, list: readonly Achievement[]): TableSource[] {
  const idOf = (step: number) => idsOf('arenas')(90_000 + 20 * type + step);
  return [
    table(
      EXlsName.RANK_ACHIEVEMENT,
      list.map(({ score }, step) => ({
        id: idOf(step),
        type,
        para: score,
        txtDesc: idOf(step),
        reward: rewardOf(step),
      })),
    ),
    table(
      EXlsName.TXT_DESC,
      list.map(({ name, desc }, step) => ({ id: idOf(step), name, desc })),
    ),
  ];
}
