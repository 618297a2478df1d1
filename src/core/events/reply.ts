/**
 * The routes of the game servers, each with its request and response record. Open: a system adds its own.
 *
 *     declare module '@/core/events/reply' {
 *       interface Routes { 'main.bagHandler.useItem': { request: UseItemReq; response: UseItemRsp } }
 *     }
 */
export interface Routes {}

type Part<R, Name extends string> = R extends keyof Routes
  ? Routes[R] extends Record<Name, infer T>
    ? T
    : unknown
  : unknown;
export type RequestOf<R extends string> = Part<R, 'request'>;
export type ResponseOf<R extends string> = Part<R, 'response'>;

/**
 * An answer or a push of the server, as listeners of its route receive it.
 * `Reply<(typeof BagProto)[keyof typeof BagProto]>` is a union, so that testing `route` settles the type of `data`.
 */
export type Reply<R extends string = string> = R extends string
  ? {
      /** "notify" for a push. */
      route: R;
      /** Result code, 0 for success. Its text has been shown already. */
      rc: number;
      data: ResponseOf<R>;
      /** The request that was sent; pushes have none. */
      body?: RequestOf<R>;
    }
  : never;
