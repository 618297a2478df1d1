import { reportError } from './report';

type Listener<Args extends unknown[]> = (...args: Args) => void;

interface Entry {
  listener: Listener<never>;
  owner: object | undefined;
  once: boolean;
}

/** Listeners by event name. A listener that throws is reported and the others still hear the event. */
export class Emitter<Events extends { [name in keyof Events]: unknown[] }> {
  private readonly lists = new Map<keyof Events, Entry[]>();

  /** `owner` becomes `this` of the call and can be used to remove all that it listens to. The same pair is added once. */
  on<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>, owner?: object, once = false): void {
    const list = this.lists.get(name) ?? [];
    if (list.some((entry) => entry.listener === listener && entry.owner === owner)) return;
    // A new array each time, so that an event under way goes on over the list it began with.
    this.lists.set(name, [...list, { listener: listener as Listener<never>, owner, once }]);
  }

  once<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>, owner?: object): void {
    this.on(name, listener, owner, true);
  }

  /** Without a listener: all of this name, or all of this owner under it. */
  off<Name extends keyof Events>(name: Name, listener?: Listener<Events[Name]>, owner?: object): void {
    const list = this.lists.get(name);
    if (!list) return;
    const left = list.filter((entry) => (listener && entry.listener !== listener) || (owner && entry.owner !== owner));
    if (left.length) this.lists.set(name, left);
    else this.lists.delete(name);
  }

  offOwner(owner: object): void {
    for (const name of this.lists.keys()) this.off(name, undefined, owner);
  }

  has(name: keyof Events): boolean {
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
      if (entry.once) this.off(name, entry.listener as Listener<Events[Name]>, entry.owner);
      try {
        (entry.listener as Listener<Events[Name]>).apply(entry.owner, args);
      } catch (error) {
        reportError(`listener of "${String(name)}"`, error);
      }
    }
  }
}
