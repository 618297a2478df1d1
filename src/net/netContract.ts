import type { AnyReply } from '@/core/events/reply';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { NetStateEvent } from '@/core/events/netStateEvent';
import { PRIORITY } from '@/core/constants/layers';
import { gutil_char } from '@/core/text/gutil';
import { gui } from '@/ui/frame/gui';
import { rcTips } from '@/ui/frame/helpers/rcTips';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { leaving, netAlert } from './netAlert';
import { NetCloseReason, NetEvent, type NetListener, type NetReport } from './netTypes';

/** The spinner for late replies gives way to every other loading view. */
const LATENESS = PRIORITY.NET + 1;

/**
 * Reports the connection's state to the player and the account manager, and dispatches the server's replies and pushes
 * in order of arrival, one per frame.
 */
export class NetContract implements NetListener {
  private msgstack: AnyReply[] = [];
  /** Whether the player knows, since the last connection, that requests can't be sent. */
  private _tip = false;
  /** When the app last came back from the background, by the input's clock; infinite while it is there. */
  private _shownAt = -Infinity;

  /** Whether the spinner for late replies is shown. */
  private _isLate = false;

  constructor(private readonly net: { reconnect(): void; readonly isLate: boolean }) {
    game.on('after-update', () => {
      this.dispatchNext();
      this.showLateness();
    });
    game.on('hide', () => (this._shownAt = Infinity));
    game.on('show', () => (this._shownAt = input.clock));
  }

  /** How many replies and pushes wait for their frame. */
  get queued(): number {
    return this.msgstack.length;
  }

  onNet(...[event, value]: NetReport): void {
    switch (event) {
      case NetEvent.DATA:
        this._netdata(value);
        break;
      case NetEvent.READY:
        this._tip = false;
        gui.loading(false, PRIORITY.NET);
        eventDispatcher.dispatchEvent(NetStateEvent.READY, value);
        break;
      case NetEvent.NOT_READY:
        // A connection ends while a phone is put away. That matters to the player only once he wants something again.
        if (this._tip || input.touchedAt < this._shownAt) break;
        gui.tidTip('NET_UNSTABLE_TO_CHECK');
        this._tip = true;
        break;
      case NetEvent.CONNECT_FAILED:
        gui.loading(false, PRIORITY.NET);
        netAlert(gutil_char('NET_RECONNECT_FAILED'), () => this.net.reconnect());
        eventDispatcher.dispatchEvent(NetStateEvent.CONNECT_FAILED);
        break;
      case NetEvent.CLOSED:
        this._netclosed(value);
        break;
      case NetEvent.AUTH_ERROR:
        break;
    }
  }

  private _netdata(reply: AnyReply): void {
    this.msgstack.push(reply);
  }

  private _netclosed(reason: NetCloseReason): void {
    if (reason === NetCloseReason.NET) {
      gui.loading({ ts: 10, delay: 2 }, PRIORITY.NET);
    } else if (reason === NetCloseReason.SERVER) {
      gui.loading(false, PRIORITY.NET);
      netAlert(gutil_char('NET_DISCONNECT'), () => leaving.backToLogin());
    } else {
      // The player has logged out. What the scene that he leaves still requests says nothing about his connection.
      this._tip = true;
    }
  }

  /** The player sees that something is under way, and can do other things meanwhile. */
  private showLateness(): void {
    const { isLate } = this.net;
    // A layer that opens meanwhile hides the spinner once it has loaded, so it is shown in each frame.
    if (isLate || this._isLate) gui.loading(isLate && { isPassable: true }, LATENESS);
    this._isLate = isLate;
  }

  private dispatchNext(): void {
    const reply = this.msgstack.shift();
    if (!reply) return;
    if (reply.rc) rcTips(reply.rc);
    eventDispatcher.dispatchProtoEvent(reply.route, reply);
  }
}
