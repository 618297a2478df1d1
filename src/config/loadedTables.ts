import { readFileSync } from 'node:fs';
import { languageCode } from '@/core/text/textTables';
import { loadTables, type NamedTable, readArchive } from './archive';
import { gxls } from './gxls';

/** The tables that earlier tests have loaded, by archive and language. */
const kept = new Map<string, NamedTable[]>();
let loaded: { key: string; rows: object[][] } | undefined;

/** Each table, followed by its rows. */
const rowsNow = () =>
  Object.values(gxls.getter.xlsConfig as Record<string, object>).map((table) => [table, ...Object.values(table)]);

const isSame = (now: readonly object[], then: readonly object[] | undefined) =>
  now.length === then?.length && now.every((row, index) => row === then[index]);

/** Whether each table and row is the one that was loaded. */
function isIntact({ rows }: { rows: readonly object[][] }): boolean {
  const now = rowsNow();
  return now.length === rows.length && now.every((table, index) => isSame(table, rows[index]));
}

/** Loads the tables of an archive for a test. Those of earlier tests are used again, unless a test has replaced a row. */
export function loadForTest(archive: string): void {
  const key = `${archive} ${languageCode()}`;
  if (loaded && !isIntact(loaded)) kept.delete(loaded.key);
  else if (loaded?.key === key) return;
  const tables = kept.get(key) ?? readArchive(readFileSync(archive));
  loadTables(tables);
  kept.set(key, tables);
  loaded = { key, rows: rowsNow() };
}
