import { strFromU8, unzipSync } from 'fflate';
import { gxls } from './gxls';
import type { Table } from './tables';

export type NamedTable = [name: string, table: Table];

/** The tables of a whole archive, by name. */
export const readArchive = (archive: Uint8Array): NamedTable[] =>
  Object.entries(unzipSync(archive)).map(([entry, bytes]) => [
    entry.slice(0, -'.json'.length),
    JSON.parse(strFromU8(bytes)) as Table,
  ]);

export function loadTables(tables: readonly NamedTable[]): void {
  gxls.reset();
  for (const [name, table] of tables) gxls.set(name, table);
  gxls.init();
}

/** Loads the whole archive synchronously, for programs without a loading screen. */
export const loadArchive = (archive: Uint8Array): void => loadTables(readArchive(archive));
