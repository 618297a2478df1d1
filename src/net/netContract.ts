import type { Reply } from '@/core/events/reply';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { NetStateEvent } from '@/core/events/netStateEvent';
import { gutil_char } from '@/core/text/gutil';
import { game } from '@/engine/game';
import { NetCloseReason, NetEvent, type NetListener } from './netTypes';
import { netUI } from './netUI';

/**
 * Tells the player and the account manager how the connection fares, and hands out what the server sent: one reply or
 * push in each frame, in the order in which they came.
 */
export class NetContract implements NetListener {
  private msgstack: Reply[] = [];
  /** The player has been told since the last connection that requests can't go. */
  private _tip = false;

  constructor(private readonly net: { reconnect(): void }) {
    game.on('after-update', () => this.dispatchNext());
  }

  onNet(event: NetEvent, value?: unknown): void {
    switch (event) {
      case NetEvent.DATA:
        this._netdata(value as Reply);
        break;
      case NetEvent.READY:
        this._tip = false;
        netUI.loading(false);
        eventDispatcher.dispatchEvent(NetStateEvent.READY, value as boolean);
        break;
      case NetEvent.NOT_READY:
        if (!this._tip) netUI.showTips(gutil_char('NET_UNSTABLE_TO_CHECK'));
        this._tip = true;
        break;
      case NetEvent.CONNECT_FAILED:
        netUI.loading(false);
        this.ask('NET_RECONNECT_FAILED', () => this.net.reconnect());
        eventDispatcher.dispatchEvent(NetStateEvent.CONNECT_FAILED);
        break;
      case NetEvent.CLOSED:
        this._netclosed(value as string);
        break;
      case NetEvent.AUTH_ERROR:
        break;
    }
  }

  private _netdata(reply: Reply): void {
    this.msgstack.push(reply);
  }

  private _netclosed(reason: string): void {
    if (reason === NetCloseReason.NET) {
      netUI.loading({ ts: 10, delay: 2 });
    } else if (reason === NetCloseReason.SERVER) {
      netUI.loading(false);
      this.ask('NET_DISCONNECT', () => netUI.leave());
    }
  }

  private ask(content: string, action: () => void): void {
    netUI.alert({ content: gutil_char(content), ok: [gutil_char('OK'), action] });
  }

  private dispatchNext(): void {
    const reply = this.msgstack.shift();
    if (!reply) return;
    if (reply.rc) netUI.rcTips(reply.rc);
    eventDispatcher.dispatchProtoEvent(reply.route, reply);
  }
}
