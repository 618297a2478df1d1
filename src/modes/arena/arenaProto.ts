import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf } from '@/core/events/reply';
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

export const LLArenaEvent = {
  GETLLOPEN: 'main-arenaHandler-getLLOpen',
  GETLLPKLIST: 'main-arenaHandler-getLLPKList',
  OPENLLBOX: 'main-arenaHandler-openLLBox',
  BUYLLITEM: 'main-arenaHandler-buyLLItem',
  GETLLINFO: 'main-arenaHandler-getLLInfo',
  GETMEISHAN: 'main-arenaHandler-getMeiShan',
  GETMEISHANRECORDS: 'main-arenaHandler-getMeiShanRecords',
  FRESHENDTS: 'arena-fresh-endTs',
  FRESHEDATA: 'arena-fresh-data',
  UPDATEDETA: 'arena-fresh-data-ll',
  GETMEISHANNOTICE: 'main-arenaHandler-getMeiShanNotice',
  CLEARMEISHANNOTICE: 'main-arenaHandler-clearMeiShanNotice',
} as const;

type Arena = typeof LLArenaProto;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof LLArenaEvent> {
    [LLArenaEvent.GETLLOPEN]: ResponseOf<Arena['GETLLOPEN']>;
    [LLArenaEvent.GETLLPKLIST]: ResponseOf<Arena['GETLLPKLIST']>;
    [LLArenaEvent.OPENLLBOX]: ResponseOf<Arena['OPENLLBOX']>;
    [LLArenaEvent.BUYLLITEM]: ResponseOf<Arena['BUYLLITEM']>;
    [LLArenaEvent.GETLLINFO]: ResponseOf<Arena['GETLLINFO']>;
    [LLArenaEvent.GETMEISHAN]: ResponseOf<Arena['GETMEISHAN']>;
    [LLArenaEvent.GETMEISHANRECORDS]: ResponseOf<Arena['GETMEISHANRECORDS']>;
    /** The pushed part of the season's record, if the push had one. */
    [LLArenaEvent.UPDATEDETA]: Partial<ArenaData['liLian']>;
    /** The number of the seat that the player has lost; 0 once that has been seen. */
    [LLArenaEvent.GETMEISHANNOTICE]: { isRobbed: number };
  }
}
