import { EGlobalTaskType } from '@/social/tasks/taskTypes';
import '@/world/resources/poolRules';
import { allShops, setShopLevel } from '../../items/shops';
import { system } from '../../server/system';
import { worldTaskHooks } from '../../social/tasks/worldTasks.system';

// The FuDi shops grow with the main line of their world.
worldTaskHooks.onClaimed.push((player, task, type) => {
  if (type !== EGlobalTaskType.MAIN) return;
  for (const { id, levelTasks = [] } of allShops())
    if (levelTasks.includes(task.id)) setShopLevel(player, id, levelTasks.indexOf(task.id) + 2);
});

export default system({});
