import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { findXlsItemByParams } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { buildingEventRow, findButton, rootButtonOf } from '@/world/buildings/buildingRules';
import type { BuildingRun } from '@/world/buildings/buildingTypes';
import { EWorldBuildingEventType, EWorldNpcBtnType } from '@/world/worldTypes';
import { seatMainTeam } from '../../modes/trials/runs';
import type { Player } from '../../server/player';
import { changeNpc } from '../npcs.system';
import { arrive, formationTypeOf, startRun, teamOf } from './arrival';
import { progressOf } from './progress';

/** Starts a run in the first building of a kind, and takes every first choice up to an event of this type. */
function walk(player: Player, type: EWorldBuildingType, goal: EWorldBuildingEventType): BuildingRun {
  const { id } = findXlsItemByParams(EXlsName.WORLD_BUILDING, { type })!;
  if (type !== EWorldBuildingType.MAINLINE) seatMainTeam(player, formationTypeOf(type));
  if (type === EWorldBuildingType.WU_TA) changeNpc(player, id, { isReceived: true });
  const run = startRun(player, findButton(rootButtonOf(id), EWorldNpcBtnType.BUILDING)!);
  for (let steps = run.events.length; steps > 0; steps--) {
    const { needType, next = [] } = buildingEventRow(run.curEventId)!;
    if (needType === goal || !next.length) break;
    arrive(player, run, buildingEventRow(next[0])!);
  }
  return run;
}

/** A test account stands in the middle of one run of each kind, and has opened an altar. */
export function seatTestAccount(player: Player): void {
  walk(player, EWorldBuildingType.MAINLINE, EWorldBuildingEventType.KEY);

  const tower = walk(player, EWorldBuildingType.WU_TA, EWorldBuildingEventType.FAN_PAI);
  changeNpc(player, tower.id, { unlockBtns: [findButton(rootButtonOf(tower.id), EWorldNpcBtnType.FU_LING)!.id] });
  progressOf(player, tower.id).stage = 3;

  const cave = walk(player, EWorldBuildingType.DONG_TIAN, EWorldBuildingEventType.FISH);
  const last = teamOf(player, cave.type).at(-1);
  if (last) cave.cardHpMpList = [{ uniqueId: last.uniqueId, curHp: 0, maxHp: 1 }];
}
