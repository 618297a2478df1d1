import { eventDispatcher, type EventData, type Listener } from './eventDispatcher';

/** Base of whatever raises and hears named events without being a component. */
export class EventContract implements Listener {
  readonly events: string[] = [];

  emit<Name extends string>(name: Name, data?: EventData<Name>): void {
    eventDispatcher.dispatchEvent(name, data);
  }

  /** Lower priorities hear first. */
  on(names: string | readonly string[], priority = 0): void {
    eventDispatcher.addListener(names, this, priority);
  }

  off(names: string | readonly string[]): void {
    eventDispatcher.remove(this, names);
  }

  /** Hears the named events; a true result keeps the event from listeners further down. */
  onEvents(_name: string, _data?: unknown): boolean | void {}
}
