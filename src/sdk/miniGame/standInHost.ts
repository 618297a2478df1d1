/*
 * Puts a do-nothing mini-game host on `globalThis` and hands it back with a trigger for its show
 * listeners. Callbacks given to `request`, `login` and the other calls are dropped, so no answer
 * or error ever arrives; only `onShow` keeps what it is given.
 */
import type { MiniGameHost, ShowOptions } from './host';

/** A passive mini-game host for tests. `shown` simulates a return to the foreground. */
export function standInHost(launch: ShowOptions = {}) {
  const heard: ((options: ShowOptions) => void)[] = [];
  const nothing = () => {};
  const host: MiniGameHost = {
    setKeepScreenOn: nothing,
    showShareMenu: nothing,
    onShow: (listener) => void heard.push(listener),
    onHide: nothing,
    getLaunchOptionsSync: () => launch,
    getSystemInfoSync: () => ({}),
    request: nothing,
    setClipboardData: nothing,
    onShareAppMessage: nothing,
    shareAppMessage: nothing,
    login: nothing,
    requestMidasPayment: nothing,
    openCustomerServiceConversation: nothing,
    createRewardedVideoAd: () => ({ onClose: nothing, onError: nothing, show: async () => {}, load: async () => {} }),
    getUpdateManager: () => ({ onCheckForUpdate: nothing, onUpdateReady: nothing, applyUpdate: nothing }),
  };
  Object.assign(globalThis, { miniGameHost: host });
  // Listeners run in the order in which they were registered, and none can be removed.
  return { host, shown: (options: ShowOptions) => heard.forEach((listener) => listener(options)) };
}
