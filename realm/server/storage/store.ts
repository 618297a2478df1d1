import type { Row, Saves } from './database';
import { addRows, type RowGroups, rowsIn } from './rowGroups';
import { SavedRecord } from './savedRecord';

/** Holds all saved records in memory, and commits or rolls back the ones that a transaction has opened. */
export class Store {
  readonly records = new Map<string, SavedRecord<object>>();
  /** Records of which something was accessed through `data` since the last commit, and which may therefore have changed. */
  private readonly opened = new Set<SavedRecord<object>>();
  /** The rows that `together` will write. */
  private waiting: RowGroups | undefined;

  /** Pass `isSound` if all saved records are known to be in order. Each is then parsed when it is first read. */
  constructor(
    private readonly saves: Saves,
    isSound = false,
  ) {
    const saved: RowGroups = new Map();
    addRows(saved, saves.readAll());
    for (const [name, rows] of saved) {
      if (name.startsWith(DAMAGED)) continue;
      const record = new SavedRecord<object>(name, this.opened, { rows: [...rows.values()] });
      if (isSound || this.isReadable(record)) this.records.set(name, record);
    }
  }

  /** Returns the record of that name, or creates it with the given value. The next commit saves a new record. */
  record<T extends object>(name: string, first: T): SavedRecord<T> {
    if (!this.records.has(name)) {
      const record = new SavedRecord(name, this.opened, { first });
      this.records.set(name, record);
      this.opened.add(record);
    }
    return this.records.get(name) as SavedRecord<T>;
  }

  /** Whether any record may have changed since the last commit. Unlike `changes`, it serialises nothing. */
  get mayHaveChanged(): boolean {
    return this.opened.size > 0;
  }

  /** The rows that the next commit would write. */
  changes(): Row[] {
    return [...this.opened].flatMap((record) => record.changes());
  }

  commit(): void {
    const rows = this.changes();
    if (this.waiting) addRows(this.waiting, rows);
    else this.saves.write(rows);
    for (const row of rows) this.records.get(row.name)!.noteSaved(row);
    for (const record of this.opened) record.close();
    this.opened.clear();
  }

  /**
   * Writes what the action commits all at once when it ends, because the disk takes milliseconds for each write. If that
   * fails, memory is ahead of the saves, so the realm must not go on.
   */
  together(action: () => void): void {
    const waiting: RowGroups = (this.waiting = new Map());
    try {
      action();
    } finally {
      this.waiting = undefined;
    }
    this.saves.write(rowsIn(waiting));
  }

  rollback(): void {
    for (const record of this.opened) {
      if (record.isNew) this.records.delete(record.name);
      else record.restore();
      record.close();
    }
    this.opened.clear();
  }

  /** A record that can't be parsed is renamed, so that nothing overwrites what is left of it. */
  private isReadable(record: SavedRecord<object>): boolean {
    try {
      if (typeof record.view === 'object' && record.view) return true;
      throw new Error('it holds no record');
    } catch (error) {
      const aside = `${DAMAGED}${Date.now()}-${record.name}`;
      this.saves.rename(record.name, aside);
      console.error(`The record ${record.name} is damaged: ${(error as Error).message}. It was set aside as ${aside}.`);
      return false;
    }
  }
}

const DAMAGED = 'damaged-';
