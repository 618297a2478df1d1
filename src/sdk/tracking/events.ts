// Names that the platforms' analytics services know.

/** Events of `TRACK_EVENT`. */
export const TATrackEvent = {
  CLIENT_RECHARGE: 'game_client_recharge',
  HOT_UPDATE: 'client_hot_update',
} as const;

/** Events of `TRACK_OSTREL_EVENT`. */
export const OstrelTrackEvent = {
  APP_LAUNCH: 'app_launch',
  /** Carries an `OstrelLoadStep`; see `trackLoadStep`. */
  CONVER_STEP: 'converstep',
  FOCUS_IN: 'focus_in',
  /** Followed by the product's id. */
  PAY_CLICK: 'payclick_',
  PAY_PURCHASED: 'paypurchased_',
  VERSION_CHECKING: 'Version_Checking',
  RESOURCE_DOWNLOAD: 'Resource_Download',
  COMPLETE_LOADING: 'Complete_Loading',
} as const;

/** Reports of `TRACK_KVT_EVENT`. */
export const KVTTrackEvent = { LEVEL_UP: 'levelUpgrade', ENTER_SERVER: 'enterGame' } as const;
export type KVTTrackEvent = (typeof KVTTrackEvent)[keyof typeof KVTTrackEvent];

/** The actions that the publisher's SDK accepts. */
export const EKvtGameAction = {
  ENTE_RGAME: 'enterGame',
  LEVEL_UPGRADE: 'levelUpgrade',
  SCORE_UPGRADE: 'scoreUpgrade',
  USER_POINT: 'userPoint',
} as const;

/** The life-cycle events of the mini-game editions. */
export const WXTATrackEvent = {
  TA_MP_LAUNCH: 'ta_mp_launch',
  TA_MP_SHOW: 'ta_mp_show',
  TA_MP_HIDE: 'ta_mp_hide',
  SHARE_START: 'share_start',
  SHARE_CLICK: 'share_click',
  TAP_ADDAPP: 'tap_addapp',
  TAP_OTHERAPP: 'tap_otherapp',
  SHOW_BUTTON: 'show_button',
  CLICK_BUTTON: 'click_button',
  AD_START: 'ad_start',
  AD_END: 'ad_end',
  TAP_AD: 'tap_ad',
} as const;

/** The events raised when a rewarded ad ends, one for each kind of reward. */
export const AdEvent = { GUILD_FIGHT_GIFT: 'GUILD_FIGHT_GIFT' } as const;
export type AdEvent = (typeof AdEvent)[keyof typeof AdEvent];

declare module '@/core/events/gameEvents' {
  interface GameEvents extends Record<AdEvent, object> {}
}

export type TrackData = Record<string, unknown>;

export interface TrackEvent {
  event: string;
  /** Whether to attach the player's details. */
  IN_GAME: boolean;
  data: TrackData;
}

export interface OstrelEvent extends TrackEvent {
  /** Whether to attach the time and, in the game, the player's details. Defaults to true. */
  COMMON?: boolean;
}
