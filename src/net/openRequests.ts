import { gd } from '@/core/data/gd';
import { PendingRequest } from '@/core/events/pendingRequest';
import type { RequestOf, Route } from '@/core/events/reply';
import { input } from '@/engine/input/input';
import { NetState } from './netTypes';

/** What tells a request from all others. */
export interface RequestKey {
  id: string;
  /** When it was made, in the server's time. */
  ts: number;
}

/** A request as it is sent. */
export interface Packet {
  route: string;
  data: unknown;
  /** Set if the request may be sent again. It stays the same then, so that the server carries it out only once. */
  key?: RequestKey;
  /** Whether the request may also wait if there is no connection when it is made. */
  mayWait?: boolean;
}

/** Milliseconds for which an unanswered route rejects further requests. */
const THROTTLE_TIME = 1000;
/** Milliseconds for which an unanswered request may still be resent. */
const CACHE_TIME = 10_000;
/** Seconds without a reply after which the player sees a spinner, and after which he has waited long enough. */
const [LATE_AFTER, LATE_UNTIL] = [1, 10];
/** A screen asks for what it shows only once it has loaded, so many seconds after the tap. */
const OPENING_TIME = 2;
/** Timeouts use a monotonic clock, because the server clock may jump. */
const now = () => performance.now();

/** Ids must differ from those of the player's other devices and of earlier starts. */
const idPrefix = Date.now().toString(36) + Math.random().toString(36).slice(2);
let idCount = 0;
const newKey = (): RequestKey => ({ id: `${idPrefix}-${++idCount}`, ts: gd.sysTs });

/** The requests that have no answer yet, and how they outlast a lost connection: the base of `NetManager`. */
export abstract class OpenRequests {
  protected _state = NetState.NONE;
  /** Requests queued for resending. Of those for whose outcome nobody waits, only the newest on each route. */
  private _packetstack: Packet[] = [];
  /** Unanswered routes, each with the time at which its throttle ends. */
  protected readonly _sendstack = new Map<string, number>();
  /** Unanswered requests that may be resent, by their id, with their expiry time. `sentAt` is by the input's clock. */
  private readonly _tempstack = new Map<string, Packet & { expiry: number; sentAt: number }>();
  /** Unanswered requests whose senders wait for the outcome, by their body. */
  private readonly _awaited = new Map<unknown, Pick<PendingRequest, 'abandon' | 'isQuery' | 'noteSent'>>();
  /** The latest request of each route that is asked in turn. */
  private readonly _lastInTurn = new Map<string, PendingRequest>();

  /** The routes whose reply has not arrived yet. */
  get unanswered(): string[] {
    return [...this._sendstack.keys()];
  }

  /**
   * Whether the player has been waiting for a reply for more than a moment: for the outcome of an action, or for anything
   * if he has touched the screen. What the game asks by itself may take its time. Without a connection no reply can come.
   */
  get isLate(): boolean {
    if (this._state !== NetState.READY) return false;
    for (const { data, sentAt } of this._tempstack.values()) {
      const waited = input.clock - sentAt;
      if (waited <= LATE_AFTER || waited > LATE_UNTIL) continue;
      if (input.touchedAt > sentAt - OPENING_TIME || (this._awaited.has(data) && !this._isQuery(data))) return true;
    }
    return false;
  }

  /** Sends a packet now, or returns false. */
  protected abstract _send(packet: Packet, force?: boolean): boolean;

  /** Asked when a request has had no reply for a while: whether one can still come. */
  protected abstract _isStillExpected(body: object): boolean;

  // --- Sending

  /**
   * Sends a request and returns false if it can't be sent. If the connection is lost before the reply, the request is
   * resent after reconnecting. `force` allows it before the login has finished, and it is then sent only once. With
   * `cache`, the request also waits if there is no connection now.
   */
  send<R extends Route>(route: R, data: RequestOf<R>, force = false, cache = false): boolean {
    return this._send({ route, data, mayWait: cache, ...((cache || !force) && { key: newKey() }) }, force);
  }

  /**
   * Sends a request and returns a handle for its outcome. If the connection is lost before the reply, the request is
   * resent after reconnecting, and the server answers what it answered before. So the sender always gets its reply. With
   * `cache`, the request also waits if there is no connection now.
   */
  request<R extends Route>(route: R, data: RequestOf<R> & object, cache = false): PendingRequest<R> {
    const body = { ...data };
    const pending = this._await<R>(route, body);
    if (!this._send({ route, data: body, key: newKey(), mayWait: cache }) && !this._willResend(body)) pending.abandon();
    return pending;
  }

  /** Like `request`, but waits until the earlier ones on this route have ended, because the socket drops a second one. */
  requestInTurn<R extends Route>(route: R, data: RequestOf<R> & object): PendingRequest<R> {
    return this._requestInTurn(route, { ...data });
  }

  /**
   * Asks for something without changing it, in turn. If the connection is lost before the answer, it asks again after
   * reconnecting, so that a screen fills by itself.
   */
  query<R extends Route>(route: R, data: RequestOf<R> & object): PendingRequest<R> {
    const body = { ...data };
    const last = this._lastInTurn.get(route);
    // The same question is still waiting for its turn, so its answer will be as new.
    if (last?.isOpen && !last.isSent && JSON.stringify(last.body) === JSON.stringify(body))
      return last as PendingRequest<R>;
    return this._requestInTurn(route, body, true);
  }

  private _requestInTurn<R extends Route>(route: R, body: RequestOf<R> & object, isQuery = false): PendingRequest<R> {
    const pending = this._await<R>(route, body);
    pending.isQuery = isQuery;
    const earlier = this._lastInTurn.get(route);
    this._lastInTurn.set(route, pending as PendingRequest);
    const submit = () => {
      pending.noteSent();
      if (!pending.isOpen || this._send({ route, data: body, key: newKey(), mayWait: isQuery })) return;
      if (!this._willResend(body)) pending.abandon();
    };
    if (!earlier?.isOpen) submit();
    else {
      pending.isSent = false;
      earlier.onEnd(submit, submit);
    }
    return pending;
  }

  private _await<R extends Route>(route: R, body: object): PendingRequest<R> {
    const pending = new PendingRequest<R>(route, body);
    const forget = () => void this._awaited.delete(body);
    this._awaited.set(body, pending);
    // A reply that has arrived may still wait for its frame.
    pending.onSilence = () => !this._awaited.has(body) || this._isStillExpected(body);
    pending.onEnd(forget, forget);
    return pending;
  }

  protected _isQuery(body: unknown): boolean {
    return !!this._awaited.get(body)?.isQuery;
  }

  protected _isThrottled(route: string): boolean {
    return (this._sendstack.get(route) ?? 0) > now();
  }

  protected _noteSent(packet: Packet): void {
    this._sendstack.set(packet.route, now() + THROTTLE_TIME);
    if (packet.key) this._tempstack.set(packet.key.id, { ...packet, expiry: now() + CACHE_TIME, sentAt: input.clock });
    this._awaited.get(packet.data)?.noteSent();
  }

  /** Returns the request's handle if its sender waits for the outcome. */
  protected _noteAnswered({ route, data, key }: Packet): Pick<PendingRequest, 'abandon'> | undefined {
    const pending = this._awaited.get(data);
    this._sendstack.delete(route);
    if (key) this._tempstack.delete(key.id);
    this._awaited.delete(data);
    return pending;
  }

  // --- After a lost connection

  protected _willResend(body: unknown): boolean {
    return this._packetstack.some((packet) => packet.data === body);
  }

  /** Queues a request for the next login. */
  protected _cachePacket(packet: Packet): void {
    this._queue([...this._packetstack, packet]);
  }

  /**
   * Queues the unanswered requests in the order in which they were sent, ahead of those that still wait. So a change that
   * is lost again stays behind the questions of the login, whose answers its reply relies on.
   */
  protected _collectPacket(): void {
    const lost = [...this._tempstack.values()].filter(({ expiry, data }) => expiry > now() || this._awaited.has(data));
    this._tempstack.clear();
    this._queue([...lost, ...this._packetstack]);
  }

  /** Of the requests for whose outcome nobody waits, the newest on each route remains. */
  private _queue(packets: readonly Packet[]): void {
    const isLast = (packet: Packet) => packets.findLast(({ route }) => route === packet.route) === packet;
    this._packetstack = packets.filter((packet) => this._awaited.has(packet.data) || isLast(packet));
  }

  /**
   * Resends one request; its reply triggers the next. A request that can't be sent now keeps its place in the queue.
   */
  resend(): void {
    const [packet] = this._packetstack;
    if (!packet || this._state !== NetState.READY || this._isThrottled(packet.route)) return;
    this._packetstack.shift();
    this._send(packet);
  }

  /**
   * Queues the unanswered requests for the next login; those that wait for their turn follow them. Returns whether any is
   * lost, because nobody waits for it and it is too old, or may be sent only once.
   */
  protected _giveUpAnswers(): boolean {
    this._collectPacket();
    const isLost = [...this._sendstack.keys()].some(
      (route) => !this._packetstack.some((packet) => packet.route === route),
    );
    this._sendstack.clear();
    return isLost;
  }

  /** Gives up all requests, before another player logs in. */
  cleanup(): void {
    // Cleared first, because a sender may ask for something anew when its request ends.
    this._packetstack = [];
    this._tempstack.clear();
    // The latest ends first, so that none of them sends one that waited for it.
    for (const pending of [...this._awaited.values()].reverse()) pending.abandon();
  }
}
