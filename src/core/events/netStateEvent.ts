import type { EventsOf } from './gameEvents';

/** Named events of the connection to the game server. */
export const NetStateEvent = {
  /** Carries whether the connection had been open before. */
  READY: 'net-ready',
  CONNECT_FAILED: 'net-connect-failed',
  CLOSED: 'net-closed',
} as const;

declare module './gameEvents' {
  interface GameEvents extends EventsOf<typeof NetStateEvent> {
    [NetStateEvent.READY]: boolean;
  }
}
