import { EMgr, gmgr } from '@/core/registry';
import type { EGuideType } from './guide/guideTypes';

/** A place on the world map. */
export interface MapPosition {
  x: number;
  y: number;
  worldId?: number;
}

/** What the shell asks of the managers of other systems, which may still be missing. Rooms that ask for more add it here. */
export interface Neighbours {
  [EMgr.WAN_JIE]: {
    /** The map while it is loaded. */
    worldMap?: { worldId: number; actorRawPos?: MapPosition | null } | null;
    /** The furthest world that the player has reached. */
    worldIdMax: number;
    getNpcInfo(building: number): { unlockBtns?: number[] } | undefined;
  };
  [EMgr.BUILDING_EVENT]: { unLockNpcBtn(building: number, button: number): void };
  [EMgr.FIGHT]: { fighting: boolean; close(): void; update(dt: number): void };
  [EMgr.GUIDE]: {
    /** Whether the story guide is over. */
    isOverJuQing(): boolean;
    /** Starts a guide of the kind if one is due. */
    check(type: EGuideType): void;
    hasWaitGuides(): boolean;
  };
  [EMgr.GUIDE_LOW]: {
    /** Hints for that layer are not offered any more. */
    delAllWaitLyName(layer: string): void;
  };
  [EMgr.FIGHT_DATA]: { checkHangUpFight(battles: readonly string[], showTips?: boolean): boolean };
}

export const neighbour = <K extends keyof Neighbours>(key: K): Neighbours[K] | undefined =>
  gmgr.get(key) as unknown as Neighbours[K] | undefined;

/** When the player's server opened. */
export const serverOpenTs = (): number => gmgr.get(EMgr.ACCOUNT)?.openTs ?? 0;
