import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { firstAreas } from '@/world/map/worldConstants';
import type { AreaRow } from '@/world/worldRows';
import { areaRow } from '@/world/worldRules';
import type { Player } from '../server/player';

export const mainTaskPoint = (): number => gxls.getter.getPointType(EPointKey.MAIN_TASK, EPointCycleType.FOREVER);

export const allWorlds = (): AreaRow[] => rowsOf(EXlsName.MAP_AREA);

/** How many areas of a world the main line has opened. */
export function openAreas({ view }: Player, worldId: number | undefined): number {
  const lastClaimed = view.point[mainTaskPoint()] ?? 0;
  return areaRow(worldId)?.areaTasks.filter((task) => task <= lastClaimed).length ?? 0;
}

export function isPositionOpen(player: Player, positionId: number | undefined): boolean {
  const row = gxls.getter.getByIdAndName(EXlsName.MAP_POS, positionId);
  return !!row && openAreas(player, row.worldId) >= (row.area ?? 1);
}

/** Whether the area of an NPC that is part of a map is open. It needs a MAP_POS row with its own id. */
export const isNpcInReach = (player: Player, npcId: number): boolean => isPositionOpen(player, npcId);

/** The furthest world and the open areas of all worlds, as the client gets them. */
export const reachOf = (player: Player): { worldIdMax: number; area: number[] } => ({
  worldIdMax: allWorlds().findLast(({ id }) => openAreas(player, id))?.id ?? 1,
  area: allWorlds().map(({ id }) => firstAreas(openAreas(player, id))),
});
