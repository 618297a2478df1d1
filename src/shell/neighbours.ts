import { EMgr, gmgr } from '@/core/registry';

/** A place on the world map. */
export interface MapPosition {
  x: number;
  y: number;
  worldId?: number;
}

/** When the player's server opened. */
export const serverOpenTs = (): number => gmgr.get(EMgr.ACCOUNT)?.openTs ?? 0;
