/*
 * Turns logins, purchases and role reports into selector calls of the iOS app. These carry no
 * signature, so numbers may stay numbers, but the values must follow the order of the selector's
 * parts in `appBridge`. The overseas iOS adapter inherits the login and the purchase from here.
 */
import type { HostCallback } from '../gjsf';
import { EAccountPlatform } from '../messages/channels';
import { type MessageHandlers, type RoleReport, SdkMsg } from '../messages/sdkMsg';
import { player } from '../player';
import { reportToApp, tellApp } from './appBridge';
import { notifyAddress } from './overseas';
import { SdkNative } from './sdkNative';

const roleReports: Record<RoleReport, string> = {
  enterServer: 'enter_game',
  createRole: 'create_role',
  levelUp: 'role_level_up',
};

/** The domestic app for iOS. */
export class SdkIOS extends SdkNative {
  override get platForm() {
    return EAccountPlatform.IOS;
  }

  login(kind: string, cbName: HostCallback): void {
    tellApp('gameLogin', kind, cbName);
  }

  /**
   * The player's ids and name go before the server's id and name, as the `pay` selector has them;
   * Android takes the server first.
   */
  shop(
    productId: string,
    productName: string,
    price: number,
    orderId: string,
    serverId: string,
    serverName: string,
    cbName: HostCallback,
  ): void {
    const { uid, name } = player;
    // The player's id serves as both the user id and the role id.
    tellApp(
      'pay',
      productId,
      price,
      productName,
      orderId,
      uid,
      uid,
      name,
      serverId,
      serverName,
      notifyAddress(),
      cbName,
    );
  }

  protected override messages(): MessageHandlers {
    return {
      ...super.messages(),
      [SdkMsg.SUBMIT_ROLE_INFO]: (kind) => {
        if (!kind || !player.hasServers) return;
        const { uid, name, lv, createTs, serverId, serverName } = player;
        // 'levelUp' goes out as 'role_level_up', and a kind without an entry goes out unchanged.
        // These seven texts and the three numbers below fill the ten parts of the selector.
        const facts = [roleReports[kind] ?? kind, uid, name, lv, createTs, serverId, serverName].map(String);
        // Money and experience are reported as 0.
        reportToApp('submitRoleInfo', ...facts, 0, 0, Date.now());
      },
    };
  }
}
