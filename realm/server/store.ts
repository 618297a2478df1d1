import { existsSync, mkdirSync, readFileSync, readdirSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Saved records, one file each. A file holds its record whole, or is not there: nothing is ever written in place. */
export class Store {
  /** Records that were looked at since the last commit, and may have changed. */
  private readonly open = new Set<SavedRecord<object>>();

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
  }

  load<T extends object>(name: string): SavedRecord<T> | undefined {
    const file = this.fileOf(name);
    const text = readSound(file);
    return text ? new SavedRecord(file, this.open, JSON.parse(text) as T, text) : undefined;
  }

  /** A new record; the next commit saves it. */
  create<T extends object>(name: string, value: T): SavedRecord<T> {
    return new SavedRecord(this.fileOf(name), this.open, value, '');
  }

  names(): string[] {
    const files = readdirSync(this.folder).filter((file) => file.endsWith('.json'));
    return files.map((file) => file.slice(0, -'.json'.length));
  }

  private readonly fileOf = (name: string) => join(this.folder, `${name}.json`);

  hasChanges(): boolean {
    return [...this.open].some((record) => record.hasChanged());
  }

  /** Saves what has changed. */
  commit(): void {
    for (const record of this.open) record.save();
    this.open.clear();
  }

  /** Takes back what has changed since the last commit. */
  rollback(): void {
    for (const record of this.open) record.restore();
    this.open.clear();
  }
}

export class SavedRecord<T extends object> {
  constructor(
    private readonly file: string,
    private readonly open: Set<SavedRecord<object>>,
    private value: T,
    /** What the file holds; nothing before the first save. */
    private text: string,
  ) {}

  /** May be changed freely: the next commit saves it. Don't keep it for longer, since a rollback puts another in its place. */
  get data(): T {
    this.open.add(this);
    return this.value;
  }

  /** The record for reading only. Unlike `data`, it doesn't make the next commit compare the record. */
  get view(): T {
    return this.value;
  }

  hasChanged(): boolean {
    return JSON.stringify(this.value) !== this.text;
  }

  save(): void {
    const text = JSON.stringify(this.value);
    if (text === this.text) return;
    writeFileSync(`${this.file}.new`, text, { flush: true });
    renameSync(`${this.file}.new`, this.file);
    this.text = text;
  }

  restore(): void {
    if (this.text) this.value = JSON.parse(this.text) as T;
  }
}

/** The file's text, if it holds a record. A damaged file is set aside, so that nothing writes over what is left of it. */
function readSound(file: string): string {
  if (!existsSync(file)) return '';
  const text = readFileSync(file, 'utf8');
  try {
    if (JSON.parse(text)?.constructor !== Object) throw new Error('it holds no record');
    return text;
  } catch (error) {
    const aside = `${file}.damaged-${Date.now()}`;
    renameSync(file, aside);
    console.error(`${file} is damaged: ${(error as Error).message}. It was set aside as ${aside}.`);
    return '';
  }
}
