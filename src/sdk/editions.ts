import { config } from '@/core/start/config';
import { EPublishType } from '@/core/start/publishType';
import type { ISDK } from './isdk';
import { alipay_init, SDKAlipay } from './miniGame/sdkAlipay';
import { qg_huawei_init } from './miniGame/quickGame';
import { SdkWx, wx_init } from './miniGame/sdkWx';
import { appShell } from './native/appShell';
import { SdkAndroid } from './native/sdkAndroid';
import { SdkAndroidTW } from './native/sdkAndroidTW';
import { SdkIOS } from './native/sdkIOS';
import { SdkIOSTW } from './native/sdkIOSTW';
import { SdkNativeTest } from './native/sdkNativeTest';
import { larsu_init, SdkLarsu } from './publisher/sdkLarsu';
import { SdkWebKVT, web_kvt_init } from './publisher/sdkWebKVT';
import { SdkWeb } from './web/sdkWeb';

type Adapter = new () => ISDK;

interface Edition {
  /** The adapter in a browser or in the edition's host. */
  adapter: Adapter;
  /** The adapters for the edition's native apps, if it has any. */
  android?: Adapter;
  ios?: Adapter;
  /** Prepares the host before any other game code runs. */
  start?(): void;
}

/** The platform adapters for each publish type (VITE_PUBLISH). */
export const editions: Record<EPublishType, Edition> = {
  [EPublishType.TEST]: { adapter: SdkNativeTest },
  [EPublishType.OFFICIAL]: { adapter: SdkWeb, android: SdkAndroid, ios: SdkIOS },
  [EPublishType.OVER_SEA_TW]: { adapter: SdkWeb, android: SdkAndroidTW, ios: SdkIOSTW },
  [EPublishType.WEB_KVT]: { adapter: SdkWebKVT, start: web_kvt_init },
  [EPublishType.LARSU]: { adapter: SdkLarsu, start: larsu_init },
  [EPublishType.WX_GAME]: { adapter: SdkWx, start: wx_init },
  [EPublishType.ALIPAY]: { adapter: SDKAlipay, start: alipay_init },
  [EPublishType.HUAWEI_QUICK]: { adapter: SdkWeb, start: qg_huawei_init },
};

export function createAdapter(publish: EPublishType): ISDK {
  const edition = editions[publish];
  const system = appShell()?.system;
  const Chosen = (system && edition[system]) || edition.adapter;
  return new Chosen();
}

/** The first step of start-up. */
export const platform_init = (): void => editions[config.PUBLISH].start?.();
