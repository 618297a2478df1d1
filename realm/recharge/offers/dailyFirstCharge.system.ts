import { goodsOf } from '@/config/lookups/tableRows';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import { taskRowsOf } from '@/social/tasks/taskRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import { claimReply } from '../../server/limits';
import { isReached } from '../../server/points';
import { system } from '../../server/system';
import { claimedPrizes, claimPrizes, type Prizes } from '../../social/prizes';
import { taskKinds } from '../../social/tasks/tasks.system';
import { notifyRecharge } from '../rechargeData';

// The targets are claimed here alone.
taskKinds[ETaskType.DAILY_RECHARGE] = { isEarned: () => false };

const targets: Prizes = {
  layer: 'lyActivityMRSC',
  until: 'day',
  tally: () => ({ key: 'recharge.dailyFirst', per: 'day' }),
  all: (player) =>
    taskRowsOf(ETaskType.DAILY_RECHARGE).map(({ id, point = 0, para, reward }) => ({
      id,
      isEarned: isReached(player, point, para),
      goods: goodsOf(reward),
    })),
  unclaimed: 'mailed',
};

export default system({
  prizes: [targets],

  rechargeParts: {
    dailyFirstRecharge: (player) => ({ receivedIds: claimedPrizes(player, targets) }),
  },

  routes: {
    [ChongZhiProto.GET_RECEIVEDAILY_REWARD](player, { id = 0 }) {
      return claimReply(claimPrizes(player, targets, [id]), () => notifyRecharge(player, 'dailyFirstRecharge'));
    },
  },
});
