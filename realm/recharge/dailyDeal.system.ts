import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import type { DailyDealRow } from '@/recharge/rechargeRows';
import { isDealOpen } from '@/recharge/rechargeRules';
import { addCount, buyWithinLimit, claimedIds, claimReply, type Tally } from '../server/limits';
import type { Player } from '../server/player';
import { refuse, system } from '../server/system';
import { notifyRecharge } from './rechargeData';

const deals: Tally = { key: 'recharge.dailyDeal', per: 'day' };
const dealOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.DAILY_DEAL, id);

/** The deal itself and, for a bundle, the contained deals that the player hasn't had today. */
function dealsIn(player: Player, { id, contain = [] }: DailyDealRow): number[] {
  const received = claimedIds(player, deals);
  return [...contain, id].filter((deal) => !received.includes(deal));
}

export default system({
  rechargeParts: {
    dailyDeal: (player) => ({ receivedIds: claimedIds(player, deals) }),
  },

  products: {
    [ERechargeType.DAILY_DEAL]: {
      offer(player, { row, giftId }) {
        const deal = dealOf(giftId);
        if (deal?.pay !== row.id) return refuse(EStatusCode.INVALID_PARAM);
        if (!isDealOpen(deal, claimedIds(player, deals))) return refuse(EStatusCode.SOLD_OUT_FOR_NOW);
        return gxls.getter.addXlsGoods(...dealsIn(player, deal).map((id) => goodsOf(dealOf(id)?.reward)));
      },
      deliver(player, { giftId }) {
        for (const id of dealsIn(player, dealOf(giftId)!)) addCount(player, deals, id, 1);
      },
    },
  },

  routes: {
    [ChongZhiProto.GET_DAILYDEAL_REWARD](player, { id = 0 }) {
      const deal = dealOf(id);
      if (!deal) return refuse(EStatusCode.INVALID_PARAM);
      if (deal.price) return refuse(EStatusCode.CONDITION_NOT_MET);
      return claimReply(buyWithinLimit(player, deals, { id, goods: goodsOf(deal.reward), price: [], limit: 1 }), () =>
        notifyRecharge(player, 'dailyDeal'),
      );
    },
  },
});
