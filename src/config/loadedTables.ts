import { readFileSync } from 'node:fs';
import { languageCode } from '@/core/text/textTables';
import { loadTables, type NamedTable, readArchive } from './archive';
import { gxls } from './gxls';

/** The tables that earlier tests have loaded, by archive and language. */
const kept = new Map<string, NamedTable[]>();
let loaded: { archive: string; key: string; rows: object[]; cells: unknown[] } | undefined;
/** Whether tests may change rows. */
let mayChange = true;

/** For tests that log in hundreds of times and never change a row. */
export const trustLoadedTables = (): void => void (mayChange = false);

/** Whether the 27,000 rows and their cells are those that were loaded. Every login asks, so nothing is copied. */
function isIntact({ rows, cells }: NonNullable<typeof loaded>): boolean {
  let [row, cell] = [0, 0];
  for (const table of Object.values(gxls.tables as Record<string, Record<string, Record<string, unknown>>>)) {
    for (const now of Object.values(table)) {
      if (now !== rows[row++]) return false;
      for (const key in now) if (now[key] !== cells[cell++]) return false;
    }
  }
  return row === rows.length && cell === cells.length && !gxls.debug;
}

/** Loads the tables of an archive for a test. Those of earlier tests are used again, unless a test has changed a row. */
export function loadForTest(archive: string): void {
  const key = `${archive} ${languageCode()}`;
  if (loaded && mayChange && !isIntact(loaded)) kept.delete(loaded.key);
  else if (loaded?.key === key) return;
  const archived = kept.get(key) ?? readArchive(readFileSync(archive));
  loadTables(archived);
  kept.set(key, archived);
  const rows = mayChange ? Object.values(gxls.tables).flatMap((table) => Object.values<object>(table)) : [];
  loaded = { archive, key, rows, cells: rows.flatMap((row) => Object.values(row)) };
}

/** Puts back what earlier tests have changed, for those that read the tables without a login. */
export const restoreTables = (): void => void (loaded && loadForTest(loaded.archive));
