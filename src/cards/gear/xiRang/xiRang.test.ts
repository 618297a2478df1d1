import { expect, it } from 'vitest';
import { alert, enter, layer, me, open, relogin, takeTips } from '#play';
import { amountOf } from '#realm/server/goods';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { cardMgr } from '../../cardMgr';
import { agreedPower, leader } from '../kit/testing';
import { bagSoils } from './ownSoils';
import { openSlots, slotPrice, xiRangTypes } from './xiRangRules';

const openPage = (card = leader()) => open('lySMCardDetail', { idx: 4, card });

it('takes soils off and wears them, one of each kind, and loses none', async () => {
  await enter('rich');
  const count = () => bagSoils().reduce((sum, { num }) => sum + num, 0) + xiRangTypes(leader()).length;
  const [total, power] = [count(), agreedPower()];
  const page = await openPage();
  await page.tap('btnUnWear');
  const bare = agreedPower();
  expect(bare).toBeLessThan(power);

  await page.tap('slots slot', 0);
  await layer('lySMCardXiRangList').tap('btnWear', 0);
  expect(agreedPower()).toBeGreaterThan(bare);
  await page.tap('btnWear');
  expect(new Set(xiRangTypes(leader())).size).toBe(openSlots(leader()).length);
  expect(count()).toBe(total);

  await page.tap('btnWear');
  expect(takeTips()).toContain('There is no free slot, or no soil of another kind');
});

it('buys the slots of the second page in order', async () => {
  await enter('rich');
  const card = cardMgr.getCardByUuid('first-7201')!;
  const [item, price] = slotPrice();
  const held = amountOf(me(), item);
  const page = await openPage(card);
  await page.tap('btnPage');
  await page.tap('slots slot', 1);
  expect(takeTips()).toEqual(['Open the slots in order']);
  await page.tap('slots slot', 0);
  await alert.confirm();
  expect([openSlots(card).length, amountOf(me(), item)]).toEqual([9, held - price]);
});

it('lets a soil devour from its own stack, and keeps a refining pending until it is saved', async () => {
  await enter('rich');
  const stack = bagSoils().find(({ id }) => id === 1350501)!;
  const own = () => bagSoils().find(({ _id }) => _id)!;
  const detail = await open('lyItemDetail2', {
    id: stack.id,
    num: stack.num,
    bagInfo: stack,
    detailType: ITEM_DETAIL_TYPE.BAG,
  });
  await detail.tap('btnXiLian');
  expect(takeTips()).toEqual(['Refining opens after it has devoured 2 soils']);
  await detail.tap('btnTunShi');
  for (let round = 0; round < 3; round++) {
    await layer('lySMCardXiRangXiLian').tap('material');
    await layer('lySMCardXiRangTunShiList').tap('btnWear');
    await layer('lySMCardXiRangXiLian').tap('btnTunShi');
  }
  expect(
    own()
      .passiveSkills!.map(({ lv }) => lv)
      .sort(),
  ).toEqual([1, 2]);
  expect(amountOf(me(), stack.id)).toBe(stack.num - 3);

  await relogin();
  const page = await open('lySMCardXiRangXiLian', { idx: 0, data: { type: 2, data: own() } });
  const before = own().passiveSkills!;
  await page.tap('current btnLock', 0);
  await page.tap('costButton button');
  const rolled = own().tempSkills!;
  expect([own().passiveSkills, rolled[0]]).toEqual([before, before[0]]);
  await page.tap('btnSave');
  expect(own()).toMatchObject({ passiveSkills: rolled, tempSkills: [] });
});
