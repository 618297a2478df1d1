// The first-recharge chain and the subject packs. The order handler checks that a pack is the next of its chain.
import { goodsOf } from '@/config/lookups/tableRows';
import { ERechargeType, FirstRecharge } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { openSubjects } from '@/recharge/offers/offerRows';
import { payMultiPoint } from '@/recharge/rechargeRules';
import { addCount } from '../../server/limits';
import { isReached } from '../../server/points';
import { refuse, system } from '../../server/system';
import { purchasesOf, tallyOfPeriod } from '../orders.system';

declare module '../../server/system' {
  interface PlayerRecord {
    /** A test account begins with the chain's free gift taken, so that no offer covers its main screen. */
    skipsFirstGift?: boolean;
  }
}

export default system({
  start: ({ rich }) => (rich ? { skipsFirstGift: true } : {}),
  created(player) {
    if (player.view.skipsFirstGift) addCount(player, tallyOfPeriod('recharge'), FirstRecharge.FIRST_RECHARGE_A, 1);
  },

  products: {
    [ERechargeType.FIRST_RECHARGE]: {
      offer(player, { row }) {
        const isEarned = row.id !== FirstRecharge.FIRST_RECHARGE_A || isReached(player, payMultiPoint(), 1);
        return isEarned ? goodsOf(row.reward) : refuse(EStatusCode.CONDITION_NOT_MET);
      },
    },
    [ERechargeType.SUBJECT_SUB_ACTIVITY]: {
      offer(player, { row }) {
        const subjects = openSubjects(purchasesOf(player), player.realm.openDay(player.sid));
        return subjects.some(({ pack }) => pack === row.id) ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED);
      },
    },
  },
});
