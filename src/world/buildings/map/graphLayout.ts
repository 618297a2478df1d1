import { assign } from '@/core/data/objects';
import { EWorldBuildingEventType } from '../../worldTypes';
import type { BuildingEventRow, GraphEvent } from '../buildingTypes';

export interface MapNode {
  /** The column, and the depth from the start. */
  x: number;
  y: number;
  subIds: number[];
  isPass: boolean;
  isReturn: boolean;
  type: EWorldBuildingEventType | undefined;
  /** Whether it gains exploration. */
  isExp: boolean;
}

export interface MapLayout {
  mapData: Record<number, MapNode>;
  xMin: number;
  xNum: number;
  yNum: number;
}

type RowOf = (id: number) => Pick<BuildingEventRow, 'needType' | 'explore'> | undefined;

const CENTRE = 2;
/** The column offsets of an event's children, by their number. */
const OFFSETS = [[], [0], [-1, 1], [-1, 0, 1], [-2, -1, 1, 2]];

/** Lays a run's graph out on a grid, level by level. An event that two branches reach goes back to the centre. */
export function layOutGraph(events: readonly GraphEvent[], passIds: readonly number[], rowOf: RowOf): MapLayout {
  const mapData: MapLayout['mapData'] = {};
  let [xMin, xMax, yNum] = [5, 0, 0];
  /** The columns of one row's events, by id. */
  let level = new Map(events[0]?.id ? [[events[0].id, CENTRE]] : []);
  /** The events of this row that move down with their parent. They keep their offsets, or siblings would overlap. */
  let followers = new Set<number>();

  // Only a cycle without a RETURN event could need more rows than there are events.
  for (let y = 0; level.size && y < events.length; y++) {
    yNum = y + 1;
    const next = new Map<number, number>();
    const following = new Set<number>();
    for (const [id, x] of level) {
      const event = events.find((each) => each.id === id);
      if (!event) continue;
      let node = mapData[id];
      if (node) {
        assign(node, { x: followers.has(id) ? x : CENTRE, y });
        for (const child of node.subIds) following.add(child);
      } else {
        const { needType: type, explore } = rowOf(id) ?? {};
        const isReturn = type === EWorldBuildingEventType.RETURN;
        const subIds = event.nextIds ?? [];
        node = mapData[id] = { x, y, subIds, isPass: passIds.includes(id), isReturn, type, isExp: !!explore };
      }
      [xMin, xMax] = [Math.min(xMin, node.x), Math.max(xMax, node.x)];
      if (node.isReturn) continue;
      for (const [index, child] of node.subIds.entries())
        next.set(child, (next.has(child) ? CENTRE : node.x) + (OFFSETS[node.subIds.length]?.[index] ?? 0));
    }
    level = next;
    followers = following;
  }
  return { mapData, xMin, xNum: xMax - xMin + 1, yNum };
}
