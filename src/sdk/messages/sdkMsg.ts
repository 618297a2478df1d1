import type { EClickType } from './clickType';
import type { KVTTrackEvent, OstrelEvent, TrackEvent } from '../tracking/events';
import type { LoadState } from '../tracking/loadState';

/** The messages that the game sends to the platform or checks for support with `sdk.msgTest`. */
export const SdkMsg = {
  // Capability flags, used only with `msgTest`
  HIDEREPAIR: 'sdk-msg-wx-hide-repair',
  HIDSWITCH: 'sdk-msg-wx-hide-switch',
  /** Returning to the login screen must go through the adapter's `logout`. */
  LOGOUT_BY_EXIT: 'sdk-msg-logout-by-exit',
  DEFAULT_AGREEMENT: 'sdk-msg-default-agreement',
  AUTO_ENTER: 'sdk-msg-auto-enter',
  SAFE_AREA_BUTTON: 'sdk-msg-safe-area-button',

  // Queries
  WIFI_STATE: 'sdk-msg-wifi-state',
  FORBIDDEN_WORDS: 'sdk-msg-forbidden-words',
  BIND_ACCOUNT_VISIBLE: 'sdk-msg-bind-account-visible',
  DELETE_ACCOUNT: 'sdk-msg-delete-account',
  HAS_LIVE_ACTIVITY: 'sdk-msg-has-live-activity',
  SVIP_OPEN: 'sdk-msg-svip-open',
  VIP_ENTER: 'sdk-msg-vip-enter',
  ENTER_FROM_DESKTOP: 'sdk-msg-enter-from-desktop',
  DROP_DOWN_OPEN: 'sdk-msg-drop-down-open',
  DROP_DOWN_SUBSCRIBE_STATUS: 'sdk-msg-drop-down-subscribe-status',
  DROP_DOWN_SUBSCRIBE_ENTER: 'sdk-msg-drop-down-enter',

  // Notifications and commands
  CLIP_BOARD: 'sdk-msg-clipboard',
  SUBMIT_ROLE_INFO: 'sdk-msg-submit-role-info',
  LEFT_ONLINE_TIME: 'sdk-msg-left-online-times',
  AGE_INFO: 'sdk-msg-age-info',
  LOAD_STATE: 'sdk-msg-load-state',
  FIRST_START: 'sdk-msg-first-start',
  VIDEO: 'sdk-msg-video',
  TRACK_CLICK_EVENT: 'sdk-msg-game-point',
  TRACK_EVENT: 'sdk-msg-track-event',
  TRACK_OSTREL_EVENT: 'sdk-msg-track-ostrel-event',
  TRACK_KVT_EVENT: 'sdk-msg-kvt-report',
  SEND_XIUWEI: 'sdk-msg-game-xiuWei',
  SENTRY_USER: 'sdk-msg-set-sentry-user-info',
  LIVE_ACTIVITY: 'sdk-msg-live-activity',
  OPEN_URL: 'sdk-msg-open-url',
  GAME_READY: 'sdk-msg-game-ready',
  QUERY_GOODS: 'sdk-msg-query-goods',
  APP_SHOW: 'sdk-msg-app-show',
  APP_HIDE: 'sdk-msg-app-hide',
  BIND_ACCOUNT: 'sdk-msg-bind-account',
  UP_ACCOUNT: 'sdk-msg-up-account',
  WX_OFFER_ID: 'sdk-msg-wx-offer-id',
  KEFU: 'sdk-msg-kefu',
  GUIDE_FINISH: 'sdk-msg-guide-finish',
  ADD_TO_DESKTOP_ICON: 'sdk-msg-add-to-desktop-icon',
  DROP_DOWN_SUBSCRIBE: 'sdk-msg-drop-down-subscribe',
  SVIP_BTN: 'sdk-msg-svip-btn',

  // Reserved
  FIRST_RECHARGE: 'sdk-msg-first-recharge',
  WX_LOGIN: 'sdk-msg-wx-login',
  HW_PAY_UPLOAD: 'sdk-msg-huawei-pay-upload',
} as const;
export type SdkMsg = (typeof SdkMsg)[keyof typeof SdkMsg];

/** Where a player's text is used; the platform's word filter depends on it. */
export const EWordType = { ROLE: 'createrole', CHAT: 'chat', UNION: 'union' } as const;
export type EWordType = (typeof EWordType)[keyof typeof EWordType];

export interface WordCheck {
  type: EWordType;
  txt: string;
  /** Called if the text is accepted. */
  cb: () => void;
}

export type RoleReport = 'enterServer' | 'createRole' | 'levelUp';

/**
 * The signature of each message. An adapter returns undefined for a message it doesn't handle, which counts as "no".
 */
export interface SdkMessages {
  [SdkMsg.WIFI_STATE](): boolean;
  /** Returns true if the adapter checks the text and calls `cb` itself. Otherwise the caller must; see `allowText`. */
  [SdkMsg.FORBIDDEN_WORDS](check: WordCheck): boolean;
  /** False for a guest, whose account can be upgraded. */
  [SdkMsg.BIND_ACCOUNT_VISIBLE](): boolean;
  /** Returns true if the platform deletes the account itself and then returns to the login screen. */
  [SdkMsg.DELETE_ACCOUNT](): boolean;
  [SdkMsg.HAS_LIVE_ACTIVITY](options?: object): boolean;
  [SdkMsg.SVIP_OPEN](): boolean;
  /** Whether the game was started from the platform's game box. */
  [SdkMsg.VIP_ENTER](): boolean;
  /** Makes the adapter record a launch from the desktop shortcut under the storage key "ENTER_FROM_DESKTOP". */
  [SdkMsg.ENTER_FROM_DESKTOP](): void;
  [SdkMsg.DROP_DOWN_OPEN](): boolean;
  [SdkMsg.DROP_DOWN_SUBSCRIBE_STATUS](): boolean;
  [SdkMsg.DROP_DOWN_SUBSCRIBE_ENTER](): boolean;

  [SdkMsg.CLIP_BOARD](text: string): void;
  [SdkMsg.SUBMIT_ROLE_INFO](kind: RoleReport): void;
  [SdkMsg.LEFT_ONLINE_TIME](): void;
  [SdkMsg.AGE_INFO](): void;
  [SdkMsg.LOAD_STATE](state: LoadState): void;
  [SdkMsg.FIRST_START](): void;
  /** Whether the opening film can be skipped now; false at its end. */
  [SdkMsg.VIDEO](isOn: boolean): void;
  [SdkMsg.TRACK_CLICK_EVENT](code: EClickType): void;
  [SdkMsg.TRACK_EVENT](event: TrackEvent): void;
  [SdkMsg.TRACK_OSTREL_EVENT](event: OstrelEvent): void;
  [SdkMsg.TRACK_KVT_EVENT](event: { type: KVTTrackEvent; data?: Record<string, unknown> }): void;
  [SdkMsg.SEND_XIUWEI](xiuWei: { cultivationNow: number; cultivationAll: number; cultivationSpeed: number }): void;
  [SdkMsg.SENTRY_USER](user: { uid: string; name: string }): void;
  [SdkMsg.LIVE_ACTIVITY](): void;
  [SdkMsg.OPEN_URL](target: { url: string }): void;
  [SdkMsg.GAME_READY](): void;
  /** Asks for the prices of products in the player's own currency. */
  [SdkMsg.QUERY_GOODS](ids: readonly string[]): void;
  [SdkMsg.APP_SHOW](): void;
  [SdkMsg.APP_HIDE](): void;
  [SdkMsg.BIND_ACCOUNT](): void;
  [SdkMsg.UP_ACCOUNT](): void;
  [SdkMsg.WX_OFFER_ID](id: string): void;
  [SdkMsg.KEFU](): void;
  [SdkMsg.GUIDE_FINISH](): void;
  [SdkMsg.ADD_TO_DESKTOP_ICON](): void;
  [SdkMsg.DROP_DOWN_SUBSCRIBE](): void;
  [SdkMsg.SVIP_BTN](): void;
}

/** An adapter's message handlers. */
export type MessageHandlers = Partial<SdkMessages>;
