import type { Row, Saves } from './database';

/** Keeps a test realm's records without a database. */
export class MemorySaves implements Saves {
  readonly isDeleted = false;
  /** What the last transaction has changed. */
  latest: readonly Row[] = [];
  /** By record, and then by member. The whole record comes first, under no name. */
  private readonly rows = new Map<string, Map<string | undefined, Row>>();

  constructor(rows: readonly Row[] = []) {
    this.write(rows);
  }

  readAll(): Row[] {
    const names = [...this.rows.keys()].sort();
    return names.flatMap((name) => [...this.rows.get(name)!.values()]);
  }

  write(rows: readonly Row[]): void {
    for (const row of rows)
      if (row.member === undefined) this.rows.set(row.name, new Map([[undefined, row]]));
      else this.rows.get(row.name)!.set(row.member, row);
    this.latest = rows;
  }

  rename(name: string, newName: string): void {
    const rows = [...this.rows.get(name)!.values()];
    this.rows.delete(name);
    this.write(rows.map((row) => ({ ...row, name: newName })));
  }

  close(): void {}
}
