import { io, type ManagerOptions, type Socket, type SocketOptions } from 'socket.io-client';
import { gd } from '@/core/data/gd';
import { env } from '@/core/start/env';
import { downloads } from '@/engine/assets/files';
import { netLog } from './netLog';
import { NetCloseReason, NetEvent, type NetListener, NetState, NOTIFY, type RequestMock } from './netTypes';
import { OpenRequests, type Packet } from './openRequests';
import { checkRequest } from './proto/checkRecord';
import type { MessageTree } from './proto/message';
import { messageAt } from './proto/messageAt';

export type SocketSettings = Partial<ManagerOptions & SocketOptions>;
type Timer = ReturnType<typeof setTimeout>;

/**
 * The callback for a reply. It receives a result code or transport error, and the response as bytes or a plain object.
 */
type Acknowledgement = (code: number | Error | undefined, response?: { data?: unknown }) => void;

/** The fields of any server message that the socket client itself reads. */
interface Received {
  /** The server's time. */
  ts?: number;
  /** A push, as JSON. */
  param?: string;
}

interface Push extends Received {
  route?: string;
  data?: Received;
}

const LIMIT_SEND_INTERVAL = 10;
const LIMIT_RECONNECT_DELAY = 500;
const LIMIT_RECONNECTS = 6;

/** The connection to the game server. */
export class NetManager extends OpenRequests {
  ReconnectTimeOut = 10_000;
  ConnectTimeOut = 10_000;
  /** The listener for replies, pushes and connection events. */
  contract: NetListener | undefined;
  mock: RequestMock | undefined;
  /** The message classes. */
  proto: MessageTree = {};

  private _socket: Socket | undefined;
  private _host = '';
  private _opts: SocketSettings = {};
  /**
   * Set when an attempt has failed. Some proxies refuse web sockets, and others swallow them. Polling works there, and
   * elsewhere it is upgraded.
   */
  private _startsByPolling = false;
  /** The bodies of requests that stayed without a reply on a connection that seemed to work. */
  private readonly _unheard = new WeakSet<object>();
  /** Whether the current socket has connected at least once. */
  private _opended = false;
  private _connected = false;
  private _reconnection = false;
  private _reconnectTimer: Timer | undefined;
  private _reconnectTimeOut = 0;
  /** Whether the app is in the background, where browsers delay the socket's reconnection, so that no timeout may run. */
  private _isHidden = false;
  /** The newest server time received. */
  private _oldTs = 0;
  /** Pushes that came between the answer to the login and `ready`. */
  private _heldPushes: Push[] | undefined;

  // This timer runs only on hosts with limited networking.
  private _limitTimeOut: Timer | undefined;
  private _limitReconnectTimer: Timer | undefined;
  private _limitCachedPacket: Packet[] = [];
  private _retryLimitReconnectTimes = LIMIT_RECONNECTS;

  /** The current socket, for tools that watch or disturb the connection. */
  get socket(): Socket | undefined {
    return this._socket;
  }

  /** The ways to connect, in the order in which they are tried. */
  private get transports(): SocketSettings['transports'] {
    const { transports } = this._opts;
    return this._startsByPolling ? (transports?.toReversed() as typeof transports) : transports;
  }

  /** Opens a connection, unless a socket exists and `force` is false. Only a reconnect keeps earlier requests. */
  connect(url: string, force = false, opts: SocketSettings = {}, isReconnect = false): void {
    if (this._socket && !force) return;
    this.collect();
    if (isReconnect) this._collectPacket();
    else this.cleanup();
    this._host = url;
    this._opts = { ...opts, autoConnect: false };
    // An attempt has half of the time, so that some is left for one with the other transport first.
    this._socket = io(url, { timeout: this.ConnectTimeOut / 2, ...this._opts, transports: this.transports });
    this._state = NetState.WAITING;
    this._opended = false;
    this._connected = false;
    this._reconnection = isReconnect;
    this._reconnectTimeOut = isReconnect ? this.ReconnectTimeOut : this.ConnectTimeOut;
    this._bindSocket(this._socket, isReconnect);
    this._socket.open();
  }

  reconnect(): void {
    this.connect(this._host, true, this._opts, true);
  }

  /**
   * Called when a request has had no reply for a while. A connection that has died without a word is closed, so that the
   * client reconnects and resends the request. Returns false if that has already been tried.
   */
  protected _isStillExpected(body: object): boolean {
    if (this._willResend(body)) return true;
    if (this._state !== NetState.READY || this._unheard.has(body)) {
      // Those that are queued behind it get their turn.
      this.resend();
      return false;
    }
    this._unheard.add(body);
    this._socket?.io.engine.close();
    return true;
  }

  /**
   * Pass true after the login to allow all requests on a connected socket. Returns whether the socket is ready. Without
   * `resends`, the queued requests wait for a call of `resend`.
   */
  ready(flag = false, resends = true): boolean {
    if (flag && this._connected && this._state !== NetState.READY) {
      this._state = NetState.READY;
      const pushes = this._heldPushes ?? [];
      this._heldPushes = undefined;
      for (const push of pushes) this._recvmsg(push);
      if (resends) this.resend();
    }
    return this._state === NetState.READY;
  }

  /** Closes the connection without reconnecting. */
  close(): void {
    this.clearTimeout();
    clearTimeout(this._limitReconnectTimer);
    this.collect();
    this._state = NetState.CLOSED;
  }

  /** Stops the timeout while the app is in the background. */
  pause(): void {
    this._isHidden = true;
    this.clearTimeout();
  }

  resume(): void {
    this._isHidden = false;
    if (!this._connected && this._state === NetState.WAITING) this.timeout(this._reconnection || this._opended);
    // The socket's timer stands still while a phone sleeps, and would take up to twenty seconds to notice that the server
    // has ended the connection. This check closes the socket at once if it has missed the server's pings.
    this._socket?.io.engine?._hasPingExpired();
  }

  private collect(): void {
    this._socket?.close();
    this._socket = undefined;
    this._heldPushes = undefined;
    this._sendstack.clear();
    this._limitCachedPacket = [];
  }

  private clearTimeout(): void {
    clearTimeout(this._reconnectTimer);
    clearInterval(this._limitTimeOut);
    this._reconnectTimer = undefined;
    this._limitTimeOut = undefined;
  }

  /** Starts the timer that gives up if no connection is established in time. */
  private timeout(wasConnected: boolean): void {
    if (this._reconnectTimer || this._isHidden) return;
    this.clearTimeout();
    this._reconnectTimer = setTimeout(() => {
      this.close();
      this.contract?.onNet(NetEvent.CONNECT_FAILED, wasConnected);
    }, this._reconnectTimeOut);
  }

  private _bindSocket(socket: Socket, isReconnect: boolean): void {
    socket.on('connect', () => {
      this.clearTimeout();
      this._state = NetState.WAITING;
      this._connected = true;
      const wasOpen = this._opended;
      this._opended = true;
      this.contract?.onNet(NetEvent.READY, isReconnect || wasOpen);
    });

    socket.on('connect_error', () => {
      this._startsByPolling = true;
      socket.io.opts.transports = this.transports;
      // Polling takes two of the six connections that browsers open to a server. If downloads held one of these, the
      // client's answers to the server's pings would wait behind them on a slow line, and the server would give it up.
      downloads.limit = Math.min(downloads.limit, 4);
    });

    socket.on('disconnect', (reason) => {
      const wasReady = this._state === NetState.READY;
      this._connected = false;
      this._heldPushes = undefined;
      if (reason === 'io client disconnect') {
        this._state = NetState.CLOSED;
        this.contract?.onNet(NetEvent.CLOSED, NetCloseReason.CLIENT);
      } else if (reason === 'io server disconnect') {
        this._state = NetState.CLOSED;
        if (env.LIMIT_NET_MODE) {
          this._loseAnswers(wasReady);
          this._limitReconnectTimer = setTimeout(() => this._limitNetReconnect(), LIMIT_RECONNECT_DELAY);
        } else {
          this.contract?.onNet(NetEvent.CLOSED, NetCloseReason.SERVER);
        }
      } else {
        // The socket reconnects by itself and would then send its buffered packets ahead of the login.
        socket.sendBuffer = [];
        this._state = NetState.WAITING;
        this.timeout(isReconnect || this._opended);
        this.contract?.onNet(NetEvent.CLOSED, NetCloseReason.NET);
        this._loseAnswers(wasReady);
      }
    });

    socket.on('message', (payload?: Push) => {
      if (!payload) return;
      if (this._state === NetState.READY) this._recvmsg(payload);
      else this._heldPushes?.push(payload);
    });

    this.clearTimeout();
    this._reconnectTimer = setTimeout(() => {
      this.close();
      if (env.LIMIT_NET_MODE) this.reconnect();
      else this.contract?.onNet(NetEvent.CONNECT_FAILED, isReconnect || this._opended);
    }, this._reconnectTimeOut);
  }

  private _loseAnswers(wasReady: boolean): void {
    this._limitCachedPacket = [];
    // An unanswered login is retried automatically, so it isn't reported.
    if (this._giveUpAnswers() && wasReady) this.contract?.onNet(NetEvent.NOT_READY);
  }

  protected _send(packet: Packet, force = false): boolean {
    const { route, data } = packet;
    if (this.mock?.onNet(route, data)) return true;
    if (this._isThrottled(route)) return false;
    if (this._state !== NetState.READY && !(force && this._state === NetState.WAITING)) {
      if (packet.mayWait) this._cachePacket(packet);
      this.contract?.onNet(NetEvent.NOT_READY);
      return false;
    }
    this._noteSent(packet);
    if (env.LIMIT_NET_MODE) {
      this._limitCachedPacket.push(packet);
      this._limitTimeOut ??= setInterval(() => this._sendLimited(), LIMIT_SEND_INTERVAL);
    } else {
      this._sendencode(packet);
    }
    return true;
  }

  private _sendencode(packet: Packet): void {
    const { route, data, key } = packet;
    netLog(route, `[REQ-${route}]: `, data);
    if (import.meta.env?.DEV) checkRequest(this.proto, route, data);
    const socket = this._socket;
    const acknowledge: Acknowledgement = (code, response) => {
      if (socket === this._socket) this._answered(packet, code, response);
    };
    // The server carries out a repeated query again. Without an id, its answer doesn't displace those that are kept.
    const repeat = key && !this._isQuery(data) && { id: key.id, ts: key.ts };
    const payload = { route, body: this._protoencode(route, data), ...repeat };
    try {
      socket?.emit('message', payload, acknowledge);
    } catch (error) {
      console.error('send-error', route, error);
    }
  }

  private _answered(packet: Packet, code: Parameters<Acknowledgement>[0], response?: { data?: unknown }): void {
    const { route, data } = packet;
    const pending = this._noteAnswered(packet);
    this._retryLimitReconnectTimes = LIMIT_RECONNECTS;
    if (this._state !== NetState.READY && this._state !== NetState.WAITING) return;
    if (code instanceof Error) {
      netLog(route, `[ERR-${route}]: `, code.message);
      pending?.abandon();
      return;
    }
    // A reply in this state is the login's. Pushes that follow it are held until `ready`.
    if (this._state === NetState.WAITING && !code) this._heldPushes ??= [];
    try {
      this._recvrsp(route, code ?? 0, response?.data, data);
    } catch (error) {
      console.error('reply-error', route, error);
      pending?.abandon();
    }
    this.resend();
  }

  private _recvrsp(route: string, rc: number, body: unknown, request?: unknown): void {
    const data = this._protodecode(route, body);
    if (data) this._parsesubnotify(route, data);
    const ts = data?.ts ?? 0;
    if (ts > this._oldTs) {
      this._oldTs = ts;
      gd.sysTs = ts;
    }
    const reply = { route, rc, data, body: request };
    if (route !== NOTIFY) netLog(route, `[RSP-${route}]: `, reply);
    this.contract?.onNet(NetEvent.DATA, reply);
  }

  private _recvmsg(payload: Push): void {
    const route = payload.route ?? '';
    try {
      netLog(route, 'notify-msg-', payload);
      if (payload.data) this._parsesubnotify(route, payload.data);
      this._recvrsp(NOTIFY, 0, { ...payload });
    } catch (error) {
      console.error('notify-error', route, error);
    }
  }

  /** A message may carry a push as JSON in `param`. That push is dispatched before the message. */
  private _parsesubnotify(route: string, value: Received): void {
    if (!value.param) return;
    let data: unknown;
    try {
      data = JSON.parse(value.param);
    } catch {
      netLog(route, 'notify-error', route);
      return;
    }
    if (!data) return;
    netLog(route, 'notify-', { route, notifydata: data });
    this._recvrsp(NOTIFY, 0, { route, data });
  }

  private _protoencode(route: string, data: unknown): unknown {
    const message = (globalThis as { NET_TEST?: boolean }).NET_TEST ? undefined : messageAt(this.proto, `${route}Req`);
    return message ? message.encode((data ?? {}) as object).finish() : data;
  }

  private _protodecode(route: string, body: unknown): Received | undefined {
    const bytes = body instanceof ArrayBuffer ? new Uint8Array(body) : body;
    if (!(bytes instanceof Uint8Array)) return bytes as Received | undefined;
    const message = messageAt(this.proto, `${route}Rsp`);
    if (!message) throw new Error('bytes on a route without a response message');
    return message.decode(bytes) as Received;
  }

  private _sendLimited(): void {
    const packet = this._limitCachedPacket.shift();
    if (packet) {
      this._sendencode(packet);
      return;
    }
    clearInterval(this._limitTimeOut);
    this._limitTimeOut = undefined;
  }

  private _limitNetReconnect(): void {
    if (this._retryLimitReconnectTimes > 0) {
      this._retryLimitReconnectTimes--;
      this.reconnect();
    } else {
      this.close();
      this.contract?.onNet(NetEvent.CONNECT_FAILED, true);
    }
  }
}
