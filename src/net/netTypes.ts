/** State of the connection. */
export enum NetState {
  /** No connection has been made yet. */
  NONE,
  /** A socket exists, but nobody is logged in on it: only the login passes. */
  WAITING,
  READY,
  CLOSED,
}

/** What the socket client reports to its contract, each with a value. */
export enum NetEvent {
  /** A reply or a push: the reply record. */
  DATA,
  /** The socket has connected: whether it had been before. */
  READY,
  /** A request could not go, or was lost on its way. */
  NOT_READY,
  AUTH_ERROR,
  /** No connection in time: whether there had been one before. */
  CONNECT_FAILED,
  /** The connection has ended: a `NetCloseReason`. */
  CLOSED,
}

export const NetCloseReason = {
  SERVER: 'server close',
  CLIENT: 'client close',
  /** The network was lost; the socket tries to connect again by itself. */
  NET: 'net close',
} as const;

/** Hears what the socket client has to report. */
export interface NetListener {
  onNet(event: NetEvent, value?: unknown): void;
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
  data?: Record<string, unknown>;
}
