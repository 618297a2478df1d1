import { eventDispatcher, type Listener } from './eventDispatcher';
import type { EventArguments, EventName } from './gameEvents';
import { type EventHandler, Handlers } from './handlers';

/** Base class of objects that raise and handle named events without being components. */
export class EventContract implements Listener {
  readonly events: string[] = [];
  private readonly _eventHandlers = new Handlers();

  emit<Name extends EventName>(name: Name, ...data: EventArguments<Name>): void {
    eventDispatcher.dispatchEvent(name, ...data);
  }

  /** Subscribes one handler to one or several events. Lower priorities run first. */
  on<Name extends EventName>(names: Name | readonly Name[], handler: EventHandler<Name, this>, priority = 0): void {
    this._eventHandlers.add(names, handler);
    eventDispatcher.addListener(names, this, priority);
  }

  off(names: EventName | readonly EventName[]): void {
    this._eventHandlers.remove(names);
    eventDispatcher.remove(this, names);
  }

  /** Called by the dispatcher. Pass a handler to `on` instead of overriding this. */
  onEvents(name: string, data?: unknown): boolean {
    return this._eventHandlers.run(this, name, data);
  }
}
