import { EGlobalTaskType } from '@/social/tasks/taskTypes';
import '@/world/resources/poolRules';
import { allShops, setShopLevel } from '../../items/shops';
import { system } from '../../server/system';

export default system({
  // The FuDi shops grow with the main line of their world.
  onWorldTask(player, task, type) {
    if (type !== EGlobalTaskType.MAIN) return;
    for (const { id, levelTasks = [] } of allShops())
      if (levelTasks.includes(task.id)) setShopLevel(player, id, levelTasks.indexOf(task.id) + 2);
  },
});
