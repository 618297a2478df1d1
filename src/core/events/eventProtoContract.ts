import type { ERoute } from '../constants/serverRoutes';
import { EventContract } from './eventContract';
import { eventDispatcher } from './eventDispatcher';
import { Handlers } from './handlers';
import type { EventArguments, EventName } from './gameEvents';
import { eventOf } from './replyEvents';
import { memberReceivers, type Pushed, type PushMember, routeReceivers } from './serverData';
import { type AnyReply, asSuccess, type Reply, type Route, type Success } from './reply';

/** A route, a route table such as `BagProto`, or a list of both. */
type RouteSet<R extends Route> = R | Readonly<Record<string, R>> | readonly (R | Readonly<Record<string, R>>)[];

type RouteTable = Readonly<Record<string, Route>>;

/** A function for all routes of a table, or one for each. */
type Followers<This, Table extends RouteTable, Result = void> =
  | ((this: This, reply: Success<Table[keyof Table]>) => Result)
  | { [Key in keyof Table]?: (this: This, reply: Success<Table[Key]>) => Result };

const handlerOf = (handlers: object, key: string) =>
  (typeof handlers === 'function' ? handlers : handlers[key as never]) as ((reply: unknown) => unknown) | undefined;

const announce = (by: EventContract, route: Route, data: unknown): void =>
  by.emit(eventOf(route) as EventName, ...([data] as unknown as EventArguments<EventName>));

/** Base class of objects that handle the server's replies and pushes as well as named events. A route takes one handler. */
export class EventProtoContract extends EventContract {
  private readonly _replyHandlers = new Handlers();

  /** Subscribes to every reply on the routes, refusals included. Lower priorities run first. */
  onproto<R extends Route>(routes: RouteSet<R>, handler: (this: this, reply: Reply<R>) => unknown, priority = 0): void {
    const names = [routes].flat().flatMap((item) => (typeof item === 'string' ? item : Object.values<string>(item)));
    this._replyHandlers.add(names, handler);
    for (const route of names) eventDispatcher.addProtoListener(route, this, priority);
  }

  /** Subscribes to successful replies only. The player has already been shown the reason for a refusal. */
  onSuccess<R extends Route>(routes: RouteSet<R>, handler: (this: this, reply: Success<R>) => unknown): void {
    this.onproto(routes, (reply) => {
      if (!reply.rc) handler.call(this, asSuccess(reply));
    });
  }

  /**
   * Follows a system's routes: a successful reply goes to its handler, if there is one, and is then announced to the
   * screens as the event of the same key; see `replyEvents`. Events that carry something else than the reply get it
   * from `toData`. In place of a table, a single function serves all routes.
   */
  follow<Table extends RouteTable>(
    routes: Table,
    handlers: Followers<this, Table> = {},
    toData: Followers<this, Table, unknown> = {},
  ): void {
    for (const [key, route] of Object.entries(routes))
      this.onSuccess(route, (reply) => {
        handlerOf(handlers, key)?.call(this, reply);
        const convert = handlerOf(toData, key);
        announce(this, route, convert ? convert(reply) : reply);
      });
  }

  /** Does the same, and announces refusals, too. */
  followAll<Table extends RouteTable>(routes: Table, handlers: Followers<this, Table> = {}): void {
    for (const [key, route] of Object.entries(routes))
      this.onproto(route, (reply) => {
        if (!reply.rc) handlerOf(handlers, key)?.call(this, asSuccess(reply));
        announce(this, route, reply);
      });
  }

  /** Handles one member of the server's pushes. Lower priorities run first. */
  onPush<Member extends PushMember>(
    member: Member,
    handler: (this: this, route: string, value: Pushed<Member>) => unknown,
    priority = 0,
  ): void {
    memberReceivers.add(member, handler.bind(this), priority);
  }

  /** Handles whole pushes that are meant for one system. */
  onPushRoute<Data extends object>(route: ERoute, handler: (this: this, route: string, data: Data) => unknown): void {
    routeReceivers.add(route, handler.bind(this), 0);
  }

  offproto(routes: Route | readonly Route[]): void {
    this._replyHandlers.remove(routes);
    eventDispatcher.removeproto(this, routes);
  }

  /** Called by the dispatcher. Pass a handler to `onproto` or `onSuccess` instead of overriding this. */
  onRecv(route: string, reply: AnyReply): void {
    this._replyHandlers.run(this, route, reply);
  }
}
