import { StartError } from '../startError';
import type { Row, Saves } from './database';
import { addRows, type RowGroups, rowsIn } from './rowGroups';
import { SavedRecord } from './savedRecord';
import { type Step, steps as allSteps } from './steps';

const DAMAGED = 'damaged-';
const VERSION = 'version';

/** Holds all saved records in memory, and commits or rolls back the ones that a transaction has opened. */
export class Store {
  readonly records = new Map<string, SavedRecord<object>>();
  /** Records of which something was accessed through `data` since the last commit, and which may therefore have changed. */
  private readonly opened = new Set<SavedRecord<object>>();
  /** The rows that `together` will write. */
  private waiting: RowGroups | undefined;

  /**
   * Pass `isSound` if all saved records are known to be in order. Each is then parsed when it is first read. Others are
   * brought up to date; the next commit saves that.
   */
  constructor(
    private readonly saves: Saves,
    isSound = false,
    steps = allSteps,
  ) {
    const saved: RowGroups = new Map();
    addRows(saved, saves.readAll());
    for (const [name, rows] of saved)
      if (!name.startsWith(DAMAGED))
        this.records.set(name, new SavedRecord<object>(name, this.opened, { rows: [...rows.values()] }));
    if (isSound) return;
    const damaged = this.takeOutDamaged();
    this.upgrade(steps);
    for (const [name, reason] of damaged) this.setAside(name, reason);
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

  /** Takes the steps that the saves lack. Until all have succeeded, nothing is written. */
  private upgrade(steps: readonly Step[]): void {
    const newest = steps.at(-1)!.version;
    const saves = this.record(VERSION, { number: 0 });
    const { number } = saves.view;
    if (number > newest)
      throw new StartError(
        `A newer version of the game has written these saves (${number}, and this one knows ${newest} at most). ` +
          'Start that version, or move the saves elsewhere to begin anew. They were left as they are.',
      );
    if (number === newest) return;
    const deleted: string[] = [];
    for (const step of steps.filter(({ version }) => version > number))
      for (const record of [...this.records.values()].filter(({ name }) => name.startsWith(step.records)))
        if (step.upgrade) take(step, record);
        else deleted.push(record.name);
    for (const name of deleted) this.records.delete(name);
    this.saves.delete(deleted);
    saves.data.number = newest;
  }

  /** The names of the records that can't be parsed, with the reasons. */
  private takeOutDamaged(): Map<string, string> {
    const damaged = new Map<string, string>();
    for (const [name, record] of this.records)
      try {
        if (typeof record.view !== 'object' || !record.view) throw new Error('it holds no record');
      } catch (error) {
        damaged.set(name, (error as Error).message);
        this.records.delete(name);
      }
    return damaged;
  }

  /** Renames a damaged record, so that nothing overwrites what is left of it. */
  private setAside(name: string, reason: string): void {
    const aside = `${DAMAGED}${Date.now()}-${name}`;
    this.saves.rename(name, aside);
    console.error(`The record ${name} is damaged: ${reason}. It was set aside as ${aside}.`);
  }
}

function take({ version, change, upgrade }: Step, { name, data }: SavedRecord<object>): void {
  try {
    upgrade?.(data);
  } catch (error) {
    throw new StartError(
      `The saves can't be brought up to date, and were left as they are. Step ${version} failed for the record ${name}: ` +
        `${(error as Error).message}. (${change})`,
      { cause: error },
    );
  }
}
