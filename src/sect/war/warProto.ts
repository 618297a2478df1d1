import type { EventsOf } from '@/core/events/gameEvents';
import type { Success } from '@/core/events/reply';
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

export const ZMWarEvent = {
  GETINFO: 'jm-warHandler-getInfo',
  UNLOCKAREA: 'jm-warHandler-unlockArea',
  OPENBOX: 'jm-warHandler-openBox',
  /** The data of the war lie on the open map. */
  MAP_READY: 'jm-ready-map',
  GETJMTROVE: 'jm-warHandler-getJmTrove',
  BUYITEM: 'jm-warHandler-buyItem',
  USEITEM: 'jm-warHandler-useItem',
  GETFORMATIONS: 'jm-warHandler-getFormations',
  CLEARBUILDINGFORMATIONS: 'jm-warHandler-clearBuildingFormations',
  SETBUILDINGFORMATIONS: 'jm-warHandler-setBuildingFormations',
  GETBUILDINGINFO: 'jm-warHandler-getBuildingInfo',
  GETJMRANKINGDATA: 'jm-warHandler-getJmRankingData',
  SETATTACKSIGN: 'jm-warHandler-setAttackSign',
  CLEARATTACKSIGN: 'jm-warHandler-clearAttackSign',
  GETSETTLEINFO: 'jm-warHandler-getSettleInfo',
  GETJOINGROUPS: 'jm-warHandler-getJoinGroups',
  GETROUNDSETTLE: 'jm-warHandler-getRoundSettle',
  MOVE: 'jm-warHandler-move',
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

/** Type 1 names things of the map by their keys, and type 2 the things whose fog has a new mark. */
export type WarMapUpdate = { type: 1; updateIdPos: string[] } | { type: 2; updateIdMaskPos: string[] };

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ZMWarEvent> {
    [ZMWarEvent.GETINFO]: Success<typeof ZMWarProto.GETINFO>;
    [ZMWarEvent.UNLOCKAREA]: Success<typeof ZMWarProto.UNLOCKAREA>;
    [ZMWarEvent.OPENBOX]: Success<typeof ZMWarProto.OPENBOX>;
    [ZMWarEvent.GETJMTROVE]: Success<typeof ZMWarProto.GETJMTROVE>;
    [ZMWarEvent.BUYITEM]: Success<typeof ZMWarProto.BUYITEM>;
    [ZMWarEvent.USEITEM]: Success<typeof ZMWarProto.USEITEM>;
    [ZMWarEvent.GETFORMATIONS]: Success<typeof ZMWarProto.GETFORMATIONS>;
    [ZMWarEvent.CLEARBUILDINGFORMATIONS]: Success<typeof ZMWarProto.CLEARBUILDINGFORMATIONS>;
    [ZMWarEvent.SETBUILDINGFORMATIONS]: Success<typeof ZMWarProto.SETBUILDINGFORMATIONS>;
    [ZMWarEvent.GETBUILDINGINFO]: Success<typeof ZMWarProto.GETBUILDINGINFO>;
    [ZMWarEvent.GETJMRANKINGDATA]: Success<typeof ZMWarProto.GETJMRANKINGDATA>;
    [ZMWarEvent.SETATTACKSIGN]: Success<typeof ZMWarProto.SETATTACKSIGN>;
    [ZMWarEvent.CLEARATTACKSIGN]: Success<typeof ZMWarProto.CLEARATTACKSIGN>;
    [ZMWarEvent.GETSETTLEINFO]: Success<typeof ZMWarProto.GETSETTLEINFO>;
    [ZMWarEvent.GETJOINGROUPS]: Success<typeof ZMWarProto.GETJOINGROUPS>;
    [ZMWarEvent.GETROUNDSETTLE]: Success<typeof ZMWarProto.GETROUNDSETTLE>;
    [ZMWarEvent.MOVE]: Success<typeof ZMWarProto.MOVE>;
    [ZMWarEvent.ADDTAG]: WarTag[];
    [ZMWarEvent.DELTAG]: { type: EZMWarTagType; idPos: string };
    [ZMWarEvent.MAPUPDATE]: WarMapUpdate;
    [ZMWarEvent.ADDMASKTAG]: IsoMaskInfo;
    [ZMWarEvent.DELMASKTAG]: IsoMaskInfo;
  }
}
