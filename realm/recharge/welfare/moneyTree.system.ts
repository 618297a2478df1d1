import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EStatusCode } from '@/core/constants/statusCode';
import { FuLiProto } from '@/recharge/welfare/fuLiTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { shakeCost, shakeGain, shakeLimit, treeTermsOf } from '@/recharge/welfare/welfareRules';
import { notifyNormal } from '../../activities/activities';
import { give, isCount, pay } from '../../server/goods';
import { addTo, type Tally, totalOf, type Tries, triesOf, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import { Refusal, refuse, system } from '../../server/system';
import { claimedPrizes, claimPrizes, type Prizes } from '../../social/prizes';
import { rechargeDataOf } from '../rechargeData';

const shakes = (): Tries => ({ key: 'tree.shakes', per: 'day', free: shakeLimit() });
const gains: Tally = { key: 'tree.gains', per: 'day' };

const shakesMade = (player: Player) => triesOf(player, shakes()).used;
const termsOf = (player: Player) => treeTermsOf(player.view.userInfo.lv, rechargeDataOf(player), player.realm.now());

/** The boxes for so many shakes. */
const milestones: Prizes = {
  layer: 'lyYuShuMain',
  until: 'day',
  tally: () => ({ key: 'tree.milestones', per: 'day' }),
  all: (player) =>
    termsOf(player).milestones.map(([reward, num]) => ({
      id: num,
      isEarned: shakesMade(player) >= num,
      goods: goodsOf(reward),
    })),
  unclaimed: 'mailed',
};

export default system({
  prizes: [milestones],

  normalRecords: {
    yuShu: (player) => ({
      num: shakesMade(player),
      total: totalOf(player, gains),
      receivedIds: claimedPrizes(player, milestones),
    }),
  },

  routes: {
    [FuLiProto.DRAW_YU_SHU](player, { num }) {
      if (!isCount(num, shakeLimit())) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = pay(player, shakeCost(shakesMade(player), num)) ?? useTries(player, shakes(), num);
      if (refusal) return refusal;
      const terms = termsOf(player);
      const rates = gxls.getter.getYuShuRates(num);
      const total = rates.map((rate) => shakeGain(terms, rate)).reduce((sum, { gain, extra }) => sum + gain + extra, 0);
      give(player, [[terms.item, total]]);
      addTo(player, gains, total);
      count(player, EPointKey.LXYS_NUM, num);
      notifyNormal(player, 'yuShu');
      return { rates };
    },

    [FuLiProto.GET_YU_SHU_NUM_REWARD](player, { num = 0 }) {
      const claim = claimPrizes(player, milestones, [num]);
      if (claim instanceof Refusal) return claim;
      notifyNormal(player, 'yuShu');
      return {};
    },
  },
});
