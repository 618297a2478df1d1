import { beforeEach, expect, test } from 'vitest';
import '#content/testing';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { GDKeys } from '@/core/constants/storageKeys';
import { gd } from '@/core/data/gd';
import { getNumById } from '@/ui/frame/helpers/holdings';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType } from '../itemTypes';
import { type BagChange, BagEvent, type BagPush } from './bagData';
import { bagMgr } from './bagMgr';

// Things that the content has none of yet.
const [SWORD, COIN] = [5001, 5002];
const row = { icon: 'pill', txtItem: 1 };
gxls.set(EXlsName.GLOBAL_ITEM, {
  ...gxls.getter.getConfigByName(EXlsName.GLOBAL_ITEM),
  [SWORD]: { ...row, id: SWORD, type: EBagType.WEAPON, quality: 5 },
  [COIN]: { ...row, id: COIN, type: EBagType.PROP, quality: 1, effect: EBagUseType.EXCHANGE },
});
gxls.init();
const [PILL, BOX, ORE] = [1001, 1301, 3101];

const changes: BagChange[] = [];
eventDispatcher.addListener(BagEvent.BAG_CHANGE, {
  events: [],
  onEvents: (_name, change) => void changes.push(change as BagChange),
});
const push = (change: BagPush) => bagMgr.notify('structure', change);
const mark = (type: EBagType, slot?: number) => bagMgr.getBagItemRedPoint(type, slot);

beforeEach(() => {
  changes.length = 0;
  gd.user.remove('itemGiftReds');
  gd.statics(GDKeys.BTN_SHOW, ['lyBag_shenBing']);
  bagMgr.setBagData({ prop: [{ id: PILL, num: 5 }, null, { id: BOX, num: 1 }, { id: PILL, num: 2 }], weapon: [] });
});

test('counts over all slots, and lists the best first', () => {
  expect([getNumById(PILL), getNumById(BOX), getNumById(ORE), bagMgr.getItemNumById(999)]).toEqual([7, 1, 0, 0]);
  expect(bagMgr.getBagList(EBagType.PROP).map(({ id, idx }) => [id, idx])).toEqual([
    [BOX, 2],
    [PILL, 0],
    [PILL, 3],
  ]);
  expect(bagMgr.getBagList(EBagType.PROP, false).map(({ idx }) => idx)).toEqual([0, 2, 3]);
});

test('a push changes slots and tells what came and went', () => {
  push({
    prop: [{ idx: 0, data: { id: PILL, num: 9 } }, { idx: 2, data: { id: PILL, num: 1 } }, { idx: 3 }],
    material: [{ idx: 0, data: { id: ORE, num: 3 } }],
  });
  expect(changes).toEqual([
    {
      keys: ['prop', 'material'],
      ids: [PILL, BOX, PILL, PILL, undefined, ORE],
      changes: [
        { id: PILL, num: 4 },
        { id: PILL, num: 0 },
        { id: undefined, num: 0 },
        { id: ORE, num: 3 },
      ],
    },
  ]);
  expect([getNumById(PILL), getNumById(BOX), getNumById(ORE)]).toEqual([10, 0, 3]);
});

test('what is new is marked until it has been seen or is gone, over logins too', () => {
  push({
    prop: [{ idx: 2, data: { id: BOX, num: 2 } }],
    weapon: [{ idx: 0, data: { id: SWORD, num: 1 } }],
    material: [{ idx: 0, data: { id: ORE, num: 3 } }],
  });
  expect([mark(EBagType.PROP, 2), mark(EBagType.PROP), mark(EBagType.WEAPON), mark(EBagType.MATERIAL)]).toEqual([
    1, 1, 1, 0,
  ]);
  bagMgr.setBagData(bagMgr.Bag);
  expect([mark(EBagType.PROP, 2), mark(EBagType.WEAPON)]).toEqual([1, 0]);
  bagMgr.cancelLocalGiftRed(BOX);
  bagMgr.setBagData(bagMgr.Bag);
  expect(mark(EBagType.PROP)).toBe(0);

  push({ prop: [{ idx: 2, data: { id: BOX, num: 5 } }] });
  push({ prop: [{ idx: 2 }] });
  expect([mark(EBagType.PROP), gd.user.get('itemGiftReds', [0])]).toEqual([0, []]);
});

test('what came while the connection was down is as new as what was pushed', () => {
  push({ weapon: [{ idx: 0, data: { id: SWORD, num: 1, _id: 'a' } }] });
  const prop = [{ id: PILL, num: 5 }, null, { id: BOX, num: 3 }];
  const weapon = [{ id: SWORD, num: 1, _id: 'a' }, { id: SWORD, num: 1, _id: 'b' }]; // prettier-ignore
  bagMgr.setBagData({ prop, weapon }, false);
  expect([mark(EBagType.PROP, 2), mark(EBagType.WEAPON)]).toEqual([1, 2]);
  expect(changes.at(-1)!.ids).toEqual([BOX, PILL, undefined, SWORD]);
});

test('what can be exchanged is marked as long as the player has it; weapons only where they are offered', () => {
  push({ prop: [{ idx: 1, data: { id: COIN, num: 2 } }], weapon: [{ idx: 0, data: { id: SWORD, num: 1 } }] });
  bagMgr.setBagData(bagMgr.Bag);
  expect(mark(EBagType.PROP, 1)).toBe(1);
  push({ weapon: [{ idx: 1, data: { id: SWORD, num: 1 } }] });
  expect(mark(EBagType.WEAPON)).toBe(1);
  gd.statics(GDKeys.BTN_SHOW, []);
  expect(mark(EBagType.WEAPON)).toBe(0);
});
