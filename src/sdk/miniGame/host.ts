/** The launch options, which say how the player opened or returned to the game. */
export interface ShowOptions {
  scene?: number | string;
  query?: Record<string, string>;
}

interface Outcome<T = object> {
  success?: (result: T) => void;
  fail?: (failure: { errMsg?: string; errCode?: number }) => void;
}

export interface RewardedVideoAd {
  onClose(heard: (result: { isEnded?: boolean }) => void): void;
  onError(heard: (failure: { errMsg?: string; errCode?: number }) => void): void;
  show(): Promise<unknown>;
  load(): Promise<unknown>;
}

export interface ShareCard {
  title: string;
  imageUrl: string;
  query: string;
}

/** An app that runs the game as a mini-game. The edition's entry script puts it under the global name "miniGameHost". */
export interface MiniGameHost {
  /** How far its menu button reaches over the game below the status bar, in pixels of the window. */
  menuButtonHeight?(): number;
  setKeepScreenOn(options: { keepScreenOn: true }): void;
  showShareMenu(): void;
  onShow(heard: (options: ShowOptions) => void): void;
  onHide(heard: () => void): void;
  getLaunchOptionsSync(): ShowOptions;
  getSystemInfoSync(): { SDKVersion?: string; version?: string };
  request(options: { url: string } & Outcome<{ data: unknown }>): void;
  setClipboardData(options: { data: string }): void;
  onShareAppMessage(card: () => ShareCard | undefined): void;
  shareAppMessage(options: ShareCard & Outcome): void;
  login(options: Outcome<{ code?: string }>): void;
  requestMidasPayment(
    options: {
      mode: 'game';
      env: 0;
      offerId: string;
      currencyType: 'CNY';
      platform: 'android' | 'windows';
      buyQuantity: number;
      zoneId: 1;
      outTradeNo: string;
    } & Outcome,
  ): void;
  openCustomerServiceConversation(options?: {
    sessionFrom: string;
    showMessageCard: boolean;
    sendMessageTitle: string;
    sendMessageImg: string;
  }): void;
  createRewardedVideoAd(options: { adUnitId: string }): RewardedVideoAd;
  getUpdateManager(): {
    onCheckForUpdate(heard: (result: { hasUpdate: boolean }) => void): void;
    onUpdateReady(heard: () => void): void;
    applyUpdate(): void;
  };
}

export function miniGameHost(): MiniGameHost {
  const { miniGameHost: host } = globalThis as { miniGameHost?: MiniGameHost };
  if (!host) throw new Error('This edition runs in a mini-game host only');
  return host;
}
