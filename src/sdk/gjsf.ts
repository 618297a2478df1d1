import { EMgr, gmgr } from '@/core/registry';
import { gd } from '@/core/data/gd';
import { mixins } from '@/core/data/objects';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { UIEvent } from '@/core/events/uiEvent';
import { glog } from '@/core/start/log';
import { loadScene } from '@/core/start/scenes';
import { gui } from '@/ui/frame/gui';
import { game } from '@/engine/game';
import { gnet } from '@/net/gnet';
import type { AdEvent } from './tracking/events';
import { endGame } from './endGame';
import { type PlatformLogin, SdkEvent } from './messages/sdkEvent';

/** The `gd` key of the platform's formatted prices, by product. */
export const GDK_PRODUCT_DICT = 'GDK_PRODUCT_DICT';

/** The callbacks that a platform may call by name. */
const callbacks = [
  'onstart',
  'login',
  'relogin',
  'leftTime',
  'ageInfo',
  'video',
  'gameChong',
  'queryGoods',
  'watchAd',
  'backToLogin',
  'end',
  'cb_openGm',
  'cb_showAds',
  'cb_openGmTools',
] as const;
export type HostCallback = (typeof callbacks)[number];

type Scalar = string | number;
const asked = (name: string): name is HostCallback => (callbacks as readonly string[]).includes(name);

/** The callbacks through which the platform answers the game. The error flag is the first argument. */
class JsFunction {
  /** The adapter has started. */
  start = false;

  /** Calls a callback by its name, with or without "gjsf." before it; false when there is none. */
  all(name: string, ...args: unknown[]): unknown {
    const callback = name.replace('gjsf.', '');
    if (!asked(callback)) return false;
    glog(`gjsf.${callback}`);
    return (this[callback] as (...args: unknown[]) => unknown)(...args);
  }

  onstart(): void {
    eventDispatcher.dispatchEvent(SdkEvent.START);
  }

  /** `pairs` holds the platform's player data as alternating keys and values. */
  login(isError: boolean, type: Scalar, ...pairs: (Scalar | null | undefined)[]): void {
    eventDispatcher.dispatchEvent(SdkEvent.LOGIN, loginOf(isError, type, pairs));
  }

  relogin(isError: boolean, type: Scalar, ...pairs: (Scalar | null | undefined)[]): void {
    eventDispatcher.dispatchEvent(SdkEvent.RE_LOGIN, loginOf(isError, type, pairs));
  }

  leftTime(isError: boolean, seconds: number): void {
    if (!isError) eventDispatcher.dispatchEvent(SdkEvent.LEFT_ONLINE_TIME, { isError, ts: seconds });
  }

  ageInfo(isError: boolean, age: number): void {
    eventDispatcher.dispatchEvent(SdkEvent.AGE_INFO, { isError, age });
  }

  /** The player wants to skip the opening film. */
  video(): void {
    game.once('after-update', () => eventDispatcher.dispatchEvent('createUser-skip-video', {}));
  }

  /** A payment has ended. */
  gameChong(isError: boolean): void {
    gmgr.get(EMgr.CHONG_ZHI)?.trackPayFinish(isError);
    game.once('after-update', () => gui.closeAlert('SHOP'));
  }

  queryGoods(isError: boolean, json: string): void {
    const prices = isError ? null : parseRecord(json);
    if (!prices) return;
    const known = gd.statics<Record<string, string>>(GDK_PRODUCT_DICT) ?? {};
    mixins(prices, known);
    gd.statics(GDK_PRODUCT_DICT, known);
  }

  /** Called after a rewarded ad has been watched. `event` identifies the reward. */
  watchAd(event: string, data: unknown): void {
    // The platform echoes the name and data that the ad was started with, so neither can be checked here.
    eventDispatcher.dispatchEvent(event as AdEvent, data as object);
  }

  /** Returns to the login screen. Game code should call `leaving.backToLogin`, which logs out of the platform first. */
  backToLogin(): void {
    gmgr.get(EMgr.FIGHT)?.close();
    gmgr.get(EMgr.FIGHT_DATA)?.clearHangUpData();
    gui.closeLayer('all');
    // Some layers open another one as they close, such as a run's choice the screen on which the run began.
    gui.closeLayer('all');
    gui.closeAlert('all');
    gnet.close();
    loadScene('scupdate');
    eventDispatcher.dispatchEvent(UIEvent.GLOBAL_MSG_STATE, false);
  }

  end(): void {
    endGame();
  }

  cb_openGm(): void {
    glog('cb_openGm');
    gui.openLayer('lyCZMain', { idx: 1, data: { idx: 2 } });
  }

  cb_showAds(): void {
    glog('cb_showAds');
  }

  cb_openGmTools(): void {
    glog('cb_openGmTools');
  }
}

function loginOf(isError: boolean, type: Scalar, pairs: readonly (Scalar | null | undefined)[]): PlatformLogin {
  const login: Record<string, unknown> = { isError, type };
  for (let index = 0; index + 1 < pairs.length; index += 2) {
    const [key, value] = [pairs[index], pairs[index + 1]];
    if (key && value && key !== '__proto__') login[key] = value;
  }
  return login as unknown as PlatformLogin;
}

function parseRecord(json: string): Record<string, string> | null {
  try {
    const value = JSON.parse(json) as Record<string, string> | null;
    return typeof value === 'object' && !Array.isArray(value) ? value : null;
  } catch {
    return null;
  }
}

export const gjsf = new JsFunction();

// The platform looks up the callbacks under this global name.
Object.assign(globalThis, { gjsf });
