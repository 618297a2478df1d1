import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import '#content/testing';
import { recruitType } from '@/cards/recruit/drawRules';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EPointKey } from '@/shell/points/pointKeys';
import { filesBelow } from '../../../tools/lib/files';
import { systems } from '../../server/systems';

const REALM = join(import.meta.dirname, '../..');

const code = filesBelow(REALM)
  .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
  .map((file) => readFileSync(join(REALM, file), 'utf8').replaceAll(/^\s*(\/?\*|\/\/).*/gm, ''))
  .join('\n');

/** The points that the realm reads from a record, or names in its code as `EPointKey.X` or in a call of `count`. */
const counted = new Set<string>(
  Object.entries(EPointKey)
    .filter(
      ([member, key]) =>
        systems.some(({ pointReaders = {} }) => key in pointReaders) ||
        new RegExp(`EPointKey\\.${member}\\b`).test(code),
    )
    .map(([, key]) => key),
);
for (const [, key] of code.matchAll(/count\(\w+, '(\w+)'/g)) counted.add(key!);
// The draws of each pool are counted under a key that the shared rules name.
for (const { id } of getConfigByFilter(EXlsName.CARD_RANDOM, ({ spendPower }) => !spendPower))
  counted.add(recruitType(id)!);

const tables = [
  EXlsName.TASK_TABLE,
  EXlsName.SXSL_TASK,
  EXlsName.GLOBAL_TASK,
  EXlsName.CITY_REWARD,
  EXlsName.CITY_TASKS,
];
const needed = tables
  .flatMap((table) => getConfigByFilter(table, ({ point }) => !!point))
  .map(({ point }) => gxls.getter.getPointKey(gxls.getter.xlxItem2Array(point)[0]!));

it('no task is impossible: the realm counts every point that a task needs', () => {
  expect(needed).not.toEqual([]);
  expect([...new Set(needed)].filter((key) => !counted.has(key))).toEqual([]);
});
