import '#content/testing';
import { expect, it } from 'vitest';
import { gxls } from '@/config/gxls';
import type { PlainRow, TableName } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';

/**
 * The last entries of lists from whose order ids follow that saves hold. If one has moved, players find other things in
 * their bags, or other counts: leave every entry in its place, and add new ones at the end.
 */
const LAST: [table: TableName, id: number, column: string, value: string][] = [
  [EXlsName.GLOBAL_POINT, 158, 'key', 'guildBattleScore'],
  [EXlsName.TXT_ITEM, 1303015, 'name', '流光漏'],
  [EXlsName.TXT_ITEM, 1350616, 'name', '神·峻岭'],
  [EXlsName.TXT_ITEM, 1371614, 'name', '白虎·神'],
  [EXlsName.TXT_DESC, 1505107, 'name', '大日金身'],
  [EXlsName.TXT_ITEM, 1505015, 'name', '移星换斗'],
];

it.each(LAST)('%s %i is what saves know', (table, id, column, value) => {
  expect((gxls.getter.getByIdAndName(table, id) as PlainRow | undefined)?.[column]).toBe(value);
});
