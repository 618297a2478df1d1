import { EventContract } from './eventContract';
import { eventDispatcher } from './eventDispatcher';
import type { Reply } from './reply';

/** A constant record whose values are routes, such as `BagProto`. */
export type RouteTable = Readonly<Record<string, string>>;

/** Base of whatever hears the server's replies as well as named events. */
export class EventProtoContract extends EventContract {
  /** Without it, replies go to `onEvents`. */
  onRecv?(route: string, reply: Reply): void;

  /** Takes a route, a route table, or a list of both. */
  onproto(routes: string | RouteTable | readonly (string | RouteTable)[], priority = 0): void {
    for (const item of [routes].flat()) {
      const names = typeof item === 'string' ? [item] : Object.values(item);
      for (const route of names) eventDispatcher.addProtoListener(route, this, priority);
    }
  }

  offproto(routes: string | readonly string[]): void {
    eventDispatcher.removeproto(this, routes);
  }
}
