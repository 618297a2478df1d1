import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EStatusCode } from '@/core/constants/statusCode';
import { FuLiProto } from '@/recharge/welfare/fuLiTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { shakeCost, shakeGain, shakeLimit, treeTermsOf } from '@/recharge/welfare/welfareRules';
import { normalRecords, notifyNormal } from '../../activities/activities';
import { give, isCount, pay } from '../../server/goods';
import {
  addCount,
  claimedIds,
  claimOnce,
  countsOf,
  type Tally,
  type Tries,
  triesOf,
  useTries,
} from '../../server/limits';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import { Refusal, refuse, system } from '../../server/system';
import { rechargeDataOf } from '../rechargeData';

const shakes = (): Tries => ({ key: 'tree.shakes', per: 'day', free: shakeLimit() });
const gains: Tally = { key: 'tree.gains', per: 'day' };
const milestones: Tally = { key: 'tree.milestones', per: 'day' };
const TOTAL = 0;

const shakesMade = (player: Player) => triesOf(player, shakes()).used;
const termsOf = (player: Player) => treeTermsOf(player.view.userInfo.lv, rechargeDataOf(player), player.realm.now());

normalRecords.yuShu = (player) => ({
  num: shakesMade(player),
  total: countsOf(player, gains)[TOTAL] ?? 0,
  receivedIds: claimedIds(player, milestones),
});

export default system({
  routes: {
    [FuLiProto.DRAW_YU_SHU](player, { num }) {
      if (!isCount(num, shakeLimit())) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = pay(player, shakeCost(shakesMade(player), num)) ?? useTries(player, shakes(), num);
      if (refusal) return refusal;
      const terms = termsOf(player);
      const rates = gxls.getter.getYuShuRates(num);
      const total = rates.map((rate) => shakeGain(terms, rate)).reduce((sum, { gain, extra }) => sum + gain + extra, 0);
      give(player, [[terms.item, total]]);
      addCount(player, gains, TOTAL, total);
      count(player, EPointKey.LXYS_NUM, num);
      notifyNormal(player, 'yuShu');
      return { rates };
    },

    [FuLiProto.GET_YU_SHU_NUM_REWARD](player, { num = 0 }) {
      const [reward] = termsOf(player).milestones.find(([, count]) => count === num) ?? [];
      const prize = reward ? { isEarned: shakesMade(player) >= num, goods: goodsOf(reward) } : undefined;
      const claim = claimOnce(player, milestones, [num], () => prize);
      if (claim instanceof Refusal) return claim;
      notifyNormal(player, 'yuShu');
      return {};
    },
  },
});
