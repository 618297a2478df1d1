/**
 * The routes of the game servers, each with its request and response record. The entries are generated from the
 * .proto files; routes without messages are declared in `net/plainRoutes.ts`.
 */
export interface Routes {}
export type Route = keyof Routes;

type Member<R, Name extends string> = R extends Route
  ? Routes[R] extends Record<Name, infer T>
    ? T
    : unknown
  : unknown;
export type RequestOf<R extends string> = Member<R, 'request'>;
export type ResponseOf<R extends string> = Member<R, 'response'>;

/** A reply or push on any route, as the transport handles it. */
export interface AnyReply {
  /** "notify" for a push. */
  route: string;
  /** Result code, 0 for success. The player has already been shown its text. */
  rc: number;
  /** Absent when the request was refused. */
  data?: unknown;
  /** The request that was sent; pushes have none. */
  body?: unknown;
}

/** A reply on a known route. For several routes it is a union, and testing `route` narrows `data` and `body`. */
export type Reply<R extends Route> = R extends Route
  ? { route: R; rc: number; data?: ResponseOf<R>; body?: RequestOf<R> }
  : never;

/** A reply with result code 0. */
export type Success<R extends Route> = R extends Route
  ? { route: R; rc: 0; data: ResponseOf<R>; body: RequestOf<R> }
  : never;

/** A server may acknowledge without a record; handlers then get an empty one. */
export const asSuccess = <R extends Route>({ route, data, body }: AnyReply): Success<R> =>
  ({ route, rc: 0, data: data ?? {}, body: body ?? {} }) as Success<R>;
