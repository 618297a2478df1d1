import type { Goods } from '@/config/tables';
import { EStatusCode } from '@/core/constants/statusCode';
import { goodRowOf } from '@/items/shop/shopTerms';
import type { MerchantGood } from '@/modes/dyzs/dyzsTypes';
import { pay } from '../../server/goods';
import type { Player } from '../../server/player';
import { type Refusal, refuse } from '../../server/system';

/** Takes the price and one of the stock of a merchant's or the shop's good. The caller gives the goods. */
export function buyGood(player: Player, good: MerchantGood | undefined): Goods[] | Refusal {
  const row = good && goodRowOf(good.id);
  if (!row) return refuse(EStatusCode.INVALID_PARAM);
  if (good.num < 1) return refuse(EStatusCode.NO_TIMES_LEFT);
  good.num--;
  return pay(player, row.price ?? []) ?? row.items;
}
