import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { ExploreRow } from '@/social/tasks/taskRows';
import { eventsOf, rewardOf } from '@/social/tasks/taskRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import type { Received } from '../../server/goods';
import { claimedIds, claimOnce, type LastingTally } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, system } from '../../server/system';
import { notifyTasks, tallyOf, taskKinds } from './tasks.system';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The steps done of each exploration task, by its id. */
    exploreSteps: Record<number, number>;
  }
}

const { EXPLORE } = ETaskType;

function valueOf(player: Player, worldId?: number): number {
  const done = claimedIds(player, tallyOf(player, EXPLORE));
  const rows = gxls.getter.getTempByIdAndName(EXlsName.TEMP_WORLD_EXPLORE, worldId) ?? [];
  return rows.reduce((sum, { id, explore = 0 }) => sum + (done.includes(id) ? explore : 0), 0);
}

taskKinds[EXPLORE] = {
  value: valueOf,
  more(player) {
    const worlds = Object.keys(gxls.getter.getTempConfigByName(EXlsName.TEMP_WORLD_EXPLORE) ?? {}).map(Number);
    return {
      worldExplores: worlds.map((id) => ({ id, explore: valueOf(player, id) })),
      tasks: Object.entries(player.view.exploreSteps).map(([id, progress]) => ({ id: Number(id), progress })),
    };
  },
};

/**
 * Counts one step of each open exploration task that passes the test; a task has one step for each of its events. It
 * pays the tasks that this completes and returns their goods for the reply.
 *
 *     explore(player, (row) => eventsOf(row).includes(event.id));
 */
export function explore(player: Player, test: (row: ExploreRow) => boolean): Received['items'] {
  const tally: LastingTally = { key: tallyOf(player, EXPLORE).key, per: 'ever' };
  const done = claimedIds(player, tally);
  const rows = getConfigByFilter(EXlsName.WORLD_EXPLORE, (row) => !done.includes(row.id) && test(row));
  const items = rows.flatMap((row) => {
    const steps = (player.data.exploreSteps[row.id] = (player.data.exploreSteps[row.id] ?? 0) + 1);
    const isEarned = steps >= eventsOf(row).length;
    const result = claimOnce(player, tally, [row.id], () => ({ isEarned, goods: rewardOf(row) }));
    return result instanceof Refusal ? [] : result.reward.items;
  });
  if (rows.length) notifyTasks(player, EXPLORE);
  return items;
}

export default system({ start: () => ({ exploreSteps: {} }) });
