import { reportError } from './report';

type Listener<Args extends unknown[]> = (...args: Args) => void;

interface Entry {
  listener: Listener<never>;
  owner: object | undefined;
  once: boolean;
  removed: boolean;
}

/** Listeners by event name. A listener that throws is logged, and the others still run. */
export class Emitter<Events extends { [name in keyof Events]: unknown[] }> {
  private readonly lists = new Map<keyof Events, Entry[]>();

  /** `owner` becomes `this` of the call. The same pair is added once. */
  on<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>, owner?: object): void {
    this.listen(name, listener, owner, false);
  }

  once<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>, owner?: object): void {
    this.listen(name, listener, owner, true);
  }

  private listen(name: keyof Events, listener: Listener<never>, owner: object | undefined, once: boolean): void {
    const list = this.lists.get(name) ?? [];
    if (list.some((entry) => entry.listener === listener && entry.owner === owner)) return;
    // A new array each time, so that an event under way goes on over the list it began with.
    this.lists.set(name, [...list, { listener, owner, once, removed: false }]);
  }

  /** Without a listener: all of this name, or all of this owner under it. */
  off<Name extends keyof Events>(name: Name, listener?: Listener<Events[Name]>, owner?: object): void {
    const list = this.lists.get(name);
    if (!list) return;
    for (const entry of list)
      if ((!listener || entry.listener === listener) && (!owner || entry.owner === owner)) entry.removed = true;
    const left = list.filter((entry) => !entry.removed);
    if (left.length) this.lists.set(name, left);
    else this.lists.delete(name);
  }

  /** Whether anybody listens. */
  hears(name: keyof Events): boolean {
    return this.lists.has(name);
  }

  /** How many there are. */
  get listeners(): number {
    let count = 0;
    for (const list of this.lists.values()) count += list.length;
    return count;
  }

  emit<Name extends keyof Events>(name: Name, ...args: Events[Name]): void {
    const list = this.lists.get(name);
    if (!list) return;
    for (const entry of list) {
      // An earlier listener may have taken this one off.
      if (entry.removed) continue;
      if (entry.once) this.off(name, entry.listener as Listener<Events[Name]>, entry.owner);
      try {
        (entry.listener as Listener<Events[Name]>).apply(entry.owner, args);
      } catch (error) {
        reportError(`listener of "${String(name)}"`, error);
      }
    }
  }
}
