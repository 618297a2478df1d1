import { expect, it } from 'vitest';
import { alert, enter, isOpen, layer, me, open, screen, skip, takeTips, until, wait, whileDelayed } from '#play';
import { amountOf } from '#realm/server/goods';
import { ActivityProto } from '@/activities/activityProto';
import { gui } from '@/game';
import { SHANGHUI_PROTO } from '../shop/shopTypes';
import { isDiscountUnlocked } from './offerRules';

const VOUCHER = 2226;

/** The daily deal is paid at the cashier, everything else with vouchers. */
async function payAndCollect(): Promise<void> {
  if (isOpen('lyVoucher')) await layer('lyVoucher').tap('btnVoucher');
  else await alert.confirm();
  await until(() => isOpen('lyShowReward'));
  await wait(0.5);
  await layer('lyShowReward').tap('ribbon');
  await wait(2);
  takeTips();
}

it('sells the daily deal once a day', async () => {
  await enter('rich', { arrange: ({ data }) => (data.bag = {}) });
  const deal = await open('lyDailyDeal');
  await deal.tap('btnBuy');
  await payAndCollect();
  await deal.tap('btnBuy');
  expect([amountOf(me(), VOUCHER), takeTips()]).toEqual([30, [expect.stringMatching(/used up/)]]);

  await deal.tap('btnClose');
  await skip({ days: 1 });
  await (await open('lyDailyDeal')).tap('btnBuy');
  await payAndCollect();
  expect(amountOf(me(), VOUCHER)).toBe(60);
});

it('shows the flash sale on the main screen of a player who has spent enough', async () => {
  await enter('rich', { home: true });
  await wait(3);
  expect(screen.has('lyMiaoShaMain')).toBe(true);
});

it('closes the bundle of the flash sale once a single offer is bought, and gives the free reward once', async () => {
  await enter('rich');
  const sale = await open('lyMiaoShaMain');
  await sale.tap('btnBuy');
  await payAndCollect();
  await sale.tap('btnBuy');
  await sale.tap('btnAll');
  expect(takeTips()).toEqual([expect.stringMatching(/tomorrow/), expect.stringMatching(/already bought/)]);

  await sale.tap('btnFree');
  await layer('lyShowReward').tap('ribbon');
  await sale.tap('btnFree');
  expect(isOpen('lyShowReward')).toBe(false);
  takeTips();
  await skip({ days: 1 });
  await sale.tap('btnFree');
  expect(isOpen('lyShowReward')).toBe(true);
});

it.each([
  ['lyMiaoShaMain', 'btnFree', ActivityProto.GET_MIAOSHA_REWARD],
  ['lyMianFeiCoin', 'btnGet', ActivityProto.GET_MIANFEI_REWARD],
  ['lyShangHuiMain', 'btnGift', SHANGHUI_PROTO.RECEIVE_FREE_REWARD],
] as const)('names the gift of %s although it has closed before the reply', async (name, button, route) => {
  await enter('rich');
  const offer = await open(name);
  await whileDelayed(route, async () => {
    await offer.tap(button);
    gui.closeLayer(name);
  });
  await until(() => isOpen('lyShowReward'));
});

it('sells a discounted pack again only after a task has earned a purchase', async () => {
  await enter('rich');
  const shop = await open('lyDiscountShopMain');
  await shop.tap('btnBuy');
  await payAndCollect();
  await shop.tap('btnBuy');
  expect([shop.textOf('bar txt'), takeTips()]).toEqual(['4/10', ['No purchases left']]);

  await shop.tapText('Tasks');
  await shop.tap('btnClaim');
  await shop.tapText('Goods');
  await shop.tap('btnBuy');
  await payAndCollect();
  expect(me().data.offers).toMatchObject({ repeats: 0, process: 15 });
});

it.each([
  [40101, 0, 0, true],
  [40105, 3110, 99, false],
  [40105, 3111, 0, true],
  [40108, 9999, 50, false],
  [40108, 0, 51, true],
])('unlocks pack %i at main task %i and level %i: %s', (pay, mainTaskId, level, isUnlocked) => {
  expect(isDiscountUnlocked(pay, { mainTaskId, level })).toBe(isUnlocked);
});
