/*
 * Turns logins, purchases and role reports into calls of the domestic Android app. The Java
 * signature is built from the types of the values passed, so their number, order and types must
 * match the native method. Errors from `tellApp` reach the caller, while those of the role report
 * are only logged.
 */
import type { HostCallback } from '../gjsf';
import { EAccountPlatform } from '../messages/channels';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { player } from '../player';
import { reportToApp, tellApp } from './appBridge';
import { SdkNative } from './sdkNative';

/** The domestic app for Android. */
export class SdkAndroid extends SdkNative {
  override get platForm() {
    return EAccountPlatform.ANDROID;
  }

  login(_kind: string, cbName: HostCallback): void {
    tellApp('gameLogin', '0', cbName);
  }

  override switchAccount(_cbName: HostCallback): void {
    // Switching is a logout here, and 'backToLogin' takes the place of the given callback name.
    this.logout('backToLogin');
  }

  shop(
    productId: string,
    productName: string,
    price: number,
    orderId: string,
    serverId: string,
    serverName: string,
    cbName: HostCallback,
  ): void {
    const { uid, name, lv } = player;
    // Numbers go out as text because a bare 6 would put an `I` into the signature and so ask for a
    // different Java method.
    tellApp('pay', productId, String(price), productName, orderId, serverId, serverName, cbName, uid, name, String(lv));
  }

  override openGm(cbName: HostCallback): void {
    tellApp('openGm', cbName);
  }
  override showAds(cbName: HostCallback): void {
    tellApp('showAds', cbName);
  }
  override openGmTools(cbName: HostCallback): void {
    tellApp('openGmTools', cbName);
  }

  protected override messages(): MessageHandlers {
    return {
      ...super.messages(),
      [SdkMsg.SUBMIT_ROLE_INFO]: (kind) => {
        // Before the server list arrives the report could not name the server, so it is skipped.
        if (!kind || !player.hasServers) return;
        const { uid, name, lv, createTs, serverId, serverName, ce, vipLv, xianYu } = player;
        reportToApp(
          'submitRoleInfo',
          ...[kind, uid, name, lv, createTs, serverId, serverName, ce, vipLv, xianYu].map(String),
        );
      },
    };
  }
}
