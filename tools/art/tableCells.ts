import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { strFromU8, unzipSync } from 'fflate';
import type { World } from '#content/art/source';

type Tables = World['tables'];

/** The columns that art is derived from, by table. */
export type Columns = Record<string, string[]>;

/** Reads tables from the archive: the named ones, or all. */
export function readTables(archive: string, names?: string[]): Tables {
  const nameOf = (file: string) => file.replace(/\.json$/, '');
  const files = unzipSync(readFileSync(archive), { filter: ({ name }) => names?.includes(nameOf(name)) ?? true });
  return Object.fromEntries(Object.entries(files).map(([file, data]) => [nameOf(file), JSON.parse(strFromU8(data))]));
}

/** Returns a proxy of the tables that records every column read in `columns`. */
export function watchColumns(tables: Tables, columns: Columns): Tables {
  const watchRow = (row: Record<string, unknown>, read: string[]) =>
    new Proxy(row, {
      get(_row, column) {
        if (typeof column === 'string' && !read.includes(column)) read.push(column);
        return row[column as string];
      },
    });
  return new Proxy(tables, {
    get(_tables, name: string) {
      const read = (columns[name] ??= []);
      const rows = tables[name];
      return rows && Object.fromEntries(Object.entries(rows).map(([id, row]) => [id, watchRow(row, read)]));
    },
  });
}

/** A digest of the rows' cells in these columns only. */
export function digestCells(tables: Tables, columns: Columns): string {
  const cells = Object.entries(columns).map(([name, read]) =>
    Object.entries(tables[name] ?? {}).map(([id, row]) => [id, read.map((column) => row[column])]),
  );
  return createHash('md5').update(JSON.stringify(cells)).digest('hex');
}
