import { gxls } from '@/config/gxls';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { system } from '../server/system';
import { notifyTasks, taskKinds } from '../social/tasks/tasks.system';

taskKinds[ETaskType.DAILY_ACC_RECHARGE] = { layer: 'lyCZMain', until: 'day' };
taskKinds[ETaskType.ACC_RECHARGE_DAY] = {
  value: ({ view }) => view.point[gxls.getter.getPointType(EPointKey.PAY_DAY, EPointCycleType.FOREVER)] ?? 0,
};

export default system({
  onPurchase: (player, { money }) => money && notifyTasks(player, ETaskType.ACC_RECHARGE_DAY),
});
