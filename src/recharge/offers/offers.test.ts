import { expect, it } from 'vitest';
import { arrange, enter, isOpen, layer, me, open, relogin, screen, skip, startAtLevel, until, wait } from '#play';
import { amountOf, give } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { ask } from '#realm/server/testing';
import { EResourceId, EStatusCode, goodsOf, gui } from '@/game';
import { EPointKey } from '@/shell/points/pointKeys';
import { meetPopUp } from '@/shell/popUps/testing';
import { ChongZhiProto } from '../rechargeProto';
import { rechargeRow } from '../rechargeRules';
import { payWithVouchers, takeReward } from '../testing';

const VOUCHER = 2226;
const jade = () => amountOf(me(), EResourceId.XIAN_YU);
const order = (id: number, giftId = id) =>
  ask(me(), ChongZhiProto.CHUANG_JIAN_DING_DAN, { id, giftId, isUseCoupon: true }).rc;
const enterAt = (level: number, home = false) =>
  enter('new', {
    home,
    arrange(player) {
      startAtLevel(player, level);
      player.data.guide.juQing.id = -1;
      give(player, [[VOUCHER, 1000]]);
    },
  });

/** A new account begins on the world map, and the offers belong to the home tab. */
async function enterHomeAt(level: number): Promise<void> {
  await enterAt(level, true);
  await wait(3);
  await screen.tap('panel_bottom lyDFMain');
  await until(() => isOpen('lyXSSevenLogin'), 10);
  gui.closeLayer('lyXSSevenLogin');
  await wait(1);
}

it('shows a beginner the shops and gifts, but no offers', async () => {
  await enterHomeAt(10);
  const offers = ['lyActivityXRSC', 'lyActivityMRSC', 'lyXSTH', 'lyActivitySubjectGift'] as const;
  expect(offers.filter((name) => isOpen(name) || screen.has(name))).toEqual([]);
  for (const name of ['lyCZMain', 'lyFLMain', 'lyBattlePassMain'] as const) {
    await screen.tap(name);
    expect(isOpen(name), name).toBe(true);
    gui.closeLayer(name);
    await wait(1);
  }
});

it('pops up the first-recharge gift at a login while it is not taken, at most once a week', async () => {
  await enterHomeAt(15);
  expect(await meetPopUp('lyActivityXRSC')).toBe(true);
  for (const [days, isShown] of [
    [1, false],
    [6, true],
  ] as const) {
    gui.closeLayer('all');
    await skip({ days });
    await relogin();
    expect(await meetPopUp('lyActivityXRSC'), `${days} days later`).toBe(isShown);
  }
});

it.each(['lyActivityXRSC', 'lyActivityMRSC', 'lyXSTH', 'lyActivitySubjectGift', 'lyMianFeiCoin'] as const)(
  'opens %s from its button on the main screen',
  async (name) => {
    // The daily targets have no button before the first recharge is done, unless one can be claimed.
    await enter('rich', { home: true, arrange: (player) => count(player, EPointKey.PAY_MULTI, 40) });
    await screen.tap(name);
    expect(isOpen(name)).toBe(true);
  },
);

it('gives the first-recharge gift only after a recharge, then sells the chain and closes', async () => {
  await enterAt(20);
  const offer = await open('lyActivityXRSC');
  expect([offer.textOf('btnPay'), order(101), order(102)]).toEqual([
    'Recharge',
    EStatusCode.CONDITION_NOT_MET,
    EStatusCode.SOLD_OUT_FOR_NOW,
  ]);
  await arrange((player) => count(player, EPointKey.PAY_MULTI, 6));
  await offer.tapText('Claim');
  await until(() => isOpen('lyShowReward'));
  expect(layer('lyShowReward').parts('pfItem')).toHaveLength(goodsOf(rechargeRow(101)?.reward).length);
  gui.closeLayer('all', ['lyActivityXRSC']);
  await wait(2);
  expect([jade(), offer.textOf('btnPay')]).toEqual([100, 'Buy for ¥6']);

  await arrange(() => [102, 103, 104, 105, 106, 107].forEach((step) => order(step)));
  await wait(1);
  expect(isOpen('lyActivityXRSC')).toBe(false);
});

it('adds a subject on its day, and drops it with its last pack', async () => {
  await enterAt(20);
  const subjects = await open('lyActivitySubjectGift');
  expect([subjects.parts('tab').length, order(2511220)]).toEqual([1, EStatusCode.SALE_CLOSED]);
  await skip({ days: 2 });
  await subjects.tapText('Weapon');
  for (const name of ['Souls set in stone', 'A hundred forgings']) {
    expect(subjects.textOf('title1')).toBe(name);
    await subjects.tap('btnPay');
    await payWithVouchers();
  }
  expect([subjects.parts('tab').length, subjects.textOf('title1')]).toEqual([1, 'The dragon wakes']);
});

it('grants a limited offer once, and sells its options until it expires', async () => {
  await enterAt(20);
  const [first, second] = [2512030, 2512031];
  expect(order(first, 4)).toBe(EStatusCode.SALE_CLOSED);
  await arrange((player) => count(player, EPointKey.CAMP_TOWER, 50));
  await until(() => isOpen('lyXSTH'));
  await wait(1);
  const offer = layer('lyXSTH');
  await offer.tap('btn_buy');
  await payWithVouchers();
  expect([jade(), offer.has('img_out'), offer.has('btn_buy')]).toEqual([300, true, false]);
  await offer.tapText('¥98');
  expect(offer.textOf('btn_buy')).toBe('Buy for ¥98');

  await skip({ hours: 13 });
  await arrange((player) => count(player, EPointKey.CAMP_TOWER, 51));
  await wait(2);
  expect([isOpen('lyXSTH'), order(second, 4)]).toEqual([false, EStatusCode.SALE_CLOSED]);
});

it('pays each daily target that the recharges reach, once a day', async () => {
  await enterAt(20);
  await arrange((player) => count(player, EPointKey.PAY_MULTI, 40));
  const targets = await open('lyActivityMRSC');
  await targets.tap('btnClaim');
  await takeReward();
  expect([jade(), targets.has('claim received')]).toEqual([30, true]);
  await targets.tapText('¥98');
  expect([targets.textOf('rechargePro'), targets.has('btnGo')]).toEqual(['Recharged today: 40/98', true]);
  expect(ask(me(), ChongZhiProto.GET_RECEIVEDAILY_REWARD, { id: 2507202 }).rc).toBe(EStatusCode.CONDITION_NOT_MET);

  await skip({ days: 1 });
  await targets.tap('tab', 0);
  expect(targets.has('btnGo')).toBe(true);
});
