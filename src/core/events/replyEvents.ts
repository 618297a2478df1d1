import type { Reply, ResponseOf, Route, Success } from './reply';

type RouteTable = Readonly<Record<string, string>>;

/** The name of the event that follows a successful reply: "jm.warHandler.move" is announced as "jm-warHandler-move". */
type EventOf<Name extends string> = Name extends `${infer Server}.${infer Handler}.${infer Method}`
  ? `${Server}-${Handler}-${Method}`
  : never;

export const eventOf = <Name extends string>(route: Name): EventOf<Name> => route.replaceAll('.', '-') as EventOf<Name>;

/** The events of a route table, under the same keys. Spread them into the system's own table of events. */
export const replyEvents = <Table extends RouteTable>(routes: Table): { [Key in keyof Table]: EventOf<Table[Key]> } =>
  Object.fromEntries(Object.entries(routes).map(([key, route]) => [key, eventOf(route)])) as never;

/** Declares them: each carries its reply. */
export type ReplyEventsOf<Table extends RouteTable> = {
  [Key in keyof Table as EventOf<Table[Key]>]: Success<Table[Key] & Route>;
};

/** Declares events that also follow refusals. `followAll` raises them. */
export type AllReplyEventsOf<Table extends RouteTable> = {
  [Key in keyof Table as EventOf<Table[Key]>]: Reply<Table[Key] & Route>;
};

/** Declares events that carry only the data of their reply. `follow` them with `dataOf`. */
export type DataEventsOf<Table extends RouteTable> = {
  [Key in keyof Table as EventOf<Table[Key]>]: ResponseOf<Table[Key]>;
};

export const dataOf = <Data>({ data }: { data: Data }): Data => data;
