/** Named events of the connection to the game server. */
export const NetStateEvent = {
  /** Carries whether the connection had been open before. */
  READY: 'net-ready',
  CONNECT_FAILED: 'net-connect-failed',
  CLOSED: 'net-closed',
} as const;

declare module './eventDispatcher' {
  interface GameEvents {
    'net-ready': boolean;
  }
}
