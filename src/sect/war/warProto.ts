import type { EventsOf } from '@/core/events/gameEvents';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { IsoMaskInfo } from '@/world/iso/isoTypes';
import type { EZMWarTagType, WarTag } from './warTypes';

/** The routes of the sect war. */
export const ZMWarProto = {
  GETINFO: 'jm.warHandler.getInfo',
  UNLOCKAREA: 'jm.warHandler.unlockArea',
  OPENBOX: 'jm.warHandler.openBox',
  GETJMTROVE: 'jm.warHandler.getJmTrove',
  BUYITEM: 'jm.warHandler.buyItem',
  USEITEM: 'jm.warHandler.useItem',
  GETFORMATIONS: 'jm.warHandler.getFormations',
  CLEARBUILDINGFORMATIONS: 'jm.warHandler.clearBuildingFormations',
  SETBUILDINGFORMATIONS: 'jm.warHandler.setBuildingFormations',
  GETBUILDINGINFO: 'jm.warHandler.getBuildingInfo',
  GETJMRANKINGDATA: 'jm.warHandler.getJmRankingData',
  MOVE: 'jm.warHandler.move',
  SETATTACKSIGN: 'jm.warHandler.setAttackSign',
  CLEARATTACKSIGN: 'jm.warHandler.clearAttackSign',
  GETSETTLEINFO: 'jm.warHandler.getSettleInfo',
  GETJOINGROUPS: 'jm.warHandler.getJoinGroups',
  GETROUNDSETTLE: 'jm.warHandler.getRoundSettle',
} as const;

const ownEvents = {
  /** The data of the war lie on the open map. */
  MAP_READY: 'jm-ready-map',
  /** Markers at the screen's edge. */
  ADDTAG: 'jm-uiTag-add',
  DELTAG: 'jm-uiTag-del',
  MAPUPDATE: 'jm-warMap-update',
  NEWROUND: 'jm-warMap-newRound',
  /** A fog tile with a scouting mark is shown, and any fog tile is removed. */
  ADDMASKTAG: 'jm-warMap-addMaskTag',
  DELMASKTAG: 'jm-warMap-delMaskTag',
  /** The last fog has lifted. */
  EMPTYMASKS: 'jm-warMap-emptyMasks',
} as const;

/** Events for the war's screens: the replies on its routes, and news of the map. */
export const ZMWarEvent = { ...replyEvents(ZMWarProto), ...ownEvents };

/** Type 1 names things of the map by their keys, and type 2 the things whose fog has a new mark. */
export type WarMapUpdate = { type: 1; updateIdPos: string[] } | { type: 2; updateIdMaskPos: string[] };

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ownEvents>, ReplyEventsOf<typeof ZMWarProto> {
    [ownEvents.ADDTAG]: WarTag[];
    [ownEvents.DELTAG]: { type: EZMWarTagType; idPos: string };
    [ownEvents.MAPUPDATE]: WarMapUpdate;
    [ownEvents.ADDMASKTAG]: IsoMaskInfo;
    [ownEvents.DELMASKTAG]: IsoMaskInfo;
  }
}
