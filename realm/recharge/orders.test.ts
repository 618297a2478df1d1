import LZString from 'lz-string';
import { describe, expect, it, onTestFinished } from 'vitest';
import {
  alert,
  arrange,
  cutConnection,
  enter,
  isOpen,
  layer,
  loseNextReply,
  me,
  realm,
  relogin,
  requestsTo,
  skip,
  takeTips,
  until,
  wait,
} from '#play';
import { EStatusCode } from '@/core/constants/statusCode';
import { config } from '@/core/start/config';
import { cardMgr } from '@/cards/cardMgr';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import { rechargeRow } from '@/recharge/rechargeRules';
import { CASHIER_PATH } from '@/sdk/web/testOrder';
import { amountOf, give } from '../server/goods';
import { ask, newPlayer, openTestRealm } from '../server/testing';
import { purchasesOf } from './orders.system';

const JADE = 202;
const VOUCHER = 2226;
const GIFT_VOUCHER = 2243;
const SIX_VOUCHERS = 2500701;
const SIXTY_JADE = 2500101;
const FREE_DAILY = 2500801;
const ONCE_A_DAY = 2500804;
const ORDER = ChongZhiProto.CHUANG_JIAN_DING_DAN;

const buy = async (id: number) => {
  chongZhiMgr.chong(id, id);
  await wait(0.5);
};

describe('an order that the realm is killed in', () => {
  const steps = ['order', 'pay', 'pay again', 'check'] as const;

  it.each(steps)('is delivered once when that happens after "%s"', async (killedAfter) => {
    const test = await openTestRealm();
    const { uid } = newPlayer(test.realm);
    const player = () => test.realm.players.get(uid)!;
    let orderId = '';
    for (const step of steps) {
      if (step === 'order') orderId = ask(player(), ORDER, { id: SIX_VOUCHERS, giftId: SIX_VOUCHERS }).data!.orderId!;
      else if (step === 'check') ask(player(), ChongZhiProto.CHECKPAYEDORDER, {});
      else expect(await payAt(test.url, orderId)).toBe(true);
      if (step === killedAfter) {
        await test.stop();
        await test.restart();
      }
      expect(amountOf(player(), VOUCHER), step).toBe(step === 'order' ? 0 : 6);
    }
    expect(player().view.vip.jf).toBe(60);
    await test.stop();
  });
});

async function payAt(url: string, orderId: string): Promise<boolean> {
  const reply = await fetch(url + CASHIER_PATH, {
    method: 'POST',
    headers: { 'content-type': 'application/json', connection: 'close' },
    body: JSON.stringify({ orderId }),
  });
  const { _str } = (await reply.json()) as { _str: string };
  return (JSON.parse(LZString.decompressFromEncodedURIComponent(_str)) as { ok: boolean }).ok;
}

it('takes no money for an order whose limit was used up in the meantime', async () => {
  const { realm, url, stop } = await openTestRealm();
  const player = newPlayer(realm);
  realm.transact(() => give(player, [[VOUCHER, 100]]));
  const request = { id: ONCE_A_DAY, giftId: ONCE_A_DAY };
  const { orderId = '' } = ask(player, ORDER, request).data!;
  expect(ask(player, ORDER, { ...request, isUseCoupon: true }).rc).toBe(EStatusCode.SUCCESS);
  expect(await payAt(url, orderId)).toBe(false);
  expect(ask(player, ORDER, request).rc).toBe(EStatusCode.SOLD_OUT_FOR_NOW);
  expect(ask(player, ORDER, { id: FREE_DAILY, giftId: ONCE_A_DAY }).rc).toBe(EStatusCode.INVALID_PARAM);
  const vouchersForVouchers = { id: SIX_VOUCHERS, giftId: SIX_VOUCHERS, isUseCoupon: true };
  expect(ask(player, ORDER, vouchersForVouchers).rc).toBe(EStatusCode.INVALID_PARAM);
  expect(amountOf(player, VOUCHER)).toBe(70);
  await stop();
});

it('takes a price in items, and delivers nothing to a player who lacks them', async () => {
  const { realm, stop } = await openTestRealm();
  const row = rechargeRow(FREE_DAILY)!;
  row.xianYu = [[VOUCHER, 3]];
  onTestFinished(() => void delete row.xianYu);
  const player = newPlayer(realm);
  const jade = amountOf(player, JADE);
  realm.transact(() => give(player, [[VOUCHER, 5]]));
  const request = { id: FREE_DAILY, giftId: FREE_DAILY };
  expect(ask(player, ORDER, request).rc).toBe(EStatusCode.SUCCESS);
  expect([amountOf(player, VOUCHER), amountOf(player, JADE)]).toEqual([2, jade + 10]);

  const poor = newPlayer(realm, 'Li');
  expect(ask(poor, ORDER, request).rc).toBe(EStatusCode.NOT_ENOUGH_ITEM);
  expect(purchasesOf(poor)).toEqual({});
  await stop();
});

describe('buying in the client', () => {
  it('delivers what is paid at the cashier, and nothing when the player backs out', async () => {
    await enter('new');
    const capacity = cardMgr.getCardMaxNum();
    await buy(SIX_VOUCHERS);
    await alert.cancel();
    await buy(SIX_VOUCHERS);
    expect(takeTips()).toEqual(['Please try again later']);
    expect([amountOf(me(), VOUCHER), requestsTo(ORDER).length]).toEqual([0, 1]);

    await wait(2);
    await buy(SIX_VOUCHERS);
    await alert.confirm();
    await until(() => isOpen('lyShowReward'));
    expect([amountOf(me(), VOUCHER), chongZhiMgr.vipLv, cardMgr.getCardMaxNum()]).toEqual([6, 1, capacity + 10]);
  });

  it('shows an order that was paid while the connection was down, once', async () => {
    await enter('new');
    await buy(SIX_VOUCHERS);
    const [orderId] = Object.keys(realm().view('orders'));
    await cutConnection(async () => {
      await until(() => !realm().isOnline(me().uid));
      expect(await payAt(config.HOST, orderId!)).toBe(true);
    });
    chongZhiMgr.checkPayedOrder();
    await wait(0.5);
    expect([isOpen('lyShowReward'), chongZhiMgr.getCZItemNum(SIX_VOUCHERS)]).toEqual([true, 1]);

    await relogin();
    chongZhiMgr.checkPayedOrder();
    await wait(0.5);
    expect([amountOf(me(), VOUCHER), isOpen('lyShowReward')]).toEqual([6, false]);
  });

  it('spends gift vouchers first, and only once when the reply is lost', async () => {
    await enter('new');
    const jade = amountOf(me(), JADE);
    await arrange((player) => give(player, [[VOUCHER, 3], [GIFT_VOUCHER, 2]])); // prettier-ignore
    await buy(SIXTY_JADE);
    expect(takeTips()).toEqual(['Not enough king’s jade!']);
    await alert.cancel();

    await arrange((player) => give(player, [[VOUCHER, 10]]));
    await wait(2);
    await buy(SIXTY_JADE);
    loseNextReply(ORDER);
    await layer('lyVoucher').tap('btnVoucher');
    await wait(15);
    const held = [VOUCHER, GIFT_VOUCHER, JADE].map((id) => amountOf(me(), id));
    expect(held).toEqual([9, 0, jade + 180]);
    expect([chongZhiMgr.vipLv, isOpen('lyShowReward')]).toEqual([0, true]);
  });

  it('gives a free pack without asking, and again the next day', async () => {
    await enter('new');
    await buy(FREE_DAILY);
    expect([isOpen('lyVoucher'), chongZhiMgr.checkLimit(FREE_DAILY)]).toEqual([false, false]);
    await skip({ days: 1 });
    expect(chongZhiMgr.checkLimit(FREE_DAILY)).toBe(true);
  });
});
