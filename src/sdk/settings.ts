const build: Record<string, string | undefined> = import.meta.env ?? {};

/** Keys and addresses at third parties. The build of an edition sets those that it needs; without them it can't log in or count. */
export const settings = {
  /** The analytics service that the mini-game and publisher editions report to. */
  analyticsUrl: build.VITE_ANALYTICS_URL ?? '',
  analyticsProject: build.VITE_ANALYTICS_PROJECT ?? '',

  wxAppId: build.VITE_WX_APP_ID ?? '',
  /** The advertisement that is shown for a reward. */
  wxAdUnit: build.VITE_WX_AD_UNIT ?? '',
  alipayAppId: build.VITE_ALIPAY_APP_ID ?? '',
  huaweiAppId: build.VITE_HUAWEI_APP_ID ?? '',

  kvtGameKey: build.VITE_KVT_GAME_KEY ?? '',
  /** The desktop shortcut of the Larsu edition: its picture, and what the platform's app opens. */
  larsuIcon: build.VITE_LARSU_ICON ?? '',
  larsuLink: build.VITE_LARSU_LINK ?? '',
  larsuGameId: build.VITE_LARSU_GAME_ID ?? '',
  larsuChannel: build.VITE_LARSU_CHANNEL ?? '',

  /** The game's page in an outside store. */
  storePage: build.VITE_STORE_PAGE ?? '',
};
