// The buildings' saved state and its client notifications.
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { entriesOf } from '@/world/buildings/buildingRules';
import type { BuildingData, BuildingRun, DongTianProgress } from '@/world/buildings/buildingTypes';
import { buildingRow } from '@/world/worldRules';
import { EBuildingBagItemType } from '@/world/worldTypes';
import { perksOf } from '../../recharge/rechargeData';
import { type Tries, triesOf } from '../../server/limits';
import type { Player } from '../../server/player';
import { isNpcInReach } from '../areas';
import { npcOf } from '../npcs.system';

export interface Progress {
  /** A cave heaven forgets these two with each new run; the other buildings keep them. */
  passIds: number[];
  /** The events whose mini-game has been played. */
  played: number[];
  /** The altar stage that is fought next; 0 while the altar is closed. */
  stage: number;
  bestRewards: DongTianProgress['bestRewards'];
}

declare module '../../server/system' {
  interface PlayerRecord {
    buildings: { runs: BuildingRun[]; progress: Record<number, Progress> };
  }
}

export const isBuildingOpen = (player: Player, id: number): boolean =>
  isNpcInReach(player, id) && npcOf(player, id).isUnlock;

export const runOf = ({ data }: Player, id: number | undefined): BuildingRun | undefined =>
  data.buildings.runs.find((run) => run.id === id);

export const progressOf = ({ data }: Player, id: number): Progress =>
  (data.buildings.progress[id] ??= { passIds: [], played: [], stage: 0, bestRewards: [] });

export const dailyEntries = (player: Player, id: number): Tries => ({
  key: `building.${id}`,
  per: 'day',
  free: entriesOf(id, perksOf(player)),
});

/** The client's record, of all buildings or of one. */
export function buildingDataOf(player: Player, only?: number): BuildingData {
  const { runs, progress } = player.view.buildings;
  const isMeant = ({ id }: { id: number }) => !only || id === only;
  const records = Object.entries(progress).map(([id, record]) => ({ ...record, id: Number(id) }));
  const ofKind = (kind: EWorldBuildingType) =>
    records.filter(isMeant).filter(({ id }) => buildingRow(id)?.type === kind);
  return {
    curBuildings: runs.filter(isMeant),
    mainline: ofKind(EWorldBuildingType.MAINLINE).map(({ id, passIds }) => ({ id, passIds })),
    wuTa: ofKind(EWorldBuildingType.WU_TA).map(({ id, passIds, stage }) => ({ id, passIds, fuLing: { max: stage } })),
    dongTian: ofKind(EWorldBuildingType.DONG_TIAN).map(({ id, passIds, bestRewards }) => {
      return { id, passIds, bestRewards, free: triesOf(player, dailyEntries(player, id)).used };
    }),
  };
}

/** Call it once in a request: a second notice would replace the first. */
export const notifyBuilding = (player: Player, id?: number): void =>
  player.notify({ world: { building: buildingDataOf(player, id) } });

/** Ends a run. A cave heaven remembers the haul of its best one for sweeping. */
export function endRun(player: Player, run: BuildingRun): void {
  const { buildings } = player.data;
  buildings.runs = buildings.runs.filter((other) => other !== run);
  player.notify({ world: { exitBuildingIds: [run.id] } });
  if (run.type !== EWorldBuildingType.DONG_TIAN) return;

  const progress = progressOf(player, run.id);
  const haul = run.bag
    .filter(({ type }) => type === EBuildingBagItemType.REAL)
    .map(({ id, num }) => ({ id, num }))
    .sort((a, b) => b.num - a.num);
  if ((haul[0]?.num ?? 0) > (progress.bestRewards[0]?.num ?? 0)) progress.bestRewards = haul;
}
