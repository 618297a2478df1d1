import type { Row, Saves } from './database';

/** Holds all saved records in memory, and commits or rolls back the ones that a transaction has opened. */
export class Store {
  readonly records = new Map<string, SavedRecord<object>>();
  /** Records whose `data` was accessed since the last commit, and which may therefore have changed. */
  private readonly opened = new Set<SavedRecord<object>>();
  /** The rows that `together` will write, by name. */
  private waiting: Map<string, Row> | undefined;

  /** Pass `isSound` if all saved records are known to be in order. Each is then parsed when it is first read. */
  constructor(
    private readonly saves: Saves,
    isSound = false,
  ) {
    for (const row of saves.readAll()) {
      if (row.name.startsWith(DAMAGED)) continue;
      if (isSound) this.records.set(row.name, new SavedRecord(row.name, undefined, row.json, this.opened));
      else this.read(row);
    }
  }

  /** Returns the record of that name, or creates it with the given value. The next commit saves a new record. */
  record<T extends object>(name: string, first: T): SavedRecord<T> {
    if (!this.records.has(name)) {
      const record = new SavedRecord(name, first, '', this.opened);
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
    return [...this.opened].flatMap(({ name, view, savedJson }) => {
      const json = JSON.stringify(view);
      return json === savedJson ? [] : [{ name, json }];
    });
  }

  commit(): void {
    const rows = this.changes();
    if (this.waiting) for (const row of rows) this.waiting.set(row.name, row);
    else this.saves.write(rows);
    for (const { name, json } of rows) this.records.get(name)!.savedJson = json;
    this.opened.clear();
  }

  /**
   * Writes what the action commits all at once when it ends, because the disk takes milliseconds for each write. If that
   * fails, memory is ahead of the saves, so the realm must not go on.
   */
  together(action: () => void): void {
    const waiting = (this.waiting = new Map<string, Row>());
    try {
      action();
    } finally {
      this.waiting = undefined;
    }
    this.saves.write([...waiting.values()]);
  }

  rollback(): void {
    for (const record of this.opened) {
      if (record.savedJson) record.restore();
      else this.records.delete(record.name);
    }
    this.opened.clear();
  }

  /** A row that can't be parsed is renamed, so that nothing overwrites what is left of it. */
  private read({ name, json }: Row): void {
    try {
      const value: unknown = JSON.parse(json);
      if (typeof value !== 'object' || !value) throw new Error('it holds no record');
      this.records.set(name, new SavedRecord(name, value, json, this.opened));
    } catch (error) {
      const aside = `${DAMAGED}${Date.now()}-${name}`;
      this.saves.rename(name, aside);
      console.error(`The record ${name} is damaged: ${(error as Error).message}. It was set aside as ${aside}.`);
    }
  }
}

const DAMAGED = 'damaged-';

export class SavedRecord<T extends object> {
  constructor(
    readonly name: string,
    /** Undefined until the saved JSON is parsed. */
    private value: T | undefined,
    /** The JSON in the database. It is empty before the first commit. */
    public savedJson: string,
    private readonly opened: Set<SavedRecord<object>>,
  ) {}

  /** The record for reading. Unlike `data`, it doesn't make the next commit serialise the record. */
  get view(): T {
    return (this.value ??= JSON.parse(this.savedJson) as T);
  }

  /** Goes back to what was last saved. */
  restore(): void {
    this.value = undefined;
  }

  /** The record for changing. Don't keep it beyond the transaction, because a rollback replaces the object. */
  get data(): T {
    this.opened.add(this);
    return this.view;
  }
}
