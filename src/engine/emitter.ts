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

  /** `owner` becomes the listener's `this`. Adding the same listener and owner twice has no effect. */
  on<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>, owner?: object): void {
    this.listen(name, listener, owner, false);
  }

  once<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>, owner?: object): void {
    this.listen(name, listener, owner, true);
  }

  private listen(name: keyof Events, listener: Listener<never>, owner: object | undefined, once: boolean): void {
    const list = this.lists.get(name) ?? [];
    if (list.some((entry) => entry.listener === listener && entry.owner === owner)) return;
    // Copy on write, so that a running `emit` keeps the list it started with.
    this.lists.set(name, [...list, { listener, owner, once, removed: false }]);
  }

  /** Without a listener, removes all listeners of the event, or all of the owner's listeners of it. */
  off<Name extends keyof Events>(name: Name, listener?: Listener<Events[Name]>, owner?: object): void {
    const list = this.lists.get(name);
    if (!list) return;
    for (const entry of list)
      if ((!listener || entry.listener === listener) && (!owner || entry.owner === owner)) entry.removed = true;
    const left = list.filter((entry) => !entry.removed);
    if (left.length) this.lists.set(name, left);
    else this.lists.delete(name);
  }

  /** Whether the event has any listeners. */
  hears(name: keyof Events): boolean {
    return this.lists.has(name);
  }

  /** The total number of listeners. */
  get listeners(): number {
    let count = 0;
    for (const list of this.lists.values()) count += list.length;
    return count;
  }

  emit<Name extends keyof Events>(name: Name, ...args: Events[Name]): void {
    const list = this.lists.get(name);
    if (!list) return;
    for (const entry of list) {
      // An earlier listener may have removed this one.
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
