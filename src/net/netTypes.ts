import type { AnyReply } from '@/core/events/reply';

/** State of the connection. */
export enum NetState {
  /** No connection has been made yet. */
  NONE,
  /** A socket exists but the player is not logged in, so only the login can be sent. */
  WAITING,
  READY,
  CLOSED,
}

/** The events that the socket client reports to its listener. `NetReport` lists their data. */
export enum NetEvent {
  /** A reply or a push. */
  DATA,
  /** The socket has connected. */
  READY,
  /** A request could not be sent or was lost. */
  NOT_READY,
  AUTH_ERROR,
  /** The connection attempt timed out. */
  CONNECT_FAILED,
  /** The connection has ended. */
  CLOSED,
}

export const NetCloseReason = {
  SERVER: 'server close',
  CLIENT: 'client close',
  /** The network was lost; the socket tries to connect again by itself. */
  NET: 'net close',
} as const;
export type NetCloseReason = (typeof NetCloseReason)[keyof typeof NetCloseReason];

export type NetReport =
  | [event: NetEvent.DATA, reply: AnyReply]
  | [event: NetEvent.READY | NetEvent.CONNECT_FAILED, wasConnected: boolean]
  | [event: NetEvent.CLOSED, reason: NetCloseReason]
  | [event: NetEvent.NOT_READY | NetEvent.AUTH_ERROR, nothing?: undefined];

/** Receives the socket client's events. */
export interface NetListener {
  onNet(...report: NetReport): void;
}

/** Intercepts requests before they are sent. `onNet` returns true for those it handles. */
export interface RequestMock {
  onNet(route: string, request: unknown): boolean;
}

/** The route under which every push reaches its listeners. */
export const NOTIFY = 'notify';

/** A server push. Listeners of "notify" receive it as `data`. */
export interface PushData {
  /** One of `ERoute`, or the route of the reply that the push came with. */
  route: string;
  data?: Record<string, unknown> | null;
}
