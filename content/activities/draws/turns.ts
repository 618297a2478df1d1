// Tasks and packs that belong to one turn of the fortune or of the hall of return.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { rewards, type Sale, sales } from '../../recharge/sale';
import { pointId } from '../../shell/points';
import { type AdditionSource, addTo, table, type TableSource, type LinkId } from '../../table';

interface Task {
  /** Tasks and packs are numbered within their turn. */
  number: number;
  /** Counted from the beginning of the turn. */
  point: EPointKey;
  para: number;
  goods: Goods[];
  /** Where the player can work on it. */
  link?: LinkId;
}

export function pointTasks(turn: number, firstId: number, list: readonly Task[]): (TableSource | AdditionSource)[] {
  const rows = list.map(({ number, ...task }) => ({
    ...task,
    id: firstId + number,
    point: pointId(task.point, EPointCycleType.MONTHLY),
  }));
  return [
    table(
      EXlsName.MINI_ACT_POINT_TASK,
      rows.map(({ id, point, para }) => ({
        id,
        type: turn,
        point,
        para,
        itemReward: id,
      })),
      { point: EXlsName.GLOBAL_POINT, itemReward: EXlsName.GLOBAL_REWARD },
    ),
    rewards(rows.map(({ id, goods }) => ({ id, goods }))),
    addTo(
      EXlsName.GLOBAL_POINT,
      rows.flatMap(({ point, link }) => (link ? { id: point, link } : [])),
    ),
  ];
}

export function packs(
  turn: number,
  firstId: number,
  type: Sale['type'],
  list: readonly (Omit<Sale, 'id' | 'type'> & { number: number })[],
): TableSource[] {
  const rows = list.map(({ number, ...pack }): Sale => ({ ...pack, id: firstId + number, type }));
  return [
    ...sales(rows),
    table(
      EXlsName.MINI_ACT_RECHARGE,
      rows.map(({ id }) => ({ id, type: turn, rechargeId: id })),
      { rechargeId: EXlsName.RECHARGE },
    ),
  ];
}
