/*
 * Plays the passes and the gold fund through the real screens against the realm, from a new player
 * at a chosen level. The tests tap buttons, pay with vouchers and then compare the player's goods,
 * the red dots and the tips. Two of them disturb the claim's reply, by losing it or by closing the
 * page before it comes.
 */
import { expect, it } from 'vitest';
import {
  arrange,
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  skip,
  startAtLevel,
  takeTips,
  until,
  wait,
  whileDelayed,
} from '#play';
import { perksOf } from '#realm/recharge/rechargeData';
import { amountOf, give } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { EResourceId, gui } from '@/game';
import { EPointKey } from '@/shell/points/pointKeys';
import { ChongZhiProto } from '../rechargeProto';
import { payWithVouchers, takeReward } from '../testing';

const VOUCHER = 2226;
const jade = () => amountOf(me(), EResourceId.XIAN_YU);
const enterAt = (level: number) =>
  enter('new', {
    arrange(player) {
      startAtLevel(player, level);
      give(player, [[VOUCHER, 300]]);
    },
  });

it('claims the free track, offers the paid one, and pays its earlier tiers after the purchase', async () => {
  const DOT = 'lyDFMain_lyBattlePassMain_pfActivityBattlePass';
  await enterAt(12);
  const page = await open('lyBattlePassMain');
  expect([page.parts('sheet tab').length, await hasDot(DOT)]).toEqual([1, true]);
  await page.tap('tier btnClaim', 0);
  expect([amountOf(me(), EResourceId.XIAN_SHI), jade(), await hasDot(DOT)]).toEqual([102_000, 0, false]);

  // The free claim opens the dialog that advertises the paid track, here with the 680 that the
  // reached tiers would have added.
  expect(layer('lyBattlePassReward').textOf('SV2 num', 0)).toBe('680');
  await layer('lyBattlePassReward').tap('btn_buy');
  await layer('lyBattlePassBuy').tap('btn_buy');
  await payWithVouchers();
  // The purchase itself gives 680 at once and closes the buying dialog, while the tiers' paid
  // rewards still have to be claimed.
  expect([isOpen('lyBattlePassBuy'), jade(), perksOf(me()).recharge?.battlePass]).toEqual([false, 680, [{ id: 1101 }]]);

  await page.tap('btnClaimAll');
  await takeReward();
  await page.tap('btnClaimAll');
  // The second 680 comes from the paid tiers, making 1360. The free goods stay at 102,000, since
  // they were claimed before the purchase. The second tap pays nothing and only gives the tip.
  expect([jade(), amountOf(me(), EResourceId.XIAN_SHI), takeTips()]).toEqual([
    1360,
    102_000,
    ['There is nothing to claim yet'],
  ]);
});

it('moves on to the next pass that has something to claim, also when the reply is lost', async () => {
  await enterAt(20);
  await arrange((player) => count(player, EPointKey.CAMP_TOWER, 110));
  // The points bring up this layer, which has to be closed before the page is opened.
  await until(() => isOpen('lyXSTH'));
  await layer('lyXSTH').tap('btnClose');
  const page = await open('lyBattlePassCampTower');
  loseNextReply(ChongZhiProto.GET_BATTLE_PASS_REWARD);
  await page.tap('tier btnClaim', 0);
  // No reply arrives, so the page can move on only once the claim's effect reaches it some other
  // way; hence the longer wait.
  await until(() => page.textOf('tier goal', 0).includes('110'), 30);
  expect(page.textOf('btnUnlock')).toBe('Unlock for ¥128');
});

it('names the goods of a claim although its page has closed before the reply', async () => {
  await enterAt(20);
  await arrange((player) => count(player, EPointKey.CAMP_TOWER, 110));
  await until(() => isOpen('lyXSTH'));
  await layer('lyXSTH').tap('btnClose');
  const page = await open('lyBattlePassCampTower');
  // The reply is held back until the page is gone, so the result must not depend on the page that
  // asked for it.
  await whileDelayed(ChongZhiProto.GET_BATTLE_PASS_REWARD, async () => {
    await page.tap('tier btnClaim', 0);
    gui.closeLayer('lyBattlePassCampTower');
  });
  await until(() => isOpen('lyBattlePassReward'));
});

it('pays a fund day by day, and keeps missed days past its end', async () => {
  await enterAt(12);
  const page = await open('lyCZMain', { idx: 7 });
  await page.tapText('Gold fund');
  expect([takeTips().length, page.textOf('btnFund')]).toEqual([1, '¥68']);
  await page.tap('btnFund');
  await payWithVouchers();
  await page.tap('grid pfItem', 0);
  await takeReward();
  await page.tap('btnFund');
  // 680 comes with the purchase and 400 with the first day. The second tap on the same day finds
  // nothing.
  expect([jade(), takeTips()]).toEqual([680 + 400, ['There is nothing to claim yet']]);

  await skip({ days: 40 });
  gui.closeLayer('all', ['lyCZMain']);
  await wait(1);
  await page.tap('btnFund');
  await takeReward();
  // One claim after 40 days brings the four missed days: 680 + 5 * 400 = 2680 in all.
  expect(jade()).toBe(680 + 5 * 400);
});
