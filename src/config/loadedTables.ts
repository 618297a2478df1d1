import { readFileSync } from 'node:fs';
import { languageCode } from '@/core/text/textTables';
import { loadTables, type NamedTable, readArchive } from './archive';
import { gxls } from './gxls';

/** The tables that earlier tests have loaded, by archive and language. */
const kept = new Map<string, NamedTable[]>();
let loaded: { key: string; rows: object[]; cells: unknown[][] } | undefined;
/** Whether tests may change rows. */
let mayChange = true;

/** For tests that log in hundreds of times and never change a row. */
export const trustLoadedTables = (): void => void (mayChange = false);

const rowsNow = () => Object.values(gxls.tables).flatMap((table) => Object.values<object>(table));

const isSame = (now: readonly unknown[], then: readonly unknown[]) =>
  now.length === then.length && now.every((one, index) => one === then[index]);

/** Whether each of the 23,000 rows is the one that was loaded, with the same cells. Every login asks. */
const isIntact = ({ rows, cells }: NonNullable<typeof loaded>) =>
  isSame(rowsNow(), rows) && rows.every((row, index) => isSame(Object.values(row), cells[index]!));

/** Loads the tables of an archive for a test. Those of earlier tests are used again, unless a test has changed a row. */
export function loadForTest(archive: string): void {
  const key = `${archive} ${languageCode()}`;
  if (loaded && mayChange && !isIntact(loaded)) kept.delete(loaded.key);
  else if (loaded?.key === key) return;
  const archived = kept.get(key) ?? readArchive(readFileSync(archive));
  loadTables(archived);
  kept.set(key, archived);
  const rows = mayChange ? rowsNow() : [];
  loaded = { key, rows, cells: rows.map((row) => Object.values(row)) };
}
