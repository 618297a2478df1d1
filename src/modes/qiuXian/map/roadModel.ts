// What the map shows of a run, place by place.
import type { MonsterState, ResolvedTeam } from '@/battle/attributes/monsterAccessor';
import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { roadEventOf, roadRowsOf } from '../qiuXianRules';
import { EQiuXianEventType, type QiuXianRecord, QiuXianItemType as Kind } from '../qiuXianTypes';

/** One place of the map. The dialogs of the stations get it too. */
export interface RoadPlace {
  type: Kind | undefined;
  row: number;
  idx: number;
  /** The row's id, and its chosen place or -1. */
  id: number;
  eventIdx: number;
  /** Near enough to see who stands there. */
  bShow: boolean;
  /** In the row from which the player chooses. */
  bCanSel: boolean;
  /** Drawn in full colour; places further on are dimmed. */
  isDark: boolean;
  /** The player stands here. */
  isHere: boolean;
  /** Its row is done. */
  isFinish: boolean;
  /** Whether steps lead up to the left, straight on and to the right. */
  route: [left: boolean, straight: boolean, right: boolean];
  eventId?: number;
  monsterTeam?: ResolvedTeam;
  monsterHpMpList?: MonsterState[];
  hireList?: CardItem[];
}

/** The places of each row that are on an open route. A row without a list is not restricted. */
export type Routes = (number[] | undefined)[];

const ROW_PLACES: Record<number, number[]> = { 1: [0], 2: [-117, 117], 3: [-233, 0, 233] };
export const placesOf = (count: number): number[] => ROW_PLACES[count] ?? [];

export const lastRowOf = ({ curFloor }: QiuXianRecord): number => roadRowsOf(curFloor).length - 1;

const eventsIn = ({ rowList = [] }: QiuXianRecord, row: number) => rowList[row]?.events.length ?? 0;

/** How many places a row has. Until a difficulty is chosen, its events are unknown. */
export const placesIn = (run: QiuXianRecord, row: number): number =>
  eventsIn(run, row) || (roadRowsOf(run.curFloor)[row]?.eventNum ?? 0);

function reachable(run: QiuXianRecord, row: number, idx: number): number[] {
  const [from, to] = [eventsIn(run, row), eventsIn(run, row + 1)];
  const { min, max } = gxls.getter.getRelicScope(idx, from >= to);
  return [min, max].filter((place) => place >= 0 && place < to);
}

export function updateRoutes(run: QiuXianRecord): Routes {
  const { rowList = [], curRow = 0 } = run;
  const routes: Routes = [];
  const add = (row: number, places: readonly number[]) => {
    routes[row] = [...new Set([...(routes[row] ?? []), ...places])];
  };
  for (let row = 0; row < rowList.length - 1; row++) {
    add(row, []);
    add(row + 1, []);
    const chosen = rowList[row]!.eventIdx;
    if (row < curRow) add(row, [chosen]);
    else if (chosen > -1) {
      add(row, [chosen]);
      add(row + 1, reachable(run, row, chosen));
    } else for (const place of routes[row]!) add(row + 1, reachable(run, row, place));
  }
  return routes;
}

export function getCeilType(run: QiuXianRecord, routes: Routes, row: number, idx: number): Kind | undefined {
  const { rowList = [], curRow = 0 } = run;
  const { eventIdx: chosen = -1, events = [] } = rowList[row] ?? {};
  const event = roadEventOf(events[idx]?.eventId);
  if (!event) return undefined;
  const isLast = row === lastRowOf(run);
  if (row === 0) return Kind.KAI_SHI;
  if (isLast && chosen >= 0 && curRow === row) return Kind.END;
  if (isLast && event.eventType === EQiuXianEventType.EXIT) return Kind.JIE_SHU;
  if (routes[row] && !routes[row].includes(idx)) return Kind.XIA_CHEN;
  if (idx === chosen && curRow === row) return Kind.REN_WU;
  if (row === curRow + 1 && chosen >= 0) return idx === chosen ? Kind.SHI_JIAN : Kind.XIA_CHEN;
  if (row <= curRow) return idx === chosen ? Kind.LU_JING : Kind.XIA_CHEN;
  return Kind.SHI_JIAN;
}

export function roadPlaceOf(run: QiuXianRecord, routes: Routes, row: number, idx: number): RoadPlace {
  const { rowList = [], curRow = 0 } = run;
  const record = rowList[row];
  const type = getCeilType(run, routes, row, idx);
  const here = placesOf(placesIn(run, row))[idx] ?? 0;
  const next = placesOf(placesIn(run, row + 1));
  const ways = reachable(run, row, idx)
    .filter((place) => type !== Kind.XIA_CHEN && getCeilType(run, routes, row + 1, place) !== Kind.XIA_CHEN)
    .map((place) => Math.sign((next[place] ?? 0) - here));
  return {
    type,
    row,
    idx,
    id: record?.id ?? 0,
    eventIdx: record?.eventIdx ?? -1,
    bShow: row <= curRow + 2,
    bCanSel: row === curRow + 1,
    isDark: row <= curRow + 1,
    isHere: row === curRow && idx === Math.max(record?.eventIdx ?? 0, 0),
    isFinish: !!record?.isFinish,
    route: [ways.includes(-1), ways.includes(0), ways.includes(1)],
    ...record?.events[idx],
  };
}
