/** Requests that bring a character into the game. */
export const AccountProto = {
  LOGIN: 'gate.gateHandler.login',
  REGISTER: 'gate.gateHandler.register',
} as const;

/** Named events on the way from the account to the game. */
export const AccountEvent = {
  /** The player is in the game, and every manager has its data. Comes again after each reconnection. */
  LOGIN: 'gate-gateHandler-login',
  /** The account login has ended; true: it failed. */
  HTTP_LOGIN: 'gate-gateHandler-httplogin',
  REGISTER_ERR: 'gate-gateHandler-regist-err',
  SELECT_SERVER: 'scupdate-select-server',
  SELECT_BORN: 'createUser-select-born',
  /** The account has no character on the chosen server. */
  CREATEUSER_BORN: 'createUser-born',
  /** The platform wants the opening film to end. */
  SKIP_VIDEO: 'createUser-skip-video',
} as const;

declare module '@/core/events/eventDispatcher' {
  interface GameEvents {
    'gate-gateHandler-login': undefined;
    'gate-gateHandler-httplogin': boolean;
    'gate-gateHandler-regist-err': undefined;
    'scupdate-select-server': number;
    'createUser-born': true;
    'createUser-skip-video': object;
  }
}

/** Places of the three starting picks in a registration. */
export enum BORNIDX {
  RES,
  BAOQI,
  CARD,
}
