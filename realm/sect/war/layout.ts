// Where things stand on the war's map. Each week has a map of its own, which is the same for everybody.
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { JM_WAR_COLUMN, JM_WAR_ROW } from '@/core/constants/numbers';
import { formatItemKey, GATE_RINGS, jmWarParserMapKey } from '@/sect/war/warRules';
import { EJmWarGridType } from '@/sect/war/warTypes';
import { drawFor } from '../../server/life';

export interface WarLayout {
  /** Buildings, from the rim inwards, and then towers. */
  places: readonly string[];
  boxes: readonly string[];
  decorations: readonly string[];
  /** The key of what stands on a tile, by column and row. */
  at: ReadonlyMap<number, string>;
}

const { BOX, BUILDING, DECORATION, JM_BOX, TOWER } = EJmWarGridType;
const MIDDLE = { col: (JM_WAR_COLUMN - 1) / 2, row: (JM_WAR_ROW - 1) / 2 };
const RIM = 18.5;

export const tileOf = (col: number, row: number): number => col * 100 + row;
const distanceTo = (a: { col: number; row: number }, b: { col: number; row: number }) =>
  Math.hypot(a.col - b.col, a.row - b.row);

function lay(seed: number): WarLayout {
  const draw = drawFor(seed);
  const at = new Map<number, string>();
  const lists: Record<number, string[]> = { [BUILDING]: [], [TOWER]: [], [BOX]: [], [JM_BOX]: [], [DECORATION]: [] };
  const put = (type: EJmWarGridType, id: number, col: number, row: number) => {
    const key = formatItemKey(id, col, row);
    at.set(tileOf(col, row), key);
    lists[type]!.push(key);
  };
  /** Whether a tile is free and no building or tower stands within so many tiles. */
  const hasRoom = (col: number, row: number, gap: number) => {
    if (at.has(tileOf(col, row))) return false;
    return [...lists[BUILDING]!, ...lists[TOWER]!].every((key) => {
      const [, c, r] = jmWarParserMapKey(key);
      return Math.max(Math.abs(c - col), Math.abs(r - row)) > gap;
    });
  };
  /** Tries tiles between two distances from the middle until one has room. */
  const scatter = (type: EJmWarGridType, id: number, from: number, to: number, gap: number) => {
    for (let attempt = 0; attempt < 400; attempt++) {
      const col = Math.floor(draw() * JM_WAR_COLUMN);
      const row = Math.floor(draw() * JM_WAR_ROW);
      const distance = distanceTo({ col, row }, MIDDLE);
      // The last attempts take any free tile, so that the map holds what its table promises.
      const isLate = attempt > 300;
      if ((isLate || (distance >= from && distance <= to)) && hasRoom(col, row, isLate ? 0 : gap))
        return put(type, id, col, row);
    }
  };

  const rows = rowsOf(EXlsName.JIE_MENG_WAR);
  const ofType = (type: EJmWarGridType) => rows.filter((row) => row.type === type);
  ofType(BUILDING).forEach(({ id, num }, ring) => {
    const turn = draw();
    const radius = GATE_RINGS[ring] ?? 0;
    for (let index = 0; index < num; index++) {
      const angle = (2 * Math.PI * (index + turn)) / num;
      const col = Math.round(MIDDLE.col + radius * Math.cos(angle));
      const row = Math.round(MIDDLE.row + radius * Math.sin(angle));
      put(BUILDING, id, col, row);
    }
  });
  ofType(TOWER).forEach(({ id, num }, ring) => {
    for (let index = 0; index < num; index++) scatter(TOWER, id, ring ? 3 : 9, ring ? 9 : 17, 1);
  });
  for (const type of [BOX, JM_BOX])
    ofType(type).forEach(({ id, num }, kind, kinds) => {
      const outer = RIM - (kind * RIM) / kinds.length;
      for (let index = 0; index < num; index++) scatter(type, id, Math.max(0, outer - 8), outer, 1);
    });
  for (const { id, num } of ofType(DECORATION))
    for (let index = 0; index < num; index++) scatter(DECORATION, id, 0, 40, 1);
  return {
    places: [...lists[BUILDING]!, ...lists[TOWER]!],
    boxes: [...lists[BOX]!, ...lists[JM_BOX]!],
    decorations: lists[DECORATION]!,
    at,
  };
}

/** By the loaded table, which is another one after a change of the content. */
const known = new WeakMap<object, Map<number, WarLayout>>();

export function layoutOf(weekTs: number): WarLayout {
  const table = gxls.getter.getConfigByName(EXlsName.JIE_MENG_WAR) ?? {};
  const layouts = known.get(table) ?? new Map<number, WarLayout>();
  known.set(table, layouts);
  let layout = layouts.get(weekTs);
  if (!layout) layouts.set(weekTs, (layout = lay(Math.round(weekTs / 60_000))));
  return layout;
}
