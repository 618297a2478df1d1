/*
 * Takes one magic through its screen against the simulated realm: a step without the goods, a step
 * that the realm refuses, seven steps that succeed, and a reset after its pause. Goods and power
 * are compared with amounts noted beforehand. The second test reads reset prices straight from the
 * tables.
 */
import { expect, it } from 'vitest';
import { arrange, closeAll, enter, isOpen, layer, me, open, refuseNext, takeTips, wait, whileDelayed } from '#play';
import { amountOf, give } from '#realm/server/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import { gxls } from '@/game';
import { ZongMenProto } from '../sectEvents';
import { joinSect } from '../testing';
import { zongMenMgr } from '../zongMenMgr';

const [STONES, MERIT, JADE] = [201, 211, 202];

it('raises a magic step by step to the next level, and resets it for a part of the costs', async () => {
  await enter('new', { arrange: (player) => void joinSect(player) });
  const page = await open('lyZMMagic', { id: 2 });
  expect(page.textOf('heading')).toBe('Art of the tiger · level 1');
  await page.tap('btnUp');
  expect(takeTips()).toEqual(['You lack what the lantern needs']);

  await arrange((player) => give(player, [[STONES, 100_000], [MERIT, 200]])); // prettier-ignore
  const power = me().view.userInfo.ce;
  const [stones, merit] = [amountOf(me(), STONES), amountOf(me(), MERIT)];
  // The goods suffice here, but the realm says no. This tap must cost nothing, as the totals below
  // cover only the seven steps that follow.
  refuseNext(ZongMenProto.LV_UP_MAGIC, EStatusCode.NOT_ENOUGH_ITEM);
  await page.tap('btnUp');
  takeTips();
  // Six steps finish level 1 and the seventh is the first of level 2, hence lv 2 and subLv 1. The
  // wait of a second outlasts the lantern animation, which takes 0.7 seconds at its longest.
  for (let step = 0; step < 7; step++) {
    await page.tap('btnUp');
    await wait(1);
  }
  expect(page.textOf('heading')).toBe('Art of the tiger · level 2');
  expect(page.textOf('line0 text')).toContain('Attack +');
  expect(zongMenMgr.getMagicInfo(2)).toMatchObject({ lv: 2, subLv: 1 });
  expect(me().view.userInfo.ce).toBeGreaterThan(power);
  expect([amountOf(me(), STONES), amountOf(me(), MERIT)]).toEqual([stones - 8000, merit - 48]);

  await page.tap('btnReset');
  const reset = layer('lyZMMagicReset');
  // This tap falls into the pause and must leave the dialog open.
  await reset.tap('btnOk');
  expect(isOpen('lyZMMagicReset')).toBe(true);
  await wait(5);
  // The screens close while the answer is still on its way, so the reward has to appear without
  // the page that asked for it.
  await whileDelayed(ZongMenProto.RESET_MAGIC, async () => {
    await reset.tap('btnOk');
    closeAll();
  });
  expect(layer('lyShowReward').texts).toEqual(expect.arrayContaining(['4K', '48']));
  expect(zongMenMgr.getMagicInfo(2)).toMatchObject({ lv: 1, subLv: 0, resetNum: 1 });
  // Of the 8000 stones spent half come back, and the first reset costs 10,000 more; the 48 merit
  // return in full.
  expect([amountOf(me(), STONES), amountOf(me(), MERIT)]).toEqual([stones - 4000 - 10_000, merit]);
});

it('charges jade for later resets, more above the threshold', () => {
  const cost = (resetNum: number, lv: number, subLv: number) =>
    gxls.getter.getJmMagicResetSpend(1, resetNum, lv, subLv);
  // At level 10 the 5 steps add nothing to the base of 100. Level 12 lies above the threshold,
  // where levels and steps together add 30.
  expect(cost(1, 10, 5)).toEqual([{ id: JADE, num: 100 }]);
  expect(cost(1, 12, 3)).toEqual([{ id: JADE, num: 130 }]);
});
