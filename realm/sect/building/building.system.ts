import { taskRowsOf } from '@/social/tasks/taskRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { isReached } from '../../server/points';
import { system } from '../../server/system';
import { mailTasks, taskKinds } from '../../social/tasks/tasks.system';
import { countsIn } from '../sectCounts';
import { sectIdOf } from '../sectRecords';
import { changeSect, countForSect, sectOf, standInsIn } from '../sects';

/** Every claimed task adds to the activity of the whole sect, and that opens the chests. */
taskKinds[ETaskType.JZ] = {
  layer: 'lyZMBuild',
  until: 'week',
  isEarned: (player, { point = 0, para }) => !!sectOf(player) && isReached(player, point, para),
  value(player) {
    const sect = sectOf(player);
    return sect ? countsIn(player.realm, sect).jmActivityPublic : 0;
  },
  onClaimed(player, rows) {
    const activity = rows.reduce((sum, row) => sum + (row.activity ?? 0), 0);
    changeSect(player.realm, sectIdOf(player), (sect) =>
      countForSect(player.realm, sect, EPointKey.JM_ACTIVITY_PUBLIC, activity),
    );
  },
};

/** A stand-in finishes a task in one of so many hours. */
const CHANCE = 1 / 24;

export default system({
  onSectLeft: (player) => mailTasks(player, ETaskType.JZ),

  sectDeeds(realm, sect, { draw }) {
    const tasks = taskRowsOf(ETaskType.JZ);
    for (const _member of standInsIn(realm, sect)) {
      if (draw() > CHANCE) continue;
      const { activity = 0 } = tasks[Math.floor(draw() * tasks.length)]!;
      countForSect(realm, sect, EPointKey.JM_ACTIVITY_PUBLIC, activity);
    }
  },
});
