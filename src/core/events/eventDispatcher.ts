import { EMap } from '../data/eMap';
import type { EventArguments, EventName } from './gameEvents';
import type { AnyReply } from './reply';

/** An object that receives events from the dispatcher. */
export interface Listener {
  /** Every name and route the object was subscribed to. */
  readonly events: string[];
  /** Set on components that are being destroyed, which receive no more events. */
  readonly destroyRequested?: boolean;
  /** Returning true stops the event from reaching later listeners. Replies always reach all listeners. */
  onEvents?(name: string, data?: unknown): boolean | void;
  onRecv?(route: string, reply: AnyReply): void;
  /** Receives the events of a subscription to "any". */
  onAnyEvents?(name: string, data?: unknown): boolean | void;
}

interface Entry {
  target: Listener;
  priority: number;
}
type Listeners = EMap<readonly Entry[]>;

const ANY = 'any';

/** Carries named events among managers and screens, and the server's replies to the listeners of their route. */
export class EventDispatcher {
  private static single: EventDispatcher | undefined;
  static get instance(): EventDispatcher {
    return (this.single ??= new EventDispatcher());
  }

  // The lists are copied on write, so a running dispatch keeps the list it started with.
  private readonly _listens: Listeners = new EMap();
  private readonly _protolistens: Listeners = new EMap();
  /** The events that wait for the end of a change. */
  private held: (() => void)[] | undefined;

  /** Lower priorities run first; equal ones run in subscription order. */
  addListener(names: EventName | typeof ANY | readonly EventName[], target: Listener, priority = 0): void {
    for (const name of [names].flat()) this.subscribe(this._listens, name, target, priority);
  }

  addProtoListener(route: string, target: Listener, priority = 0): void {
    this.subscribe(this._protolistens, route, target, priority);
  }

  /** Delivers the events that a change raises once all of it is done, so that no listener reads a half-changed state. */
  changeAtOnce(change: () => void): void {
    const held: (() => void)[] = (this.held = []);
    try {
      change();
    } finally {
      this.held = undefined;
    }
    for (const deliver of held) deliver();
  }

  dispatchEvent<Name extends EventName>(name: Name, ...[data]: EventArguments<Name>): void {
    if (this.held) return void this.held.push(() => this.deliver(name, data));
    this.deliver(name, data);
  }

  private deliver(name: string, data: unknown): void {
    this.tell(this._listens, name, name, (target) => target.onEvents?.(name, data));
    this.tell(this._listens, ANY, name, (target) => target.onAnyEvents?.(name, data));
  }

  dispatchProtoEvent(route: string, reply: AnyReply): void {
    this.tell(this._protolistens, route, route, (target) => {
      if (target.onRecv) target.onRecv(route, reply);
      else target.onEvents?.(route, reply);
    });
    this.tell(this._protolistens, ANY, route, (target) => {
      target.onAnyEvents?.(route, reply);
    });
  }

  remove(target: Listener, names: string | readonly string[]): void {
    for (const name of [names].flat()) this.unsubscribe(this._listens, name, target);
  }

  removeproto(target: Listener, routes: string | readonly string[]): void {
    for (const route of [routes].flat()) this.unsubscribe(this._protolistens, route, target);
  }

  /** How many subscriptions there are, for finding leaks. */
  get listeners(): number {
    let count = 0;
    for (const lists of [this._listens, this._protolistens]) lists.forEach((list) => (count += list.length));
    return count;
  }

  clear(): void {
    this._listens.clear();
    this._protolistens.clear();
  }

  private subscribe(listeners: Listeners, name: string, target: Listener, priority: number): void {
    const list = listeners.get(name) ?? [];
    if (list.some((entry) => entry.target === target)) {
      console.error(`error repeat of event target,event:${name}`);
      return;
    }
    target.events.push(name);
    listeners.add(
      name,
      [...list, { target, priority }].sort((a, b) => a.priority - b.priority),
    );
  }

  private unsubscribe(listeners: Listeners, name: string, target: Listener): void {
    const list = listeners.get(name);
    if (list)
      listeners.add(
        name,
        list.filter((entry) => entry.target !== target),
      );
  }

  /** Calls the listeners under `key` until one returns true. One that throws is logged, and the others still run. */
  private tell(listeners: Listeners, key: string, event: string, call: (target: Listener) => boolean | void): void {
    let someGone = false;
    for (const { target } of listeners.get(key) ?? []) {
      if (target.destroyRequested) {
        someGone = true;
        continue;
      }
      try {
        if (call(target)) break;
      } catch (error) {
        console.error(`listener of "${event}" failed:`, error);
      }
    }
    if (!someGone) return;
    listeners.add(
      key,
      (listeners.get(key) ?? []).filter((entry) => !entry.target.destroyRequested),
    );
  }
}

export const eventDispatcher = EventDispatcher.instance;
