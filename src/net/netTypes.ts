import type { AnyReply } from '@/core/events/reply';

/** State of the connection. */
export enum NetState {
  /** No connection has been made yet. */
  NONE,
  /** A socket exists, but nobody is logged in on it: only the login passes. */
  WAITING,
  READY,
  CLOSED,
}

/** What the socket client reports to its contract, see `NetReport` for what comes with it. */
export enum NetEvent {
  /** A reply or a push. */
  DATA,
  /** The socket has connected. */
  READY,
  /** A request could not go, or was lost on its way. */
  NOT_READY,
  AUTH_ERROR,
  /** No connection in time. */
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

/** Hears what the socket client has to report. */
export interface NetListener {
  onNet(...report: NetReport): void;
}

/** Answers requests in the server's place; true for those that it takes. */
export interface RequestMock {
  onNet(route: string, request: unknown): boolean;
}

/** The route under which every push reaches its listeners. */
export const NOTIFY = 'notify';

/** What a server sends on its own; listeners of "notify" get it as `data`. */
export interface PushData {
  /** One of `ERoute`, or the route of the reply that the push came with. */
  route: string;
  data?: Record<string, unknown> | null;
}
