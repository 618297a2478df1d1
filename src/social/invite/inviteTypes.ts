import type { EventsOf } from '@/core/events/gameEvents';

export interface InviteData {
  /** The number of players whom the player has brought into the game. */
  inviteNum?: number;
  task?: { receivedIds?: number[] };
}

export interface InviteRow {
  id: number;
  /** The number of invited players that it needs. */
  para: number;
  reward: number;
  /** The TXT_DESC row, whose `desc` has a place for `para`. */
  txtDesc: number;
}

export const InviteProto = { INVITE_RECEIVE_TASK: 'main.inviteHandler.receiveTask' } as const;

export const InviteEvent = {
  INVITE_RECEIVE_TASK: 'main-inviteHandler-receiveTask',
  INVITE_DATA_CHANGE: 'main-inviteHandler-data-change',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof InviteEvent> {}
}
declare module '@/config/tables' {
  interface Tables {
    inviteTask: InviteRow;
  }
}
