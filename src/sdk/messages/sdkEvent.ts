import type { EventsOf } from '@/core/events/gameEvents';

/** What the platform's answers raise, through `gjsf`. */
export const SdkEvent = {
  START: 'sdk-start',
  LOGIN: 'sdk-login',
  RE_LOGIN: 'sdk-relogin',
  SHOP_SUCCESS: 'sdk-shop-success',
  LEFT_ONLINE_TIME: 'sdk-left-online-times',
  AGE_INFO: 'sdk-age-info',
} as const;
export type SdkEvent = (typeof SdkEvent)[keyof typeof SdkEvent];

/** Who the platform says the player is. */
export interface PlatformLogin {
  isError: boolean;
  /** The kind that was asked for. */
  type: string | number;
  token?: string;
  uid?: string;
  /** How the analytics service knows the player and the device. */
  taDistinctId?: string;
  taDeviceId?: string;
  deviceInfo?: string;
  loginTime?: string | number;
  account?: string;
}

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof SdkEvent> {
    [SdkEvent.LOGIN]: PlatformLogin;
    [SdkEvent.RE_LOGIN]: PlatformLogin;
    /** Seconds that a minor may still play today. */
    [SdkEvent.LEFT_ONLINE_TIME]: { isError: false; ts: number };
    [SdkEvent.AGE_INFO]: { isError: boolean; age: number };
  }
}
