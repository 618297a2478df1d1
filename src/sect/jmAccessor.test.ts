/*
 * Checks the sect's table lookups: prices of boss tries, the return of a magic reset, levels by
 * construction, the choice by range and the times of the war. The first two tests compute their
 * expectations from the table rows, while the level and war tests also hold fixed values that must
 * change with the tables.
 */
import { expect, it } from 'vitest';
import '#content/testing';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { getJMItemByRange } from './sectHelpers';
import './jmAccessor';

const { getter } = gxls;

it('prices tries at the boss by how many were bought before', () => {
  const { dcSpend, dcSpendInc } = getter.getJmConfig();
  const [[id, first], [, more]] = [dcSpend[0]!, dcSpendInc[0]!];
  // From none bought, the two tries cost first and first + more. After two bought, the next one
  // carries two increments.
  expect(getter.getJmDcBuySpend(0, 2)).toEqual([{ id, num: 2 * first + more }]);
  expect(getter.getJmDcBuySpend(2, 1)).toEqual([{ id, num: first + 2 * more }]);
  expect(getter.getJmDcBuySpend(1, 0)).toEqual([]);
});

it('returns the second cost of a magic and half of the first', () => {
  const row = (lv: number) => getter.getByIdAndName(EXlsName.JIE_MENG_MAGIC_LV, lv)!;
  // Level 2 with two steps made has cost all of level 1 and the first two entries of level 2.
  const sum = (cost: 'spend1' | 'spend2') =>
    [...row(1)[cost]!, ...row(2)[cost]!.slice(0, 2)].reduce((total, [, num]) => total + num, 0);
  const returned = getter.getJmMagicResetReturn(1, 2, 2).map(({ num }) => num);
  expect(returned).toEqual([Math.floor(sum('spend1') / 2), sum('spend2')]);
});

it('holds a level until all of its construction is there', () => {
  const end = getter.getExpByLv(1);
  // One short of the end is still level 1, the end itself is level 2, and a total beyond all rows
  // gives the last level.
  expect([0, end - 1, end, 1e12].map((built) => getter.getJmLvByExp(built))).toEqual([1, 1, 2, 10]);
});

// 15 is covered by 30 and 20, and 20 is the lower; 35 exceeds all bounds and gets the last entry.
it.each([
  [15, 'b'],
  [35, 'c'],
  [5, 'c'],
])('takes the lowest bound that reaches %s', (value, entry) => {
  expect(getJMItemByRange([['a', 30], ['b', 20], ['c', 10]] as const, value)?.[0]).toBe(entry); // prettier-ignore
});

it('names the times of the war by whole minutes of the week that begins on Sunday', () => {
  const wednesday = new Date(2027, 2, 3, 10, 7, 31).getTime();
  // Months count from 0, so this is 3 March, and its week runs from 28 February to 6 March.
  const { startTs, endTs, resetTs } = getter.getWarOpenTs(wednesday);
  expect([resetTs, startTs, endTs]).toEqual([
    new Date(2027, 1, 28, 0, 0).getTime(),
    new Date(2027, 1, 28, 10, 0).getTime(),
    new Date(2027, 2, 6, 22, 0).getTime(),
  ]);
});
