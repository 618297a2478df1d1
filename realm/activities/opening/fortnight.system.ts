import { weeks } from '@/activities/opening/fortnight/fortnightRules';
import { gxls } from '@/config/gxls';
import { byServerDays } from '@/core/time/rounds';
import { calendarEvent } from '../../server/calendar';
import type { Player } from '../../server/player';
import { isReached } from '../../server/points';
import { system } from '../../server/system';
import { settlePrizes } from '../../social/prizes';
import { taskKinds, taskPrizes } from '../../social/tasks/tasks.system';

const lastDay = () => gxls.getter.getActivityParam().fourteenDayCloseTime ?? 0;
const isOpen = ({ realm, sid }: Player) => realm.openDay(sid) <= lastDay();

for (const { taskType, chests } of weeks) {
  taskKinds[taskType] = {
    layer: 'lyNewSeverGift',
    until: 'round',
    isEarned: (player, { point = 0, para }) => isOpen(player) && isReached(player, point, para),
    // A chest goes by its threshold.
    chests: () =>
      (gxls.getter.getActivityParam()[chests] ?? []).map(([activity, reward = 0]) => ({
        id: activity,
        type: taskType,
        activity,
        reward,
      })),
  };
}

const prizes = weeks.map(({ taskType }) => taskPrizes(taskType)).flatMap(({ tasks, chests }) => [tasks, chests]);

export default system({
  shopRules: Object.fromEntries(weeks.map(({ shopId }) => [shopId, { isOpen }])),
  events: {
    fortnight: calendarEvent({
      spanAt: (now, openTs) => byServerDays({ open: [1], over: [lastDay() + 1] })(now, openTs),
      end: { open: (on) => settlePrizes(on, ...prizes) },
    }),
  },
});
