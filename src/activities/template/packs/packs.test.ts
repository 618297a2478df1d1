import { expect, it } from 'vitest';
import { enter, hasDot, isOpen, layer, me, open, requestsTo, skip, takeTips } from '#play';
import { amountOf } from '#realm/server/goods';
import { EResourceId, EStatusCode, gui } from '@/game';
import { ask } from '#realm/server/testing';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import { payWithVouchers, takeReward } from '@/recharge/testing';

const [CORE, STONES] = [3001, EResourceId.XIAN_SHI];
const [TASTE, BAMBOO] = [2704400, 2704402];

it('sells a basket once each empty place is filled, and remembers the choice for a day', async () => {
  await enter('rich', { during: 'optionalGift' });
  const boat = await open('lyOptionalGift');
  await boat.tapText('Take it');
  expect([takeTips(), hasDot('lyOptionalGift')]).toEqual([['The basket still has an empty place'], true]);
  await boat.tap('vacant');
  const choice = layer('lyOptionalGiftSelect');
  await choice.tap('good', 1);
  gui.closeLayer('lyOptionalGiftSelect');
  expect(boat.has('vacant')).toBe(true);
  await boat.tap('vacant');
  await layer('lyOptionalGiftSelect').tap('good', 1);
  await layer('lyOptionalGiftSelect').tapText('OK');
  gui.closeLayer('lyOptionalGift');

  const again = await open('lyOptionalGift');
  expect(again.textOf('slot num')).toBe('×1K');
  const cores = amountOf(me(), CORE);
  await again.tapText('Take it');
  await takeReward();
  expect([amountOf(me(), CORE) - cores, again.has('soldOut'), again.has('btnBuy')]).toEqual([1250, true, false]);

  await skip({ days: 1 });
  expect([again.has('soldOut'), again.has('vacant')]).toEqual([false, true]);
  await skip({ days: 2 });
  expect(isOpen('lyOptionalGift')).toBe(false);
  expect(takeTips()).toContain('The event is over');
});

it('takes goods or money, and refuses a basket with a missing, foreign or sold-out choice', async () => {
  await enter('rich', { during: 'optionalGift' });
  const boat = await open('lyOptionalGift');
  await boat.tap('tag', 1);
  await boat.tap('vacant');
  await layer('lyOptionalGiftSelect').tap('good', 0);
  await layer('lyOptionalGiftSelect').tapText('OK');
  const stones = amountOf(me(), STONES);
  await boat.tap('btnBuy');
  await takeReward();
  expect(stones - amountOf(me(), STONES)).toBe(500_000);

  await boat.tap('tag', 2);
  await boat.tap('slot', 0);
  await layer('lyOptionalGiftSelect').tap('good', 0);
  await layer('lyOptionalGiftSelect').tap('slot', 1);
  await layer('lyOptionalGiftSelect').tap('good', 2);
  await layer('lyOptionalGiftSelect').tapText('OK');
  await boat.tap('btnBuy');
  await payWithVouchers();
  expect(boat.textOf('limit')).toContain('1/3');

  const order = (id: number, idxArr: number[]) =>
    ask(me(), ChongZhiProto.CHUANG_JIAN_DING_DAN, { id, giftId: 50001, idxArr }).rc;
  for (const idxArr of [[], [9], [-1], [0, 0]]) expect(order(TASTE, idxArr)).toBe(EStatusCode.INVALID_PARAM);
  expect(order(BAMBOO, [0])).toBe(EStatusCode.INVALID_PARAM);
  expect(requestsTo(ChongZhiProto.CHUANG_JIAN_DING_DAN)).toHaveLength(2);
});
