import { expect, it } from 'vitest';
import { enter, me, open, refuseNext, requestsTo, skip, takeTips } from '#play';
import { amountOf, give } from '#realm/server/goods';
import { EResourceId, EStatusCode } from '@/game';
import { ChongZhiProto } from '../../rechargeProto';
import { payWithVouchers, takeReward } from '../../testing';

const ORDER = ChongZhiProto.CHUANG_JIAN_DING_DAN;
const VOUCHER = 2226;

it('sells a pack for the price shown, up to its daily limit', async () => {
  await enter('new', { arrange: (player) => give(player, [[VOUCHER, 100]]) });
  const sale = await open('lyActivityXinFuTeHui');
  const pack = () => sale.part('gift', 'Good company');
  expect(pack().textOf('price')).toBe('¥30');

  for (let bought = 0; bought < 2; bought++) {
    await pack().tap('btnBuy');
    await payWithVouchers();
  }
  expect([amountOf(me(), VOUCHER), amountOf(me(), EResourceId.XIAN_YU)]).toEqual([40, 600]);
  expect([pack().has('soldOut'), pack().has('btnBuy')]).toEqual([true, false]);

  await skip({ days: 1 });
  expect(pack().textOf('limit')).toBe('2 left');
});

it('keeps a pack on sale after a refusal, and sends nothing once the sale has ended', async () => {
  await enter('new');
  const sale = await open('lyActivityXinFuTeHui');
  const tapFreePack = () => sale.part('gift', 'A warm welcome').tap('btnBuy');
  refuseNext(ORDER, EStatusCode.SALE_CLOSED);
  await tapFreePack();
  expect(takeTips()).toEqual(['This is no longer on sale']);
  await tapFreePack();
  await takeReward();

  await skip({ days: 6 });
  expect(sale.has('countdown')).toBe(true);
  await skip({ days: 1 });
  expect([sale.text.includes('the stalls have closed'), sale.has('gift dot')]).toEqual([true, false]);
  await tapFreePack();
  expect([takeTips(), requestsTo(ORDER).length, sale.has('countdown')]).toEqual([['It is over'], 2, false]);
});
