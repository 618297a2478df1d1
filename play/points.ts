import { gxls } from '@/config/gxls';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';

/** How far the client knows the player to be with what tasks and conditions count. */
export const counted = (key: EPointKey, cycle = EPointCycleType.FOREVER): number =>
  pointMgr.get(gxls.getter.getPointType(key, cycle));
