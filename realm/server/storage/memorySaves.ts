import type { Row, Saves } from './database';
import { addRows, type RowGroups, rowsIn } from './rowGroups';

/** Keeps a test realm's records without a database. */
export class MemorySaves implements Saves {
  readonly isLost = false;
  /** What the last transaction has changed. */
  latest: readonly Row[] = [];
  private readonly rows: RowGroups = new Map();

  constructor(rows: readonly Row[] = []) {
    this.write(rows);
  }

  readAll(): Row[] {
    return rowsIn(this.rows).sort((a, b) => (a.name < b.name ? -1 : Number(a.name > b.name)));
  }

  write(rows: readonly Row[]): void {
    addRows(this.rows, rows);
    this.latest = rows;
  }

  rename(name: string, newName: string): void {
    const rows = [...this.rows.get(name)!.values()];
    this.rows.delete(name);
    this.write(rows.map((row) => ({ ...row, name: newName })));
  }

  delete(names: readonly string[]): void {
    for (const name of names) this.rows.delete(name);
  }

  close(): void {}
}
