// The discount packs of a server's first days. The price and the daily limit are those of any order.
import { gxls } from '@/config/gxls';
import { getConfigByFilter, goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { activity, turnOf } from '../../activities/activities';
import { refuse, system } from '../../server/system';
import { purchasesOf } from '../orders.system';

export default system({
  events: { xfth: activity('xfth') },

  rechargeParts: {
    newServerDiscounts: (player) => {
      const purchases = purchasesOf(player);
      const bought = getConfigByFilter(EXlsName.NEW_SEVER_GIFT, ({ pay }) => !!purchases[pay]);
      return { pay: bought.map(({ id, pay }) => ({ id, num: purchases[pay]!.num })) };
    },
  },

  products: {
    [ERechargeType.NEW_SERVER_DISCOUNTS]: {
      offer(player, { row, giftId }) {
        const pack = gxls.getter.getByIdAndName(EXlsName.NEW_SEVER_GIFT, giftId);
        if (pack?.pay !== row.id) return refuse(EStatusCode.INVALID_PARAM);
        return turnOf(player, 'xfth')?.isActive ? goodsOf(pack.rewards) : refuse(EStatusCode.SALE_CLOSED);
      },
    },
  },
});
