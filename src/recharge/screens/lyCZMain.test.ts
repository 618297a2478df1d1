import { expect, it, onTestFinished } from 'vitest';
import {
  alert,
  arrange,
  enter,
  hasDot,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  requestsTo,
  skip,
  startAtLevel,
  takeTips,
  wait,
} from '#play';
import { perksOf } from '#realm/recharge/rechargeData';
import { amountOf, give } from '#realm/server/goods';
import { ask } from '#realm/server/testing';
import { linkOfLayer } from '#realm/social/prizes';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EStatusCode, EXlsName, gui, gxls } from '@/game';
import { getShenYouFreeNum } from '@/battle/attributes/perks';
import { wanJieMgr } from '@/world/wanJieMgr';
import { chongZhiMgr } from '../chongZhiMgr';
import { ChongZhiProto } from '../rechargeProto';
import { rechargeRow } from '../rechargeRules';
import { payAtCashier, payWithVouchers, takeReward } from '../testing';

const JADE = 202;
const VOUCHER = 2226;
const jade = () => amountOf(me(), JADE);

it('leads a beginner without vouchers to buy them, at the daily discount first', async () => {
  await enter('new');
  await (await open('lyCZMain', { idx: 2 })).tap('sunCard btnBuy');
  await alert.confirm();
  await wait(2);
  const shop = layer('lyCZMain');
  expect(shop.textOf('grid price', 1)).toBe('¥18');
  await shop.tap('pack', 1);
  expect(alert.text).toContain('18');
  await payAtCashier();
  expect([amountOf(me(), VOUCHER), shop.textOf('grid price', 1), shop.has('7disIcon')]).toEqual([30, '¥30', false]);

  await shop.tapText('Jade');
  expect(shop.textOf('vipBar bar')).toBe('180/300');
  const before = jade();
  for (const total of [180, 240]) {
    await shop.tap('pack', 0);
    await payWithVouchers();
    expect(jade() - before).toBe(total);
  }
});

it('opens a first-charge tier by recharging, and keeps the rewards of missed days', async () => {
  await enter('new');
  await (await open('lyCZFirst')).tap('btn');
  await layer('lyCZMain').tap('pack', 0);
  await payAtCashier();
  await layer('lyCZMain').tap('btnFirstCharge');
  const tiers = layer('lyCZFirst');
  await tiers.tap('btn');
  await takeReward();
  await tiers.tap('btn');
  expect(requestsTo(ChongZhiProto.GET_FIRSTCHARGE_REWARD)).toHaveLength(1);

  await skip({ days: 3 });
  await tiers.tap('btn');
  expect(chongZhiMgr.getFirstChargeCurDay(6)).toBe(3);
  expect(chongZhiMgr.getFirstChargeCurDay(98)).toBe(0);
});

it('closes the bundle after a paid deal but not after the free one, until the next day', async () => {
  await enter('rich');
  const page = await open('lyCZMain', { idx: 0 });
  expect(await hasDot('lyCZMain_dailyDeal')).toBe(true);
  await page.tapText('Free');
  await takeReward();
  expect(await hasDot('lyCZMain_dailyDeal')).toBe(true);
  await page.tap('btnShop');
  await layer('lyShangHuiMain').tap('btnGift');
  await takeReward();
  gui.closeLayer('lyShangHuiMain');
  await wait(1);
  expect(await hasDot('lyCZMain_dailyDeal')).toBe(false);
  const before = jade();
  await page.tap('btnBundle');
  await payWithVouchers();
  expect([jade() - before, page.has('btnBuy')]).toEqual([10 + 30 + 60 + 80, false]);

  await skip({ days: 1 });
  await page.tapText('¥1');
  await payWithVouchers();
  takeTips();
  await page.tap('btnBundle');
  expect([takeTips().length, isOpen('lyVoucher')]).toEqual([1, false]);

  await page.tapText('Flash');
  await page.tapText('¥1');
  await payWithVouchers();
  expect(page.text).not.toContain('A sack of stones');
});

it('pays a month card once a day, also after its sale has closed, until it ends', async () => {
  await enter('new', { arrange: (player) => give(player, [[VOUCHER, 30]]) });
  const page = await open('lyCZMain', { idx: 2 });
  await page.tap('moonCard btnClaim');
  expect(takeTips()).toEqual(['Buy the card first']);
  await page.tap('moonCard btnBuy');
  await payWithVouchers();
  // A running card pays by VIP level as well.
  await page.tapText('VIP');
  await page.tapText('Claim');
  await takeReward();
  expect(page.has('claim received')).toBe(true);
  await page.tapText('Cards');

  const sale = rechargeRow(2501000)!;
  sale.isOpen = 0;
  onTestFinished(() => void (sale.isOpen = 1));
  await skip({ days: 29 });
  const before = jade();
  expect(page.has('moonCard btnBuy')).toBe(false);
  await page.tap('moonCard btnClaim');
  await takeReward();
  await page.tap('moonCard btnClaim');
  expect([jade() - before, takeTips()]).toEqual([100, ['You have claimed this']]);
  await skip({ days: 1 });
  expect(page.textOf('moonCard days')).toBe('Lasts 30d');
});

it('activates an honour card and the recharge tasks with money', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 10) });
  const page = await open('lyCZMain', { idx: 1 });
  await page.tap('pack', 2);
  await payAtCashier();
  await open('lyCZMain', { idx: 6 });
  expect([page.has('superCard active'), page.textOf('supremeCard bar')]).toEqual([true, '68/198']);
  await page.tap('superCard btnClaim');
  await takeReward();
  gui.closeLayer('lyCZMain');

  const tasks = await open('lyFLMain');
  for (const [tab, claimable] of [
    ['Today', 3],
    ['Days', 1],
  ] as const) {
    await tasks.tapText(tab);
    expect(tasks.parts('btnClaim')).toHaveLength(claimable);
    await tasks.tap('btnClaim');
    await wait(2);
    gui.closeLayer('lyShowReward');
    expect(tasks.parts('btnClaim')).toHaveLength(claimable - 1);
    await wait(1);
  }
  // What wasn't claimed comes by letter.
  await skip({ days: 1 });
  const letter = me().view.mails.find(({ param }) => param[0] === String(linkOfLayer('lyCZMain')));
  expect(letter?.items).toContainEqual({ id: JADE, num: 294 });
});

it('applies a privilege on client and realm until it expires', async () => {
  await enter('rich');
  const freeTravels = () => [chongZhiMgr.perks, perksOf(me())].map((perks) => getShenYouFreeNum(gxls.getter, perks));
  const page = await open('lyCZMain', { idx: 3 });
  expect(page.textOf('period', 0)).toBe('Weekly');
  refuseNext(ChongZhiProto.GET_BUY_PRIVILEGE, EStatusCode.NOT_ENOUGH_ITEM);
  await page.tap('btnBuy', 0);
  expect(page.has('owned')).toBe(false);
  await page.tap('btnBuy', 0);
  await takeReward();
  await page.tapText('¥30');
  await payWithVouchers();
  expect([freeTravels(), page.textOf('term', 1), page.parts('owned').length]).toEqual([[2, 2], 'Days left: 30', 2]);
  expect(wanJieMgr.speedUpTimes).toBe(-3);
  await skip({ hours: 20 });
  await skip({ hours: 5 });
  expect(page.textOf('term', 1)).toBe('Days left: 29');
  await skip({ days: 30 });
  expect([freeTravels(), page.textOf('term', 1), page.has('owned')]).toEqual([[0, 0], 'Limit: 1', false]);
});

it('has no dot for a token that has expired before its limit renews', async () => {
  await enter('rich', { at: '2027-03-01T10:00' });
  const tokens = getConfigByFilter(EXlsName.PRIVILEGE, ({ price }) => Array.isArray(price));
  const buyAllOnSale = () =>
    arrange((player) => tokens.forEach(({ id }) => ask(player, ChongZhiProto.GET_BUY_PRIVILEGE, { id })));
  await buyAllOnSale();
  await skip({ days: 30, hours: 1 });
  await buyAllOnSale();
  expect([chongZhiMgr.getPriviledgeStatus(2003), await hasDot('lyCZMain_pfPrivilegeMain')]).toEqual([false, false]);
  await skip({ days: 1 });
  expect(await hasDot('lyCZMain_pfPrivilegeMain')).toBe(true);
});

it('sells each VIP gift once, from its level on', async () => {
  await enter('new');
  const page = await open('lyCZMain', { idx: 4 });
  await page.tapText('Free');
  await takeReward();
  expect([page.has('bought'), await hasDot('lyCZMain_pfVIPMain')]).toEqual([true, false]);
  await arrange((player) => give(player, [[JADE, 100]]));
  await page.tap('levelTab', 1);
  await page.tap('btnBuy');
  expect([takeTips(), requestsTo(ChongZhiProto.BUY_VIP_GIFT).length]).toEqual([['You need VIP 1 to buy this'], 1]);
  await page.tapText('Get a card');
  expect(layer('lyCZMain').has('moonCard')).toBe(true);
});
