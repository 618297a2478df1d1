import { randomBytes } from 'node:crypto';
import { CASHIER_PATH, type TestOrder } from '@/sdk/web/testOrder';
import { asText } from '../server/json';
import type { Player } from '../server/player';
import { system } from '../server/system';

/** A player's order, with its payment and delivery state. */
export interface Order<Goods = unknown> {
  uid: string;
  /** The ordered goods, in the selling system's own format. */
  goods: Goods;
  status: 'open' | 'paid' | 'delivered';
}

declare module '../server/system' {
  interface SharedRecords {
    orders: Record<string, Order>;
  }
}

/** The recharge system's hooks, which check that an open order is still valid and deliver a paid one. */
export const delivery: {
  isPayable?(player: Player, order: Order): boolean;
  deliver?(player: Player, order: Order): void;
} = {};

/**
 * Makes an order that the test cashier takes, and returns the reply to "main.giftHandler.createOrder". The player's
 * earlier orders are dropped unless they await delivery, so the record stays small.
 */
export function openOrder(player: Player, goods: unknown): { orderId: string; ext: string } {
  const orders = player.realm.record('orders');
  for (const [id, { uid, status }] of Object.entries(orders))
    if (uid === player.uid && status !== 'paid') delete orders[id];
  const orderId = randomBytes(12).toString('hex');
  orders[orderId] = { uid: player.uid, goods, status: 'open' };
  return { orderId, ext: JSON.stringify({ testCashier: true } satisfies TestOrder) };
}

/** Delivers the orders that are paid but not yet delivered. */
export function deliverPaid(player: Player): void {
  const { deliver } = delivery;
  if (!deliver) return;
  for (const order of Object.values(player.realm.record('orders'))) {
    if (order.uid !== player.uid || order.status !== 'paid') continue;
    order.status = 'delivered';
    deliver(player, order);
  }
}

export default system({
  records: () => ({ orders: {} }),
  http: {
    /** The dialog "test payment". Paying twice is the same as paying once. */
    [CASHIER_PATH](realm, { orderId }) {
      const [orders, id] = [realm.record('orders'), asText(orderId)];
      const order = Object.hasOwn(orders, id) ? orders[id] : undefined;
      const player = order && realm.players.get(order.uid);
      if (!player) return { ok: false };
      if (order.status === 'open') {
        if (delivery.isPayable?.(player, order) === false) return { ok: false };
        order.status = 'paid';
      }
      deliverPaid(player);
      return { ok: true };
    },
  },
});
