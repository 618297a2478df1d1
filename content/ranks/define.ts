import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import type { ERankingType } from '@/core/constants/rankings';
import { idsOf } from '../ids';
import { table, type TableSource } from '../table';

interface Achievement {
  /** Its place among the ids of the ranking, 19 at most. */
  number: number;
  score: number;
  name: string;
  /** "%s" is the score. */
  desc: string;
}

const rewardOf = (step: number): Goods[] => [
  [EResourceId.XIAN_YU, 10 + 10 * step],
  [EResourceId.XIAN_SHI, 2000 * (step + 1)],
];

/** Server-wide firsts of a ranking, easiest first. A mode brings those of its own ranking. */
export function achievements(type: ERankingType, list: readonly Achievement[]): TableSource[] {
  const idOf = (number: number) => idsOf('arenas')(90_000 + 20 * type + number);
  return [
    table(
      EXlsName.RANK_ACHIEVEMENT,
      list.map(({ number, score }, step) => ({
        id: idOf(number),
        type,
        para: score,
        txtDesc: idOf(number),
        reward: rewardOf(step),
      })),
    ),
    table(
      EXlsName.TXT_DESC,
      list.map(({ number, name, desc }) => ({ id: idOf(number), name, desc })),
    ),
  ];
}
