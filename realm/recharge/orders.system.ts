import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { MINUTE_MS } from '@/core/time/days';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import type { RechargeRow } from '@/recharge/rechargeRows';
import { GIFT_VOUCHER, priceOf, rechargeRow, vouchersFor } from '@/recharge/rechargeRules';
import { ELimitTimeType, type PurchaseRecord, type PurchaseRecords, type Receipt } from '@/recharge/rechargeTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { deliverPaid, delivery, openOrder } from '../sdk/cashier.system';
import { amountOf, give, pay } from '../server/goods';
import { addCount, countsOf, type Tally, useTries } from '../server/limits';
import type { Player } from '../server/player';
import { count } from '../server/points';
import { Refusal, refuse, system } from '../server/system';
import { type Payment, productOf, type Purchase } from './products';
import { changeRecharge, rechargeDataOf } from './rechargeData';
import { earnVipPoints } from './vip.system';

declare module '../server/system' {
  interface PlayerRecord {
    /** The receipts that the player may not have seen yet. */
    unseenReceipts?: SentReceipt[];
    /** The goods that were picked at the last purchase of a pack with choices, by RECHARGE row. */
    packPicks?: Record<number, PurchaseRecord['options']>;
  }
}

type SentReceipt = Receipt & { sentTs?: number };

/** A purchase with the price and goods that it had when it was ordered. */
interface Quote {
  id: number;
  giftId: number;
  idxArr: number[];
  money: number;
  goods: readonly Goods[];
}

const MOST_CHOICES = 50;
/**
 * For so long a receipt is sent again on request, since the connection may have broken before it arrived. If the server
 * itself has failed, it takes minutes until the player is back.
 */
const RESENT_FOR_MS = 10 * MINUTE_MS;
/** Some products don't read the gift's id, but each receipt repeats it. */
const LAST_ID = 0x7fffffff;
const periods: Partial<Record<ELimitTimeType, 'day' | 'week' | 'month'>> = {
  [ELimitTimeType.DAY]: 'day',
  [ELimitTimeType.WEEK]: 'week',
  [ELimitTimeType.MONTH]: 'month',
};

/** The tally for limits of this type; `prefix` keeps different tables apart. */
export function tallyOfPeriod(prefix: string, limitType = ELimitTimeType.NONE): Tally {
  const per = periods[limitType] ?? 'ever';
  return { key: `${prefix}.${per}`, per };
}

const keyInActivity = ({ id }: RechargeRow) => `recharge.${id}`;

function tallyOf(player: Player, row: RechargeRow): Tally {
  if (row.limitType !== ELimitTimeType.ACTIVITY) return tallyOfPeriod('recharge', row.limitType);
  return { key: keyInActivity(row), per: { round: productOf(player, row)?.roundOf?.(player, row) ?? 0 } };
}

/** How often the player has bought each RECHARGE row in its current period. */
export function purchasesOf(player: Player): PurchaseRecords {
  // Finding the round of an activity takes a while, so rows that were never bought are passed over.
  const { tallies: saved = {} } = player.view;
  const ofActivities = getConfigByFilter(
    EXlsName.RECHARGE,
    (row) => row.limitType === ELimitTimeType.ACTIVITY && !!saved[keyInActivity(row)],
  );
  const tallies = [
    ...[ELimitTimeType.DAY, ELimitTimeType.WEEK, ELimitTimeType.MONTH, ELimitTimeType.FOREVER].map((limitType) =>
      tallyOfPeriod('recharge', limitType),
    ),
    ...ofActivities.map((row) => tallyOf(player, row)),
  ];
  const counts = tallies.flatMap((tally) => Object.entries(countsOf(player, tally)));
  const picks = player.view.packPicks;
  return Object.fromEntries(
    counts.map(([id, num]) => [id, { num, ...(picks?.[Number(id)] && { options: picks[Number(id)] }) }]),
  );
}

function quote(player: Player, id: number, giftId: number, idxArr: number[]): Quote | Refusal {
  const row = rechargeRow(id);
  const isValid = Number.isInteger(giftId) && giftId >= 0 && giftId <= LAST_ID && idxArr.length <= MOST_CHOICES;
  if (!row || !isValid) return refuse(EStatusCode.INVALID_PARAM);
  const product = productOf(player, row);
  if (!product || row.isOpen === 0) return refuse(EStatusCode.SALE_CLOSED);
  const record = purchasesOf(player);
  if (!gxls.getter.checkLimit({ record }, id)) return refuse(EStatusCode.SOLD_OUT_FOR_NOW);
  const goods = product.offer(player, { row, giftId, idxArr });
  return goods instanceof Refusal ? goods : { id, giftId, idxArr, money: priceOf(row, record), goods };
}

function deliver(player: Player, { id, giftId, idxArr, goods }: Quote, payment: Payment): void {
  const purchase: Purchase = { row: rechargeRow(id)!, giftId, idxArr };
  const { row } = purchase;
  const reward = changeRecharge(player, () => {
    addCount(player, tallyOf(player, row), id, 1);
    const { items } = give(player, goods);
    const picked = productOf(player, row)!.picks?.(purchase);
    if (picked) (player.data.packPicks ??= {})[id] = picked.map(([item, num]) => ({ id: item, num }));
    productOf(player, row)!.deliver?.(player, purchase);
    if (payment.money) countMoney(player, payment.money);
    for (const hook of player.realm.hooks('onPurchase')) hook(player, payment, purchase);
    return items;
  });
  const { realm } = player;
  const receipt = { key: `${realm.now()}-${realm.nextId('receipt')}`, id, type: row.type, giftId, reward };
  (player.data.unseenReceipts ??= []).push(receipt);
  if (realm.isOnline(player.uid)) send(player, receipt);
}

function countMoney(player: Player, money: number): void {
  earnVipPoints(player, money);
  count(player, EPointKey.PAY_MULTI, money);
  count(player, EPointKey.PAY_RECORD, money);
  const isFirstToday = !useTries(player, { key: 'recharge.payDay', per: 'day', free: 1 });
  if (isFirstToday) count(player, EPointKey.PAY_DAY);
}

function send(player: Player, receipt: SentReceipt): void {
  receipt.sentTs ??= player.realm.now();
  player.push(ERoute.NOTIFY_PAY, { receipt });
}

/** The client recognises a receipt that it has shown by its key. */
function sendReceipts(player: Player): void {
  if (!player.view.unseenReceipts?.length) return;
  const oldest = player.realm.now() - RESENT_FOR_MS;
  const { data } = player;
  data.unseenReceipts = data.unseenReceipts!.filter(({ sentTs = oldest }) => sentTs >= oldest);
  for (const receipt of data.unseenReceipts) send(player, receipt);
}

/** Delivers a row without `money`. Without a price in items either, it is free. */
const payWithItems = (player: Player, offer: Quote): Refusal | void =>
  pay(player, rechargeRow(offer.id)!.xianYu ?? []) ?? deliver(player, offer, { money: 0, vouchers: 0 });

function payWithVouchers(player: Player, offer: Quote): Refusal | void {
  if (rechargeRow(offer.id)!.xianWangYu === 1) return refuse(EStatusCode.INVALID_PARAM);
  const [voucher, vouchers] = vouchersFor(offer.money);
  const gifted = Math.min(vouchers, amountOf(player, GIFT_VOUCHER));
  const costs: Goods[] = [
    [GIFT_VOUCHER, gifted],
    [voucher, vouchers - gifted],
  ];
  return pay(player, costs) ?? deliver(player, offer, { money: 0, vouchers });
}

/** No money is taken for an order whose price, goods or availability have changed since it was made. */
delivery.isPayable = (player, order) => {
  const ordered = order.goods as Quote;
  return JSON.stringify(quote(player, ordered.id, ordered.giftId, ordered.idxArr)) === JSON.stringify(ordered);
};
delivery.deliver = (player, order) => {
  const ordered = order.goods as Quote;
  deliver(player, ordered, { money: ordered.money, vouchers: 0 });
};

export default system({
  login: (player) => ({ recharge: rechargeDataOf(player) }),
  newDay: (player) => ({ refreshRecharge: rechargeDataOf(player) }),

  rechargeParts: {
    record: purchasesOf,
  },

  routes: {
    [ChongZhiProto.CHUANG_JIAN_DING_DAN](player, { id = 0, giftId = 0, idxArr = [], isUseCoupon }) {
      const offer = quote(player, id, giftId, idxArr);
      if (offer instanceof Refusal) return offer;
      if (!offer.money) return payWithItems(player, offer);
      return isUseCoupon ? payWithVouchers(player, offer) : openOrder(player, offer);
    },

    [ChongZhiProto.CHECKPAYEDORDER](player) {
      deliverPaid(player);
      sendReceipts(player);
    },
  },
});
