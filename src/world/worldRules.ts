// The client and the realm share these lookups in the world's tables.
import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import { gxls } from '@/config/gxls';
import { getTxt } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import './worldAccessor';
import type { AreaRow, BuildingRow, ButtonRow, CellValue, EventRow, NpcRow } from './worldRows';
import { type Cell, EEventCondition, type EventToDo, type NpcRecord, type WorldPlace } from './worldTypes';

/**
 * Admits undefined so that one lookup can feed the next without a check between them, as
 * `placeOfNpc` does with `npcRow`.
 */
type Id = number | undefined;

export const areaRow = (id: Id): AreaRow | undefined => gxls.getter.getByIdAndName(EXlsName.MAP_AREA, id);
export const npcRow = (id: Id): NpcRow | undefined => gxls.getter.getByIdAndName(EXlsName.WORLD_NPC, id);
export const buildingRow = (id: Id): BuildingRow | undefined => gxls.getter.getByIdAndName(EXlsName.WORLD_BUILDING, id);
export const eventRow = (id: Id): EventRow | undefined => gxls.getter.getByIdAndName(EXlsName.EVENT_BASE, id);
export const buttonRow = (id: Id): ButtonRow | undefined => gxls.getter.getByIdAndName(EXlsName.EVENT_BUTTON, id);

export const worldName = (id: Id): string => getTxt(EXlsName.TXT_DESC, areaRow(id)?.txtDesc);
export const npcText = (id: Id, field = 'name'): string => getTxt(EXlsName.TXT_DESC, npcRow(id)?.txtDesc, field);
export const eventText = (id: Id, field = 'name'): string => getTxt(EXlsName.TXT_EVENT, eventRow(id)?.txtEvent, field);
export const buttonText = (id: Id, field = 'name'): string =>
  getTxt(EXlsName.TXT_BUTTON, buttonRow(id)?.txtButton, field);

export function parseCell(value: CellValue | undefined): Cell | undefined {
  const [x, y] = gxls.getter.xlxItem2Array(value);
  // Tests the type and not the truth of the values, because 0 is a valid coordinate: "0_5" gives {
  // x: 0, y: 5 }, while a value with one number gives undefined.
  return typeof x === 'number' && typeof y === 'number' ? { x, y } : undefined;
}

/**
 * If `a` is undefined, `a?.x` never equals the number `b.x`, so the result is false and `a.y` is
 * not reached.
 */
export const isSameCell = (a: Cell | undefined, b: Cell): boolean => a?.x === b.x && a.y === b.y;

/** Where a MAP_POS row lies. */
export function placeOf(positionId: Id): WorldPlace | undefined {
  const row = gxls.getter.getByIdAndName(EXlsName.MAP_POS, positionId);
  const cell = parseCell(row?.pos);
  // A cell can only come from the row's `pos`, so the row exists wherever `row!` is evaluated.
  return cell && { ...cell, worldId: row!.worldId };
}

/** Where an NPC that is part of the map stands. */
export function placeOfNpc(npcId: Id): WorldPlace | undefined {
  const row = npcRow(npcId);
  const cell = parseCell(row?.pos);
  // Needs both a cell and a world. An NPC without `map` is not a fixed part of any map and has no
  // place here.
  return cell && row?.map ? { ...cell, worldId: row.map } : undefined;
}

export const buttonsOf = (eventId: Id): number[] => gxls.getter.xlxItem2Array(eventRow(eventId)?.buttons);

/**
 * `needType` decides what `needPara` holds, so it must be checked before the cast. Other kinds of
 * need cost nothing and give an empty list, which callers can loop over.
 */
export const costOf = ({ needType, needPara }: ButtonRow): Goods[] =>
  needType === EEventCondition.RESOURCE ? (needPara as Goods[]) : [];

export const conditionOf = ({ needType, needPara }: ButtonRow): [point: number, target: number] | undefined =>
  needType === EEventCondition.POINT ? (needPara as [number, number]) : undefined;

export const enemyOf = ({ needType, needPara }: ButtonRow): MonsterTeam | undefined =>
  needType === EEventCondition.FIGHT ? (needPara as MonsterTeam) : undefined;

/**
 * A missing or zero `ts` means that the event has started already.
 */
export const hasStarted = ({ ts }: EventToDo, now: number): boolean => !ts || ts <= now;
/**
 * A missing or zero `endTs` means no end. Both limits are inclusive: with `ts` 100 and `endTs` 200
 * an event can be acted on from 100 to 200 and has expired at 201.
 */
export const hasExpired = ({ endTs }: EventToDo, now: number): boolean => !!endTs && endTs < now;

/**
 * Each call builds a new object with its own `unlockBtns`, so a change to one NPC's list cannot
 * reach another's.
 */
export const newNpcRecord = (id: number): NpcRecord => ({
  id,
  explore: 0,
  isUnlock: false,
  isPass: false,
  unlockBtns: [],
  isReceived: false,
});
