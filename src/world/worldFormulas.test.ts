/*
 * Checks the world's formulas against small tables that are filled once, before the tests. The
 * collection, favour and hunt queries read those rows through `gxls.getter`. The tests change no
 * table, so their order does not matter.
 */
import { beforeAll, expect, it } from 'vitest';
import '#content/testing';
import { tableOf } from '@/config/testing';
import { EXlsName, gxls } from '@/game';
import { formatAge } from './layer/formatAge';
import { intoBand } from './layer/hud/pfWJBtnRightLink';
import { nextTargetOf } from './state/buildings';
import './worldAccessor';

// prettier-ignore
beforeAll(() => {
  const settings = {
    speedPrice: [[202, 20], [201, 5]], speedPriceAdd: [[202, 10], [201, 5]], speedPriceMax: [[202, 50]],
    speedLvAdd: [[1, 5, 1], [6, 9, 0], [10, 20, 3]], minsToDay: 1,
  };
  gxls.set(EXlsName.WORLD_BASE, tableOf(Object.entries(settings).map(([id, content]) => ({ id, content }))));
  gxls.set(EXlsName.NPC_HAO_GAN_LV, tableOf([{ id: 1, levelExp: 10 }, { id: 2, levelExp: 20 }]));
  gxls.set(EXlsName.WORLD_HUNT, tableOf([{ id: 5, num: 9, events: [[1, 1], [2, 50]] }, { id: 20, num: 1, events: [[3, 1]] }]));
  gxls.init();
});

// prettier-ignore
it.each([
  [-1, []],
  [0, [[202, 20], [201, 5]]],
  [2, [[202, 40], [201, 15]]],
  [9, [[202, 50], [201, 50]]],
])('prices a quick collection after %i increases', (times, price) => {
  // Two increases give 20 + 2 × 10 = 40 and 5 + 2 × 5 = 15. Nine would give 110 of item 202, which
  // its maximum cuts to 50; item 201 has no maximum and reaches 50 as 5 + 9 × 5.
  expect(gxls.getter.getTimeRewardPrice(times)).toEqual(price);
});

it('counts extra collections, favour levels and hunts by their steps', () => {
  const { getter } = gxls;
  expect([0, 5, 7, 99].map((gap) => getter.getShenYouExtraNum(gap))).toEqual([0, 1, 3, 3]);
  // Level 1 takes 10 points, so 10 starts level 2 with nothing left over. The last level keeps the
  // whole surplus: 100 - 10 = 90.
  const favour = [9, 10, 100].map((exp) => getter.getNpcExploreConfig(exp)!).map(({ xls, exp }) => `${xls.id}+${exp}`);
  expect(favour).toEqual(['1+9', '2+0', '2+90']);
  // Row 5 serves the levels up to 19, even those below 5. The sort makes the order of the drawn
  // ids irrelevant.
  expect([1, 19, 20].map((level) => getter.getHuntEventIdsByLv(level).sort().join())).toEqual(['1,2', '1,2', '3']);
});

it('dates the world in months of thirty days', () => {
  const digits = (days: number) =>
    formatAge(days * 60_000)
      .join()
      .match(/\d+/g)!
      .join();
  // With `minsToDay` at 1, a day lasts 60,000 ms. Day 361 is one year of 360 days plus one day,
  // hence 2,1,1.
  expect([0, 0.5, 30, 361].map(digits)).toEqual(['1,1,0', '1,1,1', '1,2,0', '2,1,1']);
});

it('finds the next building only within the task’s own line', () => {
  expect([1101, 1104, 1905, 3101].map((id) => (nextTargetOf(id) || [])[0])).toEqual([3, 5, undefined, undefined]);
});

// prettier-ignore
it.each([
  [{ x: -290, y: -100.4 }, { x: -300, y: -100 }],
  [{ x: -275, y: 300 }, { x: -275, y: 0 }],
  [{ x: 359, y: -420 }, { x: 300, y: -440 }],
])('drops the link button at %o on %o', (dropped, place) => {
  expect(intoBand(dropped, { width: 720, height: 1440 })).toEqual(place);
});
