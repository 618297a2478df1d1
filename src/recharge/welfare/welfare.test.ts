import { expect, it } from 'vitest';
import { alert, arrange, enter, hasDot, isOpen, me, open, skip, startAtLevel, takeTips, wait } from '#play';
import { changeRecharge } from '#realm/recharge/rechargeData';
import { earnVipPoints } from '#realm/recharge/vip.system';
import { amountOf, give } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { ask } from '#realm/server/testing';
import { EResourceId, EStatusCode } from '@/game';
import { EPointKey } from '@/shell/points/pointKeys';
import { payWithVouchers, takeReward } from '../testing';
import { fuLiMgr } from './fuLiMgr';
import { FuLiProto } from './fuLiTypes';
import { shakeGain } from './welfareRules';

const { XIAN_SHI, XIAN_YU } = EResourceId;
const VOUCHER = 2226;
const stones = () => amountOf(me(), XIAN_SHI);
const enterAt = (level: number, signedDays = 0) =>
  enter('new', {
    arrange(player) {
      startAtLevel(player, level);
      player.data.signedDays = signedDays;
    },
  });

it('signs in once a day, and twice after a recharge', async () => {
  await enterAt(10);
  const page = await open('lyFLMain');
  await page.tap('grid pfItem', 0);
  await takeReward();
  expect([stones(), await hasDot('lyFLMain_qianDao')]).toEqual([5000, false]);
  await page.tap('grid pfItem', 0);
  await alert.cancel();
  expect(ask(me(), FuLiProto.DAILY_SIGN, {}).rc).toBe(EStatusCode.CONDITION_NOT_MET);

  await arrange((player) => count(player, EPointKey.PAY_MULTI, 6));
  expect(await hasDot('lyFLMain_qianDao')).toBe(true);
  await page.tap('grid pfItem', 0);
  await takeReward();
  await page.tap('grid pfItem', 0);
  expect([stones(), takeTips()]).toEqual([10000, ['You have claimed this']]);
  expect([page.parts('grid sel').length, page.parts('grid mask').length]).toEqual([1, 1]);

  await skip({ days: 3 });
  expect(fuLiMgr.dailySign).toMatchObject({ day: 1, signNum: 0 });
});

it('opens the boxes by days signed, and starts a new round after thirty', async () => {
  await enterAt(10, 29);
  const page = await open('lyFLMain');
  await page.tap('box pfItem', 0);
  await takeReward();
  await arrange((player) => ask(player, FuLiProto.DAILY_SIGN, {}));
  expect(amountOf(me(), XIAN_YU)).toBe(100);
  expect(fuLiMgr.dailySign).toMatchObject({ day: 29, signNum: 1, accReceivedIds: [3] });

  await skip({ days: 1 });
  expect(fuLiMgr.dailySign).toMatchObject({ day: 0, signNum: 0, accReceivedIds: [] });
  expect(ask(me(), FuLiProto.DAILY_SIGN_ACC_REWARD, { id: 3 }).rc).toBe(EStatusCode.CONDITION_NOT_MET);
});

it('claims every reached level at once and moves them to the end', async () => {
  await enterAt(7);
  const page = await open('lyFLMain', { idx: 1 });
  await page.tap('btnClaim', 0);
  await takeReward();
  expect([stones(), page.has('btnClaim'), await hasDot('lyFLMain_jingJie')]).toEqual([9000, false, false]);
  expect(page.textOf('task text', 0)).toContain('level 10');
});

it('gives the first-term goods of a subscription only once, and sells the next term as soon as it ends', async () => {
  const LAMP = 1102;
  await enterAt(10);
  await arrange((player) => give(player, [[VOUCHER, 200]]));
  const page = await open('lyFLMain', { idx: 2 });
  await page.tap('term0 btnBuy');
  await payWithVouchers();
  expect([page.has('terms'), page.textOf('period')]).toEqual([false, 'Runs from 3/3 to 4/2']);
  await skip({ days: 29, hours: 23 });
  expect(page.has('terms')).toBe(false);
  await skip({ hours: 2 });
  await page.tap('term1 btnBuy');
  await payWithVouchers();
  expect([amountOf(me(), LAMP), amountOf(me(), XIAN_YU)]).toEqual([5, 1200]);
});

it.each([
  [1, 0, 0, { gain: 1000, extra: 0 }],
  [2, 1000, 0, { gain: 2100, extra: 0 }],
  [5, 1000, 1500, { gain: 5100, extra: 150 }],
  [1, 5, 5, { gain: 1001, extra: 1 }],
])('a shake at ×%i with the bonuses %i and %i', (rate, vipBonus, subscriptionBonus, expected) => {
  expect(shakeGain({ base: 1000, vipBonus, subscriptionBonus }, rate)).toEqual(expected);
});

it('shakes the tree for free, then for jade, up to the daily limit', async () => {
  await enterAt(10);
  const tree = await open('lyYuShuMain');
  await tree.tap('multi btnShake');
  expect(takeTips()).toContain('Not enough items');
  await tree.tap('single btnShake');
  // A double click on the last free shake pays nothing.
  await tree.doubleClick('single btnShake');
  expect(takeTips()).not.toContain('Not enough items');
  expect([stones() >= 6000, fuLiMgr.yuShu.total, tree.textOf('single cost')]).toEqual([true, stones(), '10']);
  await tree.tap('pfBaoXiangItem', 0);
  await takeReward();
  expect([await hasDot('lyYuShuMain'), fuLiMgr.yuShu.receivedIds]).toEqual([false, [2]]);

  await arrange((player) => give(player, [[XIAN_YU, 1000]]));
  await tree.tap('multi btnShake');
  await tree.tapText('Shake ×8');
  await tree.tap('single btnShake');
  expect([amountOf(me(), XIAN_YU), takeTips()]).toEqual([1000 - 530, ['You have no shakes left today']]);
  expect(tree.has('vip')).toBe(false);
  await arrange((player) => changeRecharge(player, () => earnVipPoints(player, 600)));
  expect(tree.textOf('vip')).toMatch(/^VIP \+/);
  await wait(6);
  await skip({ days: 1 });
  expect([tree.textOf('single cost'), await hasDot('lyYuShuMain_free')]).toEqual(['Free', true]);
});

it('gives the free coins once a day', async () => {
  await enterAt(3);
  expect(hasDot('lyMianFeiCoin')).toBe(true);
  const dialog = await open('lyMianFeiCoin');
  await dialog.tap('btnGet');
  await takeReward();
  expect(hasDot('lyMianFeiCoin')).toBe(false);
  await dialog.tap('btnGet');
  expect([stones(), isOpen('lyShowReward'), takeTips().length]).toEqual([3000, false, 1]);
  await skip({ days: 1 });
  expect(hasDot('lyMianFeiCoin')).toBe(true);
  await dialog.tap('btnGet');
  expect(stones()).toBe(6000);
});
