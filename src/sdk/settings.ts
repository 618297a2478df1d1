const build: Record<string, string | undefined> = import.meta.env ?? {};

/** Third-party keys and URLs. Each edition's build sets those it needs for login and analytics. */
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
  /** The icon and launch parameters of the Larsu edition's desktop shortcut. */
  larsuIcon: build.VITE_LARSU_ICON ?? '',
  larsuLink: build.VITE_LARSU_LINK ?? '',
  larsuGameId: build.VITE_LARSU_GAME_ID ?? '',
  larsuChannel: build.VITE_LARSU_CHANNEL ?? '',

  /** The game's page in an outside store. */
  storePage: build.VITE_STORE_PAGE ?? '',
  /** The game's official page on a social network. Without it the settings don't offer one. */
  officialPage: build.VITE_OFFICIAL_PAGE ?? '',
};
