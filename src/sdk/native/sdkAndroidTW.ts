/*
 * Connects the game to the overseas Android app. A purchase blocks the screen and tells the app
 * where to report the payment, and the handlers for age, account, goods and time away come from
 * `overseasMessages`.
 */
import type { HostCallback } from '../gjsf';
import { EAccountPlatform, ELoginType } from '../messages/channels';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { player } from '../player';
import { askApp, reportToApp, tellApp } from './appBridge';
import { notifyAddress, overseasMessages, showProcessing } from './overseas';
import { SdkNative } from './sdkNative';

/** The overseas app for Android. */
export class SdkAndroidTW extends SdkNative {
  override get platForm() {
    return EAccountPlatform.ANDROID;
  }
  override get sdkType(): string {
    // An empty or failed answer counts as 'corvane' here, not as the base class's 'default'.
    return askApp('getSDKType', 'corvane');
  }
  override get loginType() {
    return ELoginType.TSZ;
  }

  login(_kind: string, cbName: HostCallback): void {
    tellApp('gameLogin', '0', cbName);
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
    // Comes before `tellApp`, so the screen is already blocked when the app takes over.
    showProcessing();
    const { uid, name } = player;
    // The player's id serves as both the user id and the role id.
    tellApp(
      'pay',
      productId,
      String(price),
      productName,
      orderId,
      serverId,
      serverName,
      uid,
      uid,
      name,
      notifyAddress(),
      cbName,
    );
  }

  protected override messages(): MessageHandlers {
    // Later entries win, so the overseas handlers replace the base ones for AGE_INFO and
    // LEFT_ONLINE_TIME.
    return {
      ...super.messages(),
      ...overseasMessages(),
      [SdkMsg.SUBMIT_ROLE_INFO]: (kind) => {
        if (!kind || !player.hasServers) return;
        const { uid, name, lv, createTs, serverId, serverName } = player;
        // Seven texts make a signature of seven strings; the domestic app is given ten.
        reportToApp('submitRoleInfo', ...[kind, uid, name, lv, createTs, serverId, serverName].map(String));
      },
    };
  }
}
