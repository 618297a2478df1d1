// Tasks and packs that belong to one turn of the fortune or of the hall of return.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { rewards, type Sale, sales } from '../../recharge/sale';
import { pointId } from '../../shell/points';
import { type AdditionSource, addTo, table, type TableSource, type LinkId } from '../../table';

interface Task {
  /** Counted from the beginning of the turn. */
  point: EPointKey;
  para: number;
  goods: Goods[];
  /** Where the player can work on it. */
  link?: LinkId;
}

export function pointTasks(turn: number, firstId: number, list: readonly Task[]): (TableSource | AdditionSource)[] {
  const rows = list.map((task, index) => ({
    ...task,
    id: firstId + index,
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
  list: readonly Omit<Sale, 'id' | 'type'>[],
): TableSource[] {
  const rows = list.map((pack, index): Sale => ({ ...pack, id: firstId + index, type }));
  return [
    ...sales(rows),
    table(
      EXlsName.MINI_ACT_RECHARGE,
      rows.map(({ id }) => ({ id, type: turn, rechargeId: id })),
      { rechargeId: EXlsName.RECHARGE },
    ),
  ];
}
