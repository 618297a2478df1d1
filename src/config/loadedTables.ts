import { readFileSync } from 'node:fs';
import { languageCode } from '@/core/text/textTables';
import { loadTables, type NamedTable, readArchive } from './archive';
import { gxls } from './gxls';

/** The tables that earlier tests have loaded, by archive and language. */
const kept = new Map<string, NamedTable[]>();
let loaded: { key: string; tables: object[]; rows: object[][] } | undefined;
/** Whether tests may replace rows. */
let mayChange = true;

/** For tests that log in hundreds of times and never replace a row. */
export const trustLoadedTables = (): void => void (mayChange = false);

const tablesNow = () => Object.values(gxls.tables as Record<string, object>);

const isSame = (now: readonly object[], then: readonly object[]) =>
  now.length === then.length && now.every((one, index) => one === then[index]);

/** Whether each of the 23,000 rows is the one that was loaded. Every login asks. */
const isIntact = ({ tables, rows }: NonNullable<typeof loaded>) =>
  isSame(tablesNow(), tables) && tables.every((table, index) => isSame(Object.values(table), rows[index]!));

/** Loads the tables of an archive for a test. Those of earlier tests are used again, unless a test has replaced a row. */
export function loadForTest(archive: string): void {
  const key = `${archive} ${languageCode()}`;
  if (loaded && mayChange && !isIntact(loaded)) kept.delete(loaded.key);
  else if (loaded?.key === key) return;
  const archived = kept.get(key) ?? readArchive(readFileSync(archive));
  loadTables(archived);
  kept.set(key, archived);
  const tables = mayChange ? tablesNow() : [];
  loaded = { key, tables, rows: tables.map((table) => Object.values(table)) };
}
