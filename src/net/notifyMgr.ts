/*
 * Passes the data of a server push to the receivers registered for it, and ends the session when a
 * system push demands it. Creating the one manager at the bottom of the module subscribes it to
 * `notify`. From then on `_recvrsp` runs for a push: member receivers first, then one step chosen
 * by route, and last the general event, whose listeners therefore run after the receivers have
 * been called.
 */
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import type { Success } from '@/core/events/reply';
import { memberReceivers, routeReceivers } from '@/core/events/serverData';
import { EMgr, IManager } from '@/core/registry';
import { gutil_char } from '@/core/text/gutil';
import type { EventsOf } from '@/core/events/gameEvents';
import { gnet } from './gnet';
import { leaving, netAlert } from './netAlert';
import { NOTIFY, type PushData } from './netTypes';

export const NotifyProto = { TEST: NOTIFY } as const;
export const NotifyEvent = {
  /** Raised after each push, with the push's route. */
  TEST: 'notify-',
  SHOP_SUCCESS: 'notify-shop',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof NotifyEvent> {
    [NotifyEvent.TEST]: { route: string };
  }
}

/** The time triggers raise it at local midnight as well. */
const H_24 = 'tt-24-hour';

declare module '@/core/registry' {
  interface Managers {
    notify: NotifyManager;
  }
}
declare module '@/core/events/reply' {
  interface Routes {
    notify: { response: PushData };
  }
}

/** Dispatches server pushes: first each member by its name, then the whole push by its route. */
export class NotifyManager extends IManager {
  constructor() {
    super(EMgr.NOTIFY);
    this.onSuccess(NotifyProto.TEST, this._recvrsp);
  }

  private _recvrsp({ data: push }: Success<typeof NOTIFY>): void {
    const { route } = push;
    // A push without data still takes its route step and raises the event; only the member loop
    // has nothing to do.
    const data = push.data ?? {};
    for (const [key, value] of Object.entries(data)) {
      if (key.startsWith('refresh')) this._notify_refresh(route, key, value);
      else this._notify_structure(route, key, value);
    }
    // These two routes are consumed here, so `routeReceivers` is not called for them.
    if (route === ERoute.NOTIFY_SYS) this._notify_sys(data);
    else if (route === ERoute.NOTIFY_XLS_CONFIG) this._notify_xls(data);
    else routeReceivers.deliver(route, route, data);
    this.emit(NotifyEvent.TEST, { route });
  }

  private _notify_structure(route: string, key: string, value: unknown): void {
    // Null, 0, false and empty text are skipped, unlike in `_notify_refresh`, where null still
    // reaches the receiver as `{}`.
    if (value) memberReceivers.deliver(key, route, value);
  }

  private _notify_refresh(route: string, key: string, value: unknown): void {
    // The event follows only if `deliver` reports success, and it carries the original value,
    // which may be null.
    if (memberReceivers.deliver(key, route, value ?? {})) this.emit(H_24, { route, refreshType: key, data: value });
  }

  /** A new version or a login on another device ends the session. */
  private _notify_sys(data: { code?: number }): void {
    if (data.code !== EStatusCode.VERSION_UPDATE && data.code !== EStatusCode.LOGGED_IN_ELSEWHERE) return;
    gnet.close();
    // Without a config getter, a matching row or a text in it, the alert falls back to the general
    // disconnect message.
    const text = gxls.getter?.getByIdAndName(EXlsName.RC, data.code)?.txt;
    const isUpdate = data.code === EStatusCode.VERSION_UPDATE;
    netAlert(text || gutil_char('NET_DISCONNECT'), () => (isUpdate ? leaving.restart() : leaving.backToLogin()));
  }

  /** Applies the server's row overrides, which are keyed by table. */
  private _notify_xls(data: Record<string, unknown>): void {
    // `typeof null` is 'object', so a null patch also reaches `cache`, as undefined; numbers and
    // strings are ignored.
    for (const [table, patch] of Object.entries(data))
      if (typeof patch === 'object') gxls.cache(table, patch ?? undefined);
  }
}

export const notifyMgr = new NotifyManager();
