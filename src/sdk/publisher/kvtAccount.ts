import { gjsf, type HostCallback } from '../gjsf';
import type { MessageHandlers } from '../messages/sdkMsg';
import { SdkMsg } from '../messages/sdkMsg';
import { player } from '../player';
import { settings } from '../settings';
import { analyticsIds } from '../tracking/analytics';
import { kvtGameSdk } from './kvtGame';

/** The publisher's account id, without the app or web prefix. */
export const openId = (): string => player.account.replace('kvtapp_', '').replace('kvth5_', '');

/** Logins, payments and reports by way of the publisher, for its page and its mini-game. */
export class KvtAccount {
  /** The type of the last login, or an empty string if there was none. */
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

  /** `ext` is the order in the publisher's format, as created by the server. */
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

/** Reports the player's progress to the publisher. */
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
