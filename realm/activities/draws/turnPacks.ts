/** Packs that belong to one turn of the fortune or of the hall, and are on sale only while it runs. */
import { goodsOf, rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import type { Product } from '../../recharge/products';
import { refuse } from '../../server/system';
import { openTurnOf, turnOf } from '../activities';

export const packsOfTurn = (key: 'yunShi' | 'lunHuiDian'): Product => ({
  offer(player, { row }) {
    const turn = openTurnOf(player, key);
    const isOnSale = rowsOf(EXlsName.MINI_ACT_RECHARGE).some(
      ({ type: turnId, rechargeId }) => turnId === turn?.id && rechargeId === row.id,
    );
    return isOnSale ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED);
  },
  roundOf: (player) => turnOf(player, key)?.round ?? 0,
});
