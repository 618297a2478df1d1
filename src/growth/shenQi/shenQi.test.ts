import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  counted,
  enter,
  hasDot,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  requestsTo,
  takeTips,
  tapOutside,
  wait,
} from '#play';
import { amountOf, give, pay } from '#realm/server/goods';
import { ask } from '#realm/server/testing';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointKey } from '@/shell/points/pointKeys';
import type { Treasure } from '../treasures/treasureRules';
import { shortened } from './lists/lySQAttr';
import { shenQiMgr } from './shenQiMgr';
import { ShenQiProto } from './shenQiTypes';

const STONES = 201;
const SWORD_FRAGMENT = 7001;

/** A rich player of level 20: two slots are open, and artifacts rise to level 20. */
const withArtifacts = (actList: Treasure[], slots: number[] = []) =>
  enter('rich', {
    arrange({ data }) {
      Object.assign(data, { point: {} });
      data.userInfo.lv = 20;
      data.shenQi = { actList, slots };
    },
  });
const openSword = () => open('lySQMain', { idx: 0, data: { id: 1 } });
const sword = () => me().view.shenQi.actList[0];

it('awakens an artifact from its fragments, and only once', async () => {
  await enter('new', { arrange: ({ data }) => (data.userInfo.lv = 18) });
  const page = await openSword();
  await page.tap('btnUp');
  await layer('lyItemSource').tap('btnClose');

  await arrange((player) =>
    give(player, [
      [SWORD_FRAGMENT, 60],
      [STONES, 1000],
    ]),
  );
  expect(hasDot('lyXLMain_lySQMain_unlock')).toBe(true);
  await page.doubleClick('btnUp');
  expect(takeTips()).toContain('Flying sword has awakened');
  expect(page.textOf('btnUp')).toBe('Level up');
  expect(sword()?.lv).toBe(0);
  expect(hasDot('lyXLMain_lySQMain_unlock')).toBe(false);

  const again = ask(me(), 'main.bagHandler.useBagItems', { items: [{ id: SWORD_FRAGMENT, num: 1 }] });
  expect(again.rc).toBe(EStatusCode.ALREADY_OWNED);
  expect(amountOf(me(), SWORD_FRAGMENT)).toBe(30);
});

it('levels while the button is held, up to a breakthrough', async () => {
  await withArtifacts([{ id: 1, lv: 7, star: 1 }]);
  await (await openSword()).part('btnUp').hold(4);
  expect(sword()?.lv).toBe(11);
  expect(layer('lySQLBUpLvResult').text).toContain('11 (+1)');
  expect(counted(EPointKey.SHEN_QI_LEVEL)).toBe(11);
});

it('recovers from a refusal and stops at the cap of the realm', async () => {
  await withArtifacts([{ id: 1, lv: 19, star: 1 }]);
  const page = await openSword();
  refuseNext(ShenQiProto.LVUP, EStatusCode.NOT_ENOUGH_ITEM);
  await page.tap('btnUp');
  await page.tap('btnUp');
  expect(page.textOf('btnUp')).toBe('Realm too low');
  await page.tap('btnUp');
  expect(alert.text).toContain('Your realm limits');
  expect(ask(me(), ShenQiProto.LVUP, { id: 1, num: 1 }).rc).toBe(EStatusCode.CONDITION_NOT_MET);
});

it('raises a star only when both costs are held, and stays open until then', async () => {
  await withArtifacts([{ id: 1, lv: 0, star: 1 }]);
  await arrange((player) => pay(player, [[STONES, amountOf(player, STONES)]]));
  await (await openSword()).tap('btnUpStar');
  await layer('lySQUpstar').tap('costButton button');
  await layer('lyItemSource').tap('btnClose');
  expect(requestsTo(ShenQiProto.STARUP)).toHaveLength(0);

  await arrange((player) => give(player, [[STONES, 6000]]));
  await layer('lySQUpstar').tap('costButton button');
  expect([sword()?.star, amountOf(me(), STONES)]).toEqual([2, 0]);
  expect([isOpen('lySQUpstar'), isOpen('lySQLBUpStarResult')]).toEqual([false, true]);
});

it('fills the open slots and sends them on confirmation', async () => {
  await withArtifacts(
    [1, 2, 3].map((id) => ({ id, lv: 0, star: 1 })),
    [1, 2],
  );
  const slots = await open('lyBQPeiZhi');
  const tap = (name: string) => slots.part('artifact', name).tap('root');
  await tap('Nine dragons of fire');
  expect(takeTips()).toEqual([expect.stringContaining('Reach')]);
  await slots.part('artifact', 'Flying sword').part('root').hold(0.5);
  expect(isOpen('lySkillDetail')).toBe(true);
  await tapOutside();
  await tap('Flying sword');
  await tap('Nine dragons of fire');
  await slots.tap('btnOK');
  expect(me().view.shenQi.slots).toEqual([3, 2, 0, 0]);

  for (const ids of [[1, 1], [9], [0, 0, 1]]) expect(ask(me(), ShenQiProto.WEAR, { ids }).rc).toBeTruthy();
});

it('asks for the strongest artifacts only while the slots lack them', async () => {
  await withArtifacts(
    [1, 2, 3].map((id) => ({ id, lv: 0, star: 1 })),
    [3, 1],
  );
  for (const _ of [1, 2]) {
    shenQiMgr.quickWear();
    await wait(0.5);
  }
  expect(requestsTo(ShenQiProto.WEAR)).toHaveLength(1);
  expect(shenQiMgr.info.slots).toEqual([3, 2, 0, 0]);
});

it('leads from the armoury through the item details to that artifact', async () => {
  await withArtifacts([{ id: 2, lv: 5, star: 1 }]);
  const main = await open('lySQMain', { idx: 1 });
  expect(main.textOf('scoreL')).toBe('Power 1K');
  await main.tap('pfItem');
  await layer('lyItemDetail2').tapText('Level up');
  expect(main.textOf('showcase name')).toBe('Pearl of dark ice +5');
});

it.each([
  ['a'.repeat(107), 'a'.repeat(107)],
  ['a'.repeat(108), `${'a'.repeat(106)}...`],
  [`<color=#fff>${'剑'.repeat(60)}</c>`, `${'剑'.repeat(52)}...`],
])('shortens description %#', (text, expected) => {
  expect(shortened(text)).toBe(expected);
});
