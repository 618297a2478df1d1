import type { EventData, EventName } from './gameEvents';

/** A handler returns this to keep an event from later listeners. Any other result is ignored. */
export const STOP = Symbol('stop');

/** Runs with the subscriber as `this`, so a method can be passed without binding it. */
export type EventHandler<Name extends EventName, Owner> = (this: Owner, data: EventData<Name>, name: Name) => unknown;

type AnyHandler = (data: never, name: never) => unknown;

/** The handlers of one listener, by event name or route. */
export class Handlers {
  private readonly byName = new Map<string, { handler: AnyHandler; isSubscribed: boolean }>();

  /** The first handler of a name stays until it is removed; the dispatcher reports the repeated subscription. */
  add(names: string | readonly string[], handler: AnyHandler): void {
    for (const name of [names].flat()) {
      if (!this.byName.get(name)?.isSubscribed) this.byName.set(name, { handler, isSubscribed: true });
    }
  }

  /** The handler is kept, because a dispatch that is under way still reaches everyone it began with. */
  remove(names: string | readonly string[]): void {
    for (const name of [names].flat()) {
      const entry = this.byName.get(name);
      if (entry) entry.isSubscribed = false;
    }
  }

  /** Returns whether the handler stopped the event. */
  run(owner: object, name: string, data: unknown): boolean {
    return this.byName.get(name)?.handler.call(owner, data as never, name as never) === STOP;
  }
}
