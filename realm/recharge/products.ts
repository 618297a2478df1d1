import type { Goods } from '@/config/tables';
import type { ERechargeType } from '@/core/constants/recharge';
import type { RechargeRow } from '@/recharge/rechargeRows';
import type { Player } from '../server/player';
import type { Refusal } from '../server/system';

/** The client's `chong` request. Only `row` is validated. */
export interface Purchase {
  row: RechargeRow;
  giftId: number;
  idxArr: number[];
}

/** The delivery logic for a kind of RECHARGE row. The price, vouchers and purchase limit are handled by the caller. */
export interface Product {
  /** The goods of the purchase, or a refusal if it isn't on sale. It only reads, and runs at the order and at the payment. */
  offer(player: Player, purchase: Purchase): readonly Goods[] | Refusal;
  /** The goods that `idxArr` has picked, which the client shows on a sold-out pack. */
  picks?(purchase: Purchase): readonly Goods[];
  /** Does whatever the purchase does beside giving the goods. It runs exactly once and can't refuse. */
  deliver?(player: Player, purchase: Purchase): void;
  /** For rows with the limit type ACTIVITY: the current round. Their counts return to 0 when it changes. */
  roundOf?(player: Player, row: RechargeRow): number;
}

export function productOf({ realm }: Player, { id, type }: RechargeRow): Product | undefined {
  const { products, singleProducts } = realm.lists;
  return singleProducts[id] ?? products[type];
}

/** How a purchase was paid. Both are 0 for one that was free or paid with items. */
export interface Payment {
  money: number;
  vouchers: number;
}

declare module '../server/system' {
  interface Lists {
    /** What is on sale, by the type of the RECHARGE rows. */
    products: { [Type in ERechargeType]?: Product };
    /** Rows that are sold otherwise than the rest of their type, by id. */
    singleProducts: Partial<Record<number, Product>>;
  }
  interface Hooks {
    /** Runs after every delivery, once its money is counted, for systems that count what the player spends. */
    onPurchase(player: Player, payment: Payment, purchase: Purchase): void;
  }
}
