import { gd } from '@/core/data/gd';
import { http } from '@/net/http';

/** A payment that has not been reported to the game server yet. */
export interface PaidGoods {
  orderId: string;
  openId: string;
  money: number;
}

const STORED_QUEUE = 'GOODS_ITEM_LIST';
const ATTEMPTS = 3;
const PAUSE = 1000;

/**
 * Reports payments to the game server on platforms that don't do so themselves. Each payment is stored on the device
 * until the server confirms it, so it survives a closed app or a lost connection.
 */
export class PayHelper {
  private url = '';
  private queue: PaidGoods[] = [];
  /** Orders that must not be sent again for now, because they are in flight or have just failed. */
  private readonly asked = new Set<string>();

  init({ url }: { url: string }): void {
    this.url = url;
    const stored = gd.local.get<unknown>(STORED_QUEUE, []);
    this.queue = Array.isArray(stored) ? (stored as PaidGoods[]) : [];
    if (!Array.isArray(stored)) this.store();
    this.asked.clear();
    this.sendNextSoon();
  }

  spendGoodsItem(goods: PaidGoods): void {
    this.pushGoodsItem(goods);
    this.send(goods);
  }

  pushGoodsItem(goods: PaidGoods): void {
    this.queue.push(goods);
    this.store();
  }

  /** Removes a confirmed payment from the queue and retries the remaining ones. */
  popGoodsItem({ orderId }: PaidGoods): void {
    const index = this.queue.findIndex((goods) => goods.orderId === orderId);
    if (index >= 0) {
      this.queue.splice(index, 1);
      this.store();
    }
    this.asked.clear();
    this.sendNextSoon();
  }

  private store(): void {
    gd.local.set(STORED_QUEUE, this.queue);
  }

  private sendNextSoon(): void {
    if (!this.queue.length) return;
    setTimeout(() => {
      const next = this.queue.find(({ orderId }) => !this.asked.has(orderId));
      if (next) this.send(next);
    }, PAUSE);
  }

  private send(goods: PaidGoods, attempts = ATTEMPTS): void {
    this.asked.add(goods.orderId);
    http.lzsend<{ ok?: boolean } | null>(this.url, goods, (error, reply) => {
      if (!error && reply?.ok === true) this.popGoodsItem(goods);
      else if (error && attempts > 1) this.send(goods, attempts - 1);
      // The payment stays queued for the next start. Continue with the others.
      else this.sendNextSoon();
    });
  }
}
