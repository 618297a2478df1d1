/*
 * Works out building facts for the world map from the config tables and the building event
 * manager: an index of ids, a bit mask of marks for one building, and the building that the main
 * line leads to next. Nothing is cached here, so each call computes its result afresh.
 */
import { EMgr, EXlsName, gd, getTxt, gmgr, gxls, rowsOf } from '@/game';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { EGlobalTaskFinishMode } from '@/social/tasks/taskTypes';
import { childButtons, rootButtonOf } from '../buildings/buildingRules';
import { WThingTaskType } from '../map/worldConstants';
import type { BuildingRow } from '../worldRows';
import { buildingRow } from '../worldRules';
import type { NpcRecord } from '../worldTypes';

const { FIRST_VIEW, RED_POINT, RED_EFFECT, REWARD_HASRECEIVED, REWARD_ACTIVE } = WThingTaskType;

/** Building ids by world and type. */
export type BuildTypes = Record<number, Partial<Record<EWorldBuildingType, number[]>>>;

export function indexBuildings(): BuildTypes {
  const index: BuildTypes = {};
  // Both levels are created on first use, so a world or type without rows stays undefined rather
  // than an empty list.
  for (const { id, mapId, type } of rowsOf(EXlsName.WORLD_BUILDING)) ((index[mapId] ??= {})[type] ??= []).push(id);
  return index;
}

/** The `WThingTaskType` flags that a building has of itself. */
export function buildingFlags(row: BuildingRow, npc: NpcRecord): number {
  let flags = isViewed(row) ? 0 : FIRST_VIEW;
  if (gmgr.get(EMgr.BUILDING_EVENT).getBuildingRed(row.id)) flags |= RED_POINT;
  if (hasRedButton(row)) flags |= RED_EFFECT;
  if (row.unlockReward) flags |= npc.isReceived ? REWARD_HASRECEIVED : REWARD_ACTIVE;
  return flags;
}

function isViewed(row: BuildingRow): boolean {
  const key = `NPC-VIEWED-${row.id}`;
  // Either store is enough. The event manager is asked only when both hold nothing truthy.
  if (gd.val(key) || gd.user.get(key, 0)) return true;
  return gmgr.get(EMgr.BUILDING_EVENT).fixBuildingViewd(row.id, row.type);
}

function hasRedButton({ id, type }: BuildingRow): boolean {
  if (type !== EWorldBuildingType.DONG_TIAN && type !== EWorldBuildingType.WU_TA) return false;
  return childButtons(rootButtonOf(id)).some((btnId) => gmgr.get(EMgr.BUILDING_EVENT).getBuildingBtnRed(id, btnId));
}

export type NextTarget = [steps: number, title: string, itemId: number | undefined];

/** The next building on the main line after this task. The first digit of a task's id names its line. */
export function nextTargetOf(taskId: number): NextTarget | false {
  const rows = rowsOf(EXlsName.GLOBAL_TASK);
  // The cut relies on rows sorted by line. For task 2005 it falls at the first id whose first
  // digit is above 2; without one, the whole table is searched.
  const end = rows.findIndex(({ id }) => String(id)[0]! > String(taskId)[0]!);
  const line = end < 0 ? rows : rows.slice(0, end);
  const start = line.findIndex(({ id }) => id === taskId);
  const next = line.findIndex(({ mode }, index) => index > start && mode === EGlobalTaskFinishMode.MAINLINE);
  // If no main line row follows, `next` is -1, the row is undefined and the function returns
  // false.
  const point = line[next]?.point;
  if (start < 0 || typeof point !== 'object') return false;
  const building = buildingRow(gxls.getter.xlxItem2Array(point)[1]);
  const title = getTxt(EXlsName.TXT_BUILDING, building?.txtBuilding, 'title1');
  // The distance counts rows of every mode: a task at index 4 and a target at index 7 give 3.
  return [next - start, title, building?.unlockReward?.[0]?.[0]];
}
