import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { getTaskState, isClaimable, isFreeDue, isPaidDue, rewardsOfPass } from '@/recharge/passes/passRules';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import type { BattlePassRow } from '@/recharge/rechargeRows';
import { type BattlePass, EBattlePassType, EPayStatus } from '@/recharge/rechargeTypes';
import { creditCultivation } from '../growth/cultivation.system';
import { give } from '../server/goods';
import type { Player } from '../server/player';
import { isReached } from '../server/points';
import { refuse, system } from '../server/system';
import { notifyRecharge } from './rechargeData';

declare module '../server/system' {
  interface PlayerRecord {
    /** Only the passes that the player has bought or claimed from. */
    battlePasses: Record<number, Required<BattlePass> | undefined>;
  }
}

const passOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.BATTLE_PASS, id);
const isListed = (player: Player, { points = 0, para = 0 }: BattlePassRow) => isReached(player, points, para);
const newTrack = () => ({ status: EPayStatus.NONE, receivedIds: [] });
const recordOf = ({ data }: Player, id: number) => (data.battlePasses[id] ??= { common: newTrack(), pay: newTrack() });

export default system({
  start: () => ({ battlePasses: {} }),

  rechargeParts: {
    battlePass: ({ view }) => view.battlePasses,
  },

  products: {
    [ERechargeType.BATTLE_PASS]: {
      offer(player, { row, giftId }) {
        const pass = passOf(giftId);
        if (pass?.pay !== row.id) return refuse(EStatusCode.INVALID_PARAM);
        return isListed(player, pass) ? goodsOf(pass.payReturn) : refuse(EStatusCode.NOT_OPEN);
      },
      deliver(player, { giftId }) {
        // A pass may raise the speed of cultivation, which must not count for the time before.
        creditCultivation(player);
        recordOf(player, giftId).pay.status = EPayStatus.BUY;
      },
    },
  },

  routes: {
    [ChongZhiProto.GET_BATTLE_PASS_REWARD](player, { id = 0 }) {
      const pass = passOf(id);
      // An activity's pass is claimed from the activity, day by day.
      if (!pass || pass.type === EBattlePassType.NONE) return refuse(EStatusCode.INVALID_PARAM);
      const record = recordOf(player, id);
      const isBought = record.pay.status === EPayStatus.BUY;
      const due = rewardsOfPass(id)
        .map((tier) => ({
          ...tier,
          state: getTaskState(pass, record, tier.id, isReached(player, pass.point, tier.para)),
        }))
        .filter(({ state }) => isClaimable(state, isBought));
      if (!due.length) return refuse(EStatusCode.CONDITION_NOT_MET);

      const free = due.filter(({ state }) => isFreeDue(state));
      const paid = due.filter(({ state }) => isPaidDue(state, isBought));
      record.common.receivedIds.push(...free.map((tier) => tier.id));
      record.pay.receivedIds.push(...paid.map((tier) => tier.id));
      notifyRecharge(player, 'battlePass');
      const rewards = [...free.map((tier) => tier.commonReward), ...paid.map((tier) => tier.payReward)];
      const { items } = give(player, gxls.getter.addXlsGoods(rewards.flatMap(goodsOf)));
      return { ids: due.map((tier) => tier.id), reward: items };
    },
  },
});
