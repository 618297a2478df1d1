import { expect, it } from 'vitest';
import type { Goods } from '@/config/tables';
import { EDrawSpendType } from '@/core/constants/goods';
import { type DrawPrices, drawPayment, ETopUp, paidWith } from './drawCosts';

const [SILK, JADE] = [1, 2];
const prices: DrawPrices = {
  items: [[SILK, 1], [SILK, 10]],
  currency: [JADE, 80],
  currencyMax: 30,
  free: 1,
  topUp: ETopUp.REST,
}; // prettier-ignore
const { FREE, ITEM, CURRENCY } = EDrawSpendType;

it.each<[string, Partial<DrawPrices>, used: object, num: number, silk: number, jade: number, EDrawSpendType, Goods[]]>([
  ['a free draw comes first', {}, {}, 1, 5, 0, FREE, []],
  ['ten are not free', {}, {}, 10, 10, 0, ITEM, [[SILK, 10]]],
  ['jade pays for missing silk', {}, { free: 1 }, 10, 3, 560, ITEM, [[SILK, 3], [JADE, 560]]],
  ['jade pays for all without silk', {}, { free: 1 }, 10, 0, 800, CURRENCY, [[JADE, 800]]],
  ['too little jade leaves the price in silk', {}, { free: 1 }, 10, 3, 559, ITEM, [[SILK, 10]]],
  ['used-up draws for jade do, too', {}, { free: 1, currency: 24 }, 10, 3, 9999, ITEM, [[SILK, 10]]],
  ['no mixture where it is all or none', { topUp: ETopUp.ALL }, { free: 1 }, 10, 9, 800, CURRENCY, [[JADE, 800]]],
])('%s', (_case, more, used, num, silk, jade, type, costs) => {
  const held = (item: number) => (item === SILK ? silk : jade);
  expect(drawPayment({ ...prices, ...more }, used, num, held)).toMatchObject({ type, costs });
}); // prettier-ignore

it('refuses a request that names a free or a jade draw which is used up', () => {
  expect(paidWith(prices, { free: 1 }, 1, FREE, 0)).toBeUndefined();
  expect(paidWith(prices, { currency: 21 }, 10, CURRENCY, 99)).toBeUndefined();
});
