import type { Row, Saves } from './database';

/** Keeps a test realm's records without a database. */
export class MemorySaves implements Saves {
  readonly isDeleted = false;
  /** What the last transaction has changed. */
  latest: readonly Row[] = [];
  private readonly rows: Map<string, string>;

  constructor(rows: readonly Row[] = []) {
    this.rows = new Map(rows.map(({ name, json }) => [name, json]));
  }

  readAll(): Row[] {
    const names = [...this.rows.keys()].sort();
    return names.map((name) => ({ name, json: this.rows.get(name)! }));
  }

  write(rows: readonly Row[]): void {
    for (const { name, json } of rows) this.rows.set(name, json);
    this.latest = rows;
  }

  rename(name: string, newName: string): void {
    this.rows.set(newName, this.rows.get(name)!);
    this.rows.delete(name);
  }

  close(): void {}
}
