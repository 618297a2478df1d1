import type { Row } from './database';

type Members = Record<string, unknown>;
/** The name of a member. Lists have no members, and undefined stands for the whole of one. */
type Part = string | undefined;

/** A record in memory. A commit serialises and writes only those of its members that `data` was asked for. */
export class SavedRecord<T extends object> {
  /** Whether it has never been saved. */
  isNew: boolean;
  /** Undefined until the saved rows are parsed. */
  private value: T | undefined;
  private rows: readonly Row[] = [];
  private tracked: T | undefined;
  /** The parts that may have changed since the last commit. */
  private readonly touched = new Set<Part>();
  /** The saved JSON of every part that was ever touched; undefined if the record lacked it. */
  private readonly saved = new Map<Part, string | undefined>();

  constructor(
    readonly name: string,
    private readonly opened: Set<SavedRecord<object>>,
    /** The first value of a new record, or the rows of a saved one. */
    content: { first: T } | { rows: readonly Row[] },
  ) {
    this.isNew = 'first' in content;
    if ('first' in content) this.value = content.first;
    else this.rows = content.rows;
  }

  /** The record for reading. Unlike `data`, it doesn't make the next commit serialise anything. */
  get view(): T {
    return (this.value ??= this.parse());
  }

  /** The record for changing. Don't keep its members beyond the transaction, because a rollback replaces them. */
  get data(): T {
    const { view } = this;
    if (!Array.isArray(view)) return (this.tracked ??= this.track(view));
    this.touch(undefined);
    return view;
  }

  /** The rows that the next commit would write. */
  changes(): Row[] {
    const { name, saved } = this;
    const whole = () => [{ name, json: JSON.stringify(this.view) }];
    if (this.isNew) return whole();
    const rows: Row[] = [];
    for (const member of this.touched) {
      const json = this.jsonOf(member);
      if (json === saved.get(member)) continue;
      // There is no row that says that a member is gone.
      if (json === undefined) return whole();
      rows.push({ name, member, json });
    }
    return rows;
  }

  noteSaved({ member, json }: Row): void {
    this.isNew = false;
    if (member === undefined) this.saved.clear();
    this.saved.set(member, json);
  }

  /** Ends the transaction; its changes are saved or undone. */
  close(): void {
    this.touched.clear();
  }

  /** Goes back to what was last saved. */
  restore(): void {
    for (const part of this.touched) {
      const json = this.saved.get(part);
      if (part === undefined) this.value = JSON.parse(json!) as T;
      else if (json === undefined) delete (this.view as Members)[part];
      else (this.view as Members)[part] = JSON.parse(json);
    }
  }

  private parse(): T {
    const [whole, ...members] = this.rows;
    const value = JSON.parse(whole!.json) as T;
    for (const { member, json } of members) (value as Members)[member!] = JSON.parse(json);
    this.rows = [];
    return value;
  }

  private jsonOf(part: Part): string | undefined {
    return JSON.stringify(part === undefined ? this.view : (this.view as Members)[part]);
  }

  private touch(part: Part): void {
    this.opened.add(this);
    if (this.isNew || this.touched.has(part)) return;
    if (!this.saved.has(part)) this.saved.set(part, this.jsonOf(part));
    this.touched.add(part);
  }

  /** Notes the members that are set, removed or, unless they are plain values, read. */
  private track(value: T): T {
    return new Proxy(value, {
      get: (members, key) => {
        const member = (members as Members)[key as string];
        if (typeof member === 'object' && member && Object.hasOwn(members, key)) this.touch(key as string);
        return member;
      },
      set: (members, key, member) => {
        this.touch(key as string);
        (members as Members)[key as string] = member;
        return true;
      },
      deleteProperty: (members, key) => {
        this.touch(key as string);
        return delete (members as Members)[key as string];
      },
    });
  }
}
