import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import type { Player } from '../server/player';
import { refuse } from '../server/system';
import { openTestRealm, type TestRealm } from '../server/testing';

const [PILL, RANDOM_BOX, CHOICE_BOX, ORE, XIU_WEI] = [1001, 1301, 1303, 3101, 203];
let open: TestRealm;
let player: Player;
const ask = (route: string, ...items: object[]) =>
  open.realm.transact(() => open.realm.find('routes', `main.bagHandler.${route}`)!(player, { items }));
const held = (id: number) =>
  Object.values(player.data.bag)
    .flat()
    .reduce((sum, item) => sum + (item?.id === id ? item.num : 0), 0);

beforeAll(async () => {
  open = await openTestRealm();
});
let count = 0;
beforeEach(() => {
  const name = `Bo${count++}`;
  player = open.realm.transact(() => {
    const created = open.realm.characters.create(name, 201, { name, gender: 1, rich: false });
    created.data.bag = {
      prop: [
        { id: PILL, num: 5 },
        { id: RANDOM_BOX, num: 4 },
        { id: CHOICE_BOX, num: 2 },
      ],
      material: [{ id: ORE, num: 30 }],
    };
    return created;
  });
});
afterAll(() => open.stop());

test('using things takes them and gives what they hold', () => {
  expect(ask('useBagItems', { id: PILL, num: 2 })).toEqual({ reward: { items: [{ id: XIU_WEI, num: 800 }] } });
  expect([held(PILL), player.data.userInfo.xiuWei]).toEqual([3, 800]);
  const { reward } = ask('useBagItems', { id: RANDOM_BOX, num: 4 }) as {
    reward: { items: { id: number; num: number }[] };
  };
  expect(reward.items.length).toBeGreaterThan(0);
  expect(player.data.bag.prop![1]).toBeNull();
  ask('useBagItems', { id: CHOICE_BOX, num: 1, idx: 0 }, { id: CHOICE_BOX, num: 1, idx: 1 });
  expect([held(CHOICE_BOX), held(1102), held(3003)]).toEqual([0, 1, 5]);
});

test.each([
  ['more than there is', 'useBagItems', { id: PILL, num: 99 }, EStatusCode.NOT_ENOUGH_ITEM],
  ['a part of one', 'useBagItems', { id: PILL, num: 0.5 }, EStatusCode.INVALID_PARAM],
  ['less than none', 'useBagItems', { id: PILL, num: -1 }, EStatusCode.INVALID_PARAM],
  ['what has no use', 'useBagItems', { id: ORE, num: 1 }, EStatusCode.INVALID_PARAM],
  ['to sell what nobody buys', 'sellBagItems', { id: PILL, num: 1 }, EStatusCode.INVALID_PARAM],
  ['to sell more than there is', 'sellBagItems', { id: ORE, num: 1000 }, EStatusCode.NOT_ENOUGH_ITEM],
])('refuses %s', (_what, route, item, code) => {
  const before = structuredClone(player.data.bag);
  expect(ask(route, item)).toEqual(refuse(code));
  expect(player.data.bag).toEqual(before);
});

test('stops cultivation pills at the daily limit', () => {
  player.data.bag.prop!.push({ id: PILL, num: 50 });
  const left = gxls.getter.getXiuWeiDanLimit(player.data.userInfo.lv);
  expect(ask('useBagItems', { id: PILL, num: left })).toHaveProperty('reward');
  expect(ask('useBagItems', { id: PILL, num: 1 })).toEqual(refuse(EStatusCode.NO_TIMES_LEFT));
});

test('refuses an item above the level of the player', () => {
  const row = gxls.getter.getByIdAndName('globalItem', RANDOM_BOX)!;
  row.levelUse = 99;
  expect(ask('useBagItems', { id: RANDOM_BOX, num: 1 })).toEqual(refuse(EStatusCode.CONDITION_NOT_MET));
  delete row.levelUse;
});

test('buys what has a price', () => {
  const [ore, money] = [held(ORE), player.data.userInfo.xianShi];
  ask('sellBagItems', { id: ORE, num: 10 });
  expect([held(ORE), player.data.userInfo.xianShi > money]).toEqual([ore - 10, true]);
});
