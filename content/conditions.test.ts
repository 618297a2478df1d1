import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import '#content/testing';
import { MiniGameDailyTaskPoint } from '@/activities/festival/festivalTypes';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { hasPrefab } from '@/engine/assets/prefabs';
import { EPointKey } from '@/shell/points/pointKeys';
import { filesBelow } from '../tools/lib/files';
import { rowsOf, tableNames } from './ledger';

/** Lists of conditions, each a point and its target. Every column `point` is a condition too. */
const CONDITION_LISTS = [
  'bigLevel.conditions',
  'dispatchPara.dispatchPoint',
  'globalPara.kuaFuChatUnlock',
  'globalPara.skipUnlock',
  'globalPara.velocityUnlock',
  'globalPara.velocityUnlock1',
  'plotGuide.conditionType',
  'xianShu.limit',
];

/** Tables whose screens leave out the rows of a system that isn't built, or show them only from within it. */
const HIDE_THEIR_DOORS = [
  'activeShow',
  'functionOpen',
  'globalBattleOver',
  'globalLayer',
  'levelAddition',
  'triggerNode',
  'yiYuZhanChang',
];

const cells = tableNames.flatMap((table) =>
  rowsOf(table).flatMap((row) =>
    Object.entries(row).map(([column, cell]) => {
      const name = typeof row.id === 'string' && column === 'content' ? row.id : column;
      return { table, name, cell, where: `${table} ${row.id}` };
    }),
  ),
);

/** The code that counts: the realm, and the table from which it takes the point of a draw. */
function countingCode(): string {
  const realm = join(import.meta.dirname, '../realm');
  const files = filesBelow(realm).filter((file) => /(?<!\.test)\.ts$/.test(file));
  return [...files, '../src/cards/recruit/drawRules.ts']
    .map((file) => readFileSync(join(realm, file), 'utf8'))
    .join('');
}

it('bases every task, pass, look and guide on a point that the realm counts', () => {
  const code = countingCode();
  const counted = new Set<string>(
    Object.entries(EPointKey)
      .filter(([name, key]) => new RegExp(`(EPointKey\\.${name}|pointReaders\\.${key})\\b|\\b${key}: \\(`).test(code))
      .map(([, key]) => key),
  );
  for (const [, key] of code.matchAll(/count\(\w+, '(\w+)'/g)) counted.add(key!);
  // The story guide reads this one from the world's events.
  counted.add(EPointKey.EVENT_ID);
  // The festival's boards keep these two themselves.
  for (const point of [MiniGameDailyTaskPoint.FIGHT_NUM, MiniGameDailyTaskPoint.SCORE]) counted.add(String(point));
  const uncounted = cells.flatMap(({ table, name, cell, where }) => {
    if (name !== 'point' && !CONDITION_LISTS.includes(`${table}.${name}`)) return [];
    const conditions = Array.isArray(cell) && cell.every(Array.isArray) ? cell : [[cell].flat()];
    return conditions
      .filter(([point]) => point)
      .map(([point]) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, point)?.key ?? point)
      .filter((key) => !counted.has(String(key)))
      .map((key) => `${where}: ${key}`);
  });
  expect(uncounted).toEqual([]);
});

it('sends no task, advice or source to a screen that is not built', () => {
  const dead = cells
    .filter(({ table, name }) => /^link(Id)?$/.test(name) && !HIDE_THEIR_DOORS.includes(table))
    .flatMap(({ cell, where }) =>
      [cell].flat(2).flatMap((link) => {
        const layer = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link as number)?.key;
        return !link || hasPrefab(layer ?? '') ? [] : [`${where}: ${layer ?? link}`];
      }),
    );
  expect(dead).toEqual([]);
});
