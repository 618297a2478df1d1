import { weeks } from '@/activities/opening/fortnightRules';
import { gxls } from '@/config/gxls';
import { shopRules } from '../../items/shops';
import type { Player } from '../../server/player';
import { isReached } from '../../server/points';
import { system } from '../../server/system';
import { taskKinds } from '../../social/tasks/tasks.system';

const isOpen = ({ realm, sid }: Player) =>
  realm.openDay(sid) <= (gxls.getter.getActivityParam().fourteenDayCloseTime ?? 0);

for (const { taskType, shopId, chests } of weeks) {
  taskKinds[taskType] = {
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
  shopRules[shopId] = { isOpen };
}

export default system({});
