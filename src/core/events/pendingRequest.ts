import { game } from '@/engine/game';
import { reportError } from '@/engine/report';
import { eventDispatcher, type Listener } from './eventDispatcher';
import { type AnyReply, asSuccess, type Route, type Success } from './reply';

/** Seconds without a reply after which something must be wrong. */
const REPLY_TIMEOUT = 10;
/** Managers apply a reply before the sender's callbacks read their state. */
const AFTER_MANAGERS = 1000;

/** `rc` is the server's result code; it is undefined when the request was not sent or its reply was lost. */
export type FailureHandler = (rc?: number) => void;

/**
 * One request, as returned by `gnet.request`. It ends exactly once: with its own reply, which may come only after a
 * reconnection, or as lost. Replies to other requests on the same route do not end it.
 */
export class PendingRequest<R extends Route = Route> implements Listener {
  readonly events: string[] = [];
  /** False while the request waits for an earlier one on its route. */
  isSent = true;
  /** Whether it only asks, so that the player may act before the answer comes. */
  isQuery = false;
  /** Asked after ten seconds without a reply, and again after each further ten: whether one can still be expected. */
  onSilence: (() => boolean) | undefined;
  private _isOpen = true;
  private reply: AnyReply | undefined;
  private waited = 0;
  private readonly callbacks: (() => void)[] = [];

  /** The reply is recognised by `body`, which must be the very object that is sent. */
  constructor(
    private readonly route: string,
    readonly body: object,
  ) {
    eventDispatcher.addProtoListener(route, this, AFTER_MANAGERS);
    game.on('after-update', this.countTime, this);
  }

  get isOpen(): boolean {
    return this._isOpen;
  }

  /** Calls one of the two when the request ends, or at once if it has ended. */
  onEnd(onSuccess: (reply: Success<R>) => void, onFailure?: FailureHandler): void {
    const callback = () => {
      if (this.reply && !this.reply.rc) onSuccess(asSuccess(this.reply));
      else onFailure?.(this.reply?.rc);
    };
    if (this._isOpen) this.callbacks.push(callback);
    else callback();
  }

  onRecv(_route: string, reply: AnyReply): void {
    if (reply.body === this.body) this.end(reply);
  }

  /** Called whenever it is sent, perhaps again: only now may a reply be expected. */
  noteSent(): void {
    this.isSent = true;
    this.waited = 0;
  }

  /** Ends the request as lost. Managers still receive a reply that arrives later. */
  abandon(): void {
    this.end(undefined);
  }

  private countTime(dt: number): void {
    if (!this.isSent) return;
    this.waited += dt / (game.timeScale || 1);
    if (this.waited < REPLY_TIMEOUT) return;
    this.waited = 0;
    if (!this.onSilence?.()) this.abandon();
  }

  private end(reply: AnyReply | undefined): void {
    if (!this._isOpen) return;
    this._isOpen = false;
    this.reply = reply;
    eventDispatcher.removeproto(this, this.route);
    game.off('after-update', this.countTime, this);
    for (const callback of this.callbacks.splice(0)) {
      try {
        callback();
      } catch (error) {
        reportError(`callback of ${this.route}`, error);
      }
    }
  }
}
