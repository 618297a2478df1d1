import type { EventsOf } from '@/core/events/gameEvents';

/** Requests that bring a character into the game. */
export const AccountProto = {
  LOGIN: 'gate.gateHandler.login',
  REGISTER: 'gate.gateHandler.register',
} as const;

/** The events of the login flow. */
export const AccountEvent = {
  /** The player is in the game, and every manager has its data. Comes again after each reconnection. */
  LOGIN: 'gate-gateHandler-login',
  /** The account login has ended. The data is true if it failed. */
  HTTP_LOGIN: 'gate-gateHandler-httplogin',
  REGISTER_ERR: 'gate-gateHandler-regist-err',
  SELECT_SERVER: 'scupdate-select-server',
  SELECT_BORN: 'createUser-select-born',
  /** The account has no character on the chosen server. */
  CREATEUSER_BORN: 'createUser-born',
  /** The platform wants the opening film to end. */
  SKIP_VIDEO: 'createUser-skip-video',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof AccountEvent> {
    [AccountEvent.HTTP_LOGIN]: boolean;
    [AccountEvent.SELECT_SERVER]: number;
    [AccountEvent.CREATEUSER_BORN]: true;
    [AccountEvent.SKIP_VIDEO]: object;
  }
}

/** The indexes of the three starting picks in a registration request. */
export enum BORNIDX {
  RES,
  BAOQI,
  CARD,
}
