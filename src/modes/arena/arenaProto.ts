import type { EventsOf } from '@/core/events/gameEvents';
import { type DataEventsOf, replyEvents } from '@/core/events/replyEvents';
import type { ArenaData } from './arenaTypes';

export const LLArenaProto = {
  GETLLOPEN: 'main.arenaHandler.getLLOpen',
  GETLLPKLIST: 'main.arenaHandler.getLLPKList',
  OPENLLBOX: 'main.arenaHandler.openLLBox',
  BUYLLITEM: 'main.arenaHandler.buyLLItem',
  GETLLINFO: 'main.arenaHandler.getLLInfo',
  GETMEISHAN: 'main.arenaHandler.getMeiShan',
  GETMEISHANRECORDS: 'main.arenaHandler.getMeiShanRecords',
  GETMEISHANNOTICE: 'main.arenaHandler.getMeiShanNotice',
  CLEARMEISHANNOTICE: 'main.arenaHandler.clearMeiShanNotice',
} as const;

const ownEvents = {
  FRESHENDTS: 'arena-fresh-endTs',
  FRESHEDATA: 'arena-fresh-data',
  UPDATEDETA: 'arena-fresh-data-ll',
} as const;
export const LLArenaEvent = { ...replyEvents(LLArenaProto), ...ownEvents };

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ownEvents>, DataEventsOf<Omit<typeof LLArenaProto, 'GETMEISHANNOTICE'>> {
    /** The pushed part of the season's record, if the push had one. */
    [LLArenaEvent.UPDATEDETA]: Partial<ArenaData['liLian']>;
    /** The number of the seat that the player has lost; 0 once that has been seen. */
    [LLArenaEvent.GETMEISHANNOTICE]: { isRobbed: number };
  }
}
