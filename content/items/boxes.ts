import { EXlsName } from '@/config/xlsName';
import type { Goods } from '@/config/tables';
import { cards, fragmentOf } from '../cards/cards';
import { table } from '../table';

const HEAVEN = 2;

/** The contents of the caskets, as [item, number, weight]. */
export default table(
  EXlsName.GLOBAL_REWARD,
  [
    {
      id: 1301,
      reward: [
        [3101, 10, 40],
        [3104, 10, 40],
        [3102, 5, 15],
        [3106, 5, 5],
      ],
    },
    {
      id: 1302,
      reward: [
        [3102, 10, 40],
        [3103, 5, 25],
        [3105, 5, 25],
        [3002, 3, 10],
      ],
    },
    {
      id: 1303,
      reward: [
        [1102, 1],
        [3003, 5],
        [202, 300],
      ],
    },
    {
      id: 1304,
      reward: cards
        .filter(({ quality }) => quality === HEAVEN)
        .slice(0, 12)
        .map(({ id }): Goods => [fragmentOf(id), 10]),
    },
  ],
  { reward: EXlsName.GLOBAL_ITEM },
);
