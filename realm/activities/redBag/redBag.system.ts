import { ActivityProto } from '@/activities/activityProto';
import { redBags } from '@/activities/redBag/redBagRules';
import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomWeight } from '@/core/math/random';
import { GIFT_VOUCHER } from '@/recharge/rechargeRules';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { give } from '../../server/goods';
import { addCount, countsOf, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';

const opened: Tally = { key: 'redBag', per: 'day' };

const rechargeOf = ({ view }: Player): number =>
  view.point[gxls.getter.getPointType(EPointKey.PAY_MULTI, EPointCycleType.FOREVER)] ?? 0;

export default system({
  routes: {
    [ActivityProto.GET_EXPANDREDBAG]: (player) => ({
      chargeNum: rechargeOf(player),
      giftIds: Object.entries(countsOf(player, opened)).flatMap(([id, amount]) => [Number(id), amount]),
    }),

    [ActivityProto.GET_EXPANDREDBAG_REWARD](player, { redId = 0 }) {
      const bag = Object.values(redBags).find(({ id }) => id === redId);
      if (!bag) return refuse(EStatusCode.INVALID_PARAM);
      if (countsOf(player, opened)[redId]) return refuse(EStatusCode.ALREADY_RECEIVED);
      if (rechargeOf(player) < bag.need) return refuse(EStatusCode.CONDITION_NOT_MET);
      const [{ amount } = { amount: 0 }] = getRandomWeight(bag.odds.map(([num, weight]) => ({ amount: num, weight })));
      addCount(player, opened, redId, amount);
      return { reward: give(player, [[GIFT_VOUCHER, amount]]).items };
    },
  },
});
