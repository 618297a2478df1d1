import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import { ETaskType } from '@/social/tasks/taskTypes';
import { claimedIds, claimOnce, type Tally } from '../../server/limits';
import { isReached } from '../../server/points';
import { Refusal, system } from '../../server/system';
import { notifyRecharge, rechargeParts } from '../rechargeData';

const targets: Tally = { key: 'recharge.dailyFirst', per: 'day' };

rechargeParts.dailyFirstRecharge = (player) => ({ receivedIds: claimedIds(player, targets) });

export default system({
  routes: {
    [ChongZhiProto.GET_RECEIVEDAILY_REWARD](player, { id = 0 }) {
      const claim = claimOnce(player, targets, [id], () => {
        const task = gxls.getter.getByIdAndName(EXlsName.TASK_TABLE, id);
        if (task?.type !== ETaskType.DAILY_RECHARGE) return undefined;
        return { isEarned: isReached(player, task.point ?? 0, Number(task.para)), goods: goodsOf(task.reward) };
      });
      if (claim instanceof Refusal) return claim;
      notifyRecharge(player, 'dailyFirstRecharge');
      return { reward: claim.reward.items };
    },
  },
});
