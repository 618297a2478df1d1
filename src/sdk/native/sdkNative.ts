/*
 * Answers the game's questions and messages through the app around it, as the common ground of the
 * Android and iOS adapters. Values are read with `askApp`, which falls back to a default; actions
 * use `tellApp`, whose errors reach the caller; reports use `reportToApp`, which only logs them.
 * Subclasses add the login and the shop, and extend `messages()` by spreading the inherited
 * handlers before their own.
 */
import { gjsf, type HostCallback } from '../gjsf';
import { ISDK } from '../isdk';
import { ELoginType, ESDKType } from '../messages/channels';
import { type MessageHandlers, SdkMsg } from '../messages/sdkMsg';
import { player } from '../player';
import { reportOnce } from '../tracking/loadState';
import { trackParameters } from '../tracking/parameters';
import { askApp, reportToApp, tellApp } from './appBridge';
import { storedFiles } from './storedFiles';

/** The channels whose app knows the player's age. */
const AGE_CHANNELS: readonly string[] = [ESDKType.CORVANE, 'BANHAO'];

/**
 * `value` has to be a number, because the Android signature for this call ends in `I` after three
 * strings.
 */
const customEvent = (event: string, parameter = '', value = 0) =>
  reportToApp('customEvent', event, parameter, '', value);

/** Base adapter for the native Android and iOS apps. */
export abstract class SdkNative extends ISDK {
  private version: number | undefined;

  override get device(): string {
    return askApp('getDeviceID', '');
  }
  override get appId(): string {
    return askApp('getAppId', '');
  }
  override get versionCode(): string {
    return askApp('getVersionCode', '');
  }
  override get sdkType(): string {
    return askApp('getSDKType', 'default');
  }
  override get loginType(): ELoginType {
    return ELoginType.SDK;
  }

  override isStart(): boolean {
    return askApp('isStart', false);
  }

  override nativeVersion(): number {
    // Asks the app once per adapter. A fallback of 0 is kept too, since `??=` only replaces null
    // or undefined.
    return (this.version ??= askApp('nativeVersion', 0));
  }

  logout(cbName: HostCallback): void {
    tellApp('gameLogout', cbName);
  }

  switchAccount(cbName: HostCallback): void {
    tellApp('switchAccount', cbName);
  }

  override cleanOldAssets(): void {
    storedFiles.repair();
  }

  protected override messages(): MessageHandlers {
    return {
      [SdkMsg.CLIP_BOARD]: (text) => tellApp('clipBoard', text),
      [SdkMsg.GAME_READY]: () => reportToApp('gameReady'),
      [SdkMsg.WIFI_STATE]: () => askApp('wifiState', false),
      [SdkMsg.OPEN_URL]: ({ url }) => {
        if (url) tellApp('openUrl', url);
      },
      [SdkMsg.SENTRY_USER]: ({ uid, name }) => reportToApp('setSentryUser', uid, name),
      [SdkMsg.AGE_INFO]: () => {
        // The type is read through `this`, so a subclass's own fallback counts as well. For other
        // channels the app isn't asked and the game gets 18 at once.
        if (AGE_CHANNELS.includes(this.sdkType)) tellApp('ageInfo');
        else gjsf.ageInfo(false, 18);
      },
      [SdkMsg.LEFT_ONLINE_TIME]: () => tellApp('leftTime'),

      [SdkMsg.LOAD_STATE]: reportOnce((state) => customEvent('open_app', 'load_step', state)),
      [SdkMsg.FIRST_START]: () => customEvent('new_device', 'device_id'),
      [SdkMsg.VIDEO]: (isOn) => customEvent('video', '', isOn ? 1 : 0),
      [SdkMsg.TRACK_EVENT]: (event) => {
        if (event.event) reportToApp('trackEvent', event.event, JSON.stringify(trackParameters(event)));
      },
      [SdkMsg.TRACK_CLICK_EVENT]: (code) => {
        if (!code) return;
        const { xianYu, lv, ce, vipLv, serverId, uid } = player;
        // The ten values follow the parts of the `gamePoint` selector, from the device to the
        // event code, so none can be left out or moved.
        reportToApp('gamePoint', this.device, '', '', ...[xianYu, lv, ce, vipLv, serverId, uid].map(String), code);
      },
    };
  }
}
