import { gjsf, type HostCallback } from '../gjsf';
import type { MessageHandlers } from '../messages/sdkMsg';
import { SdkMsg } from '../messages/sdkMsg';
import { player } from '../player';
import { settings } from '../settings';
import { analyticsIds } from '../tracking/analytics';
import { kvtGameSdk } from './kvtGame';

/** The account as the publisher knows it, without the mark of the app or page that it came by. */
export const openId = (): string => player.account.replace('kvtapp_', '').replace('kvth5_', '');

/** Logins, payments and reports by way of the publisher, for its page and its mini-game. */
export class KvtAccount {
  /** How the player last logged in; empty when they didn't. */
  private _tokenType = '';

  get loginExtra(): Record<string, string> {
    return { tokenType: this._tokenType };
  }

  login(cbName: HostCallback): void {
    kvtGameSdk().login((result) => {
      this._tokenType = (result?.ticket && result.login_type) || '';
      if (result?.ticket) gjsf.all(cbName, false, 0, 'token', result.ticket, ...analyticsIds());
    });
  }

  logout(cbName?: HostCallback): void {
    kvtGameSdk().logout();
    if (cbName) gjsf.all(cbName, false);
  }

  /** `ext` is the order in the publisher's own terms, as the server has written it. */
  pay(productName: string, ext = ''): void {
    kvtGameSdk().pay(parseOrder(ext), productName, () => {});
  }
}

function parseOrder(ext: string): object {
  try {
    return (JSON.parse(ext) as object | null) ?? {};
  } catch {
    console.error('The order holds nothing for the publisher');
    return {};
  }
}

/** Tells the publisher how its players fare. */
export const kvtReports: MessageHandlers = {
  [SdkMsg.TRACK_KVT_EVENT]: ({ type, data }) => {
    if (!type || !player.hasServers) return;
    const { uid, name, serverName, serverId, lv, vipLv, ce } = player;
    const role = {
      game_key: settings.kvtGameKey,
      open_id: openId(),
      role: uid,
      nickname: name,
      area: serverName,
      group: String(serverId),
    };
    kvtGameSdk().gameReport(
      type,
      role,
      { ...data, level: String(lv), vipLevel: String(vipLv), score: String(ce) },
      () => {},
    );
  },
};
