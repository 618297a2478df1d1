/** The point tasks of the fortune and the hall of return: what a player has done for them in a turn. */
import type { PointTasks } from '@/activities/normal/normalData';
import { pointTasksOf } from '@/activities/draws/hall/hallRules';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { turnOf } from '../activities';
import { countInTurns, turnCounts } from '../turnCounts';
import type { Player } from '../../server/player';

type Key = 'yunShi' | 'lunHuiDian';

const pointIdOf = ({ point }: { point: Parameters<typeof gxls.getter.xlxItem2Array>[0] }) =>
  gxls.getter.xlxItem2Array(point)[0]!;

/** The points of a turn's tasks, counted anew in each turn. */
export const countTasksOf = (key: Key): void =>
  countInTurns(key, ({ id }) => [...new Set(pointTasksOf(id).map(pointIdOf))]);

/** What the player has done for a task since the turn began. */
export const progressOf = (player: Player, key: Key, task: Parameters<typeof pointIdOf>[0]): number =>
  turnCounts(player, key)[pointIdOf(task)] ?? 0;

/** The same for all tasks, less what earlier rounds have used up, as the client's task lists read it. */
export function pointsOfTasks(player: Player, key: Key, used = 0): PointTasks['point'] {
  const keyValue = Object.fromEntries(
    pointTasksOf(turnOf(player, key)?.id ?? 0).map((task) => [
      gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, pointIdOf(task))!.key,
      Math.max(0, progressOf(player, key, task) - used),
    ]),
  );
  return { [EPointCycleType[EPointCycleType.MONTHLY]!.toLowerCase()]: { keyValue } };
}
