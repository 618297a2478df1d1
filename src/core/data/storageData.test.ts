import { expect, it } from 'vitest';
import { addDays } from '../time/days';
import { getDayLocalData, setDayLocalData } from './dayData';
import { deviceStorage } from './deviceStorage';
import { gd } from './gd';
import { mixinArrByKey } from './lists';
import { StorageData } from './storageData';

const store = new StorageData();

it.each([
  ['3', 0, 3],
  ['abc', 7, 7],
  ['true', false, true],
  ['1', false, false],
  ['abc', '', 'abc'],
  ['[1,2]', [], [1, 2]],
  ['[1,', [5], [5]],
  ['{"a":1}', null, { a: 1 }],
  ['', 'default', 'default'],
  [null, 0, 0],
] as [string | null, unknown, unknown][])(
  'the stored text %j reads as the default %j is: %j',
  (text, fallback, value) => {
    if (text === null) deviceStorage().removeItem('key');
    else deviceStorage().setItem('key', text);
    expect(store.get('key', fallback)).toEqual(value);
  },
);

it('values are stored as strings, separately for each host', () => {
  const user = new StorageData();
  user.host = '77';
  user.set('A', { on: true });
  store.set('A', 1.5);
  expect([deviceStorage().getItem('77$A'), deviceStorage().getItem('A')]).toEqual(['{"on":true}', '1.5']);
  expect(user.subValue('A', 'on')).toBe(true);
  user.remove('A');
  expect([user.get('A', 'none'), store.get('A', 0)]).toEqual(['none', 1.5]);
});

it("a day's value is gone on the next day", () => {
  setDayLocalData('seen', 3);
  const today = getDayLocalData('seen', 0);
  gd.sysTs = addDays(gd.sysTs, 1);
  expect([today, getDayLocalData('seen', 0)]).toEqual([3, 0]);
});

it('incoming records are merged by key, appended or dropped', () => {
  const held = [
    { id: 1, num: 1 },
    { id: 2, num: 1 },
  ];
  mixinArrByKey(
    [
      { id: 1, num: 0 },
      { id: 2, num: 5 },
      { id: 3, num: 1 },
    ],
    held,
    'id',
    ({ num }) => !num,
  );
  expect(held).toEqual([
    { id: 2, num: 5 },
    { id: 3, num: 1 },
  ]);
});
