import type { EventsOf } from '@/core/events/gameEvents';

/** The events that `gjsf` raises for the platform's callbacks. */
export const SdkEvent = {
  START: 'sdk-start',
  LOGIN: 'sdk-login',
  RE_LOGIN: 'sdk-relogin',
  SHOP_SUCCESS: 'sdk-shop-success',
  LEFT_ONLINE_TIME: 'sdk-left-online-times',
  AGE_INFO: 'sdk-age-info',
} as const;
export type SdkEvent = (typeof SdkEvent)[keyof typeof SdkEvent];

/** The result of a platform login. */
export interface PlatformLogin {
  isError: boolean;
  /** The login type that was requested. */
  type: string | number;
  token?: string;
  uid?: string;
  /** The analytics service's ids for the player and the device. */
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
