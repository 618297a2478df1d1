// Where things stand on the war's map. Each week has a map of its own, which is the same for everybody.
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { JM_WAR_COLUMN, JM_WAR_ROW } from '@/core/constants/numbers';
import type { DrawFunction } from '@/core/math/random';
import { formatItemKey, GATE_RINGS } from '@/sect/war/warRules';
import { EJmWarGridType as Type } from '@/sect/war/warTypes';
import { drawFor } from '../../server/life';

export interface WarLayout {
  /** Buildings, from the rim inwards, and then towers. */
  places: readonly string[];
  boxes: readonly string[];
  decorations: readonly string[];
  /** The key of what stands on a tile, by column and row. */
  at: ReadonlyMap<number, string>;
}

const { BOX, BUILDING, DECORATION, EMPTY, JM_BOX, TOWER } = Type;
const MIDDLE = { col: (JM_WAR_COLUMN - 1) / 2, row: (JM_WAR_ROW - 1) / 2 };
const RIM = 18.5;

const BESIDE = [[-1, 0], [1, 0], [0, -1], [0, 1]] as const; // prettier-ignore
const AROUND = [...BESIDE, [-1, -1], [-1, 1], [1, -1], [1, 1]] as const; // prettier-ignore
/** The tiles that something tall would hide. */
const BEHIND = [[-1, 0], [0, 1], [-1, 1]] as const; // prettier-ignore

export const tileOf = (col: number, row: number): number => col * 100 + row;
const distanceTo = (a: { col: number; row: number }, b: { col: number; row: number }) =>
  Math.hypot(a.col - b.col, a.row - b.row);

/** The map while it is laid out. */
class Ground {
  readonly at = new Map<number, string>();
  private readonly types = new Map<number, Type>();

  constructor(private readonly draw: DrawFunction) {}

  keysOf(type: Type): string[] {
    return [...this.at].filter(([tile]) => this.types.get(tile) === type).map(([, key]) => key);
  }

  put(type: Type, id: number, col: number, row: number): void {
    this.at.set(tileOf(col, row), formatItemKey(id, col, row));
    this.types.set(tileOf(col, row), type);
  }

  /** Puts it on the first tile with room that it draws between two distances from the middle. */
  scatter(type: Type, id: number, from: number, to: number): void {
    for (let attempt = 0; attempt < 400; attempt++) {
      const col = Math.floor(this.draw() * JM_WAR_COLUMN);
      const row = Math.floor(this.draw() * JM_WAR_ROW);
      if (this.at.has(tileOf(col, row))) continue;
      const distance = distanceTo({ col, row }, MIDDLE);
      // The last attempts take any free tile, so that the map holds what its table promises.
      if (attempt > 300 || (distance >= from && distance <= to && this.hasRoom(type, col, row)))
        return this.put(type, id, col, row);
    }
  }

  private hasRoom(type: Type, col: number, row: number): boolean {
    const has = (offsets: readonly (readonly [number, number])[], types: readonly Type[]) =>
      offsets.some(([c, r]) => types.includes(this.types.get(tileOf(col + c, row + r)) ?? EMPTY));
    if (type === DECORATION || type === EMPTY) return !has(BEHIND, [BUILDING, TOWER]);
    return !has(AROUND, [BUILDING, TOWER]) && !has(BESIDE, [BOX, JM_BOX]);
  }
}

function lay(seed: number): WarLayout {
  const draw = drawFor(seed);
  const ground = new Ground(draw);
  const rows = rowsOf(EXlsName.JIE_MENG_WAR);
  const ofType = (type: Type) => rows.filter((row) => row.type === type);
  ofType(BUILDING).forEach(({ id, num }, ring) => {
    const turn = draw();
    const radius = GATE_RINGS[ring] ?? 0;
    for (let index = 0; index < num; index++) {
      const angle = (2 * Math.PI * (index + turn)) / num;
      const col = Math.round(MIDDLE.col + radius * Math.cos(angle));
      const row = Math.round(MIDDLE.row + radius * Math.sin(angle));
      ground.put(BUILDING, id, col, row);
    }
  });
  ofType(TOWER).forEach(({ id, num }, ring) => {
    for (let index = 0; index < num; index++) ground.scatter(TOWER, id, ring ? 3 : 9, ring ? 9 : 17);
  });
  for (const type of [BOX, JM_BOX])
    ofType(type).forEach(({ id, num }, kind, kinds) => {
      const outer = RIM - (12 * kind) / kinds.length;
      for (let index = 0; index < num; index++) ground.scatter(type, id, Math.max(0, outer - 11), outer);
    });
  for (const { id, num, type } of [...ofType(EMPTY), ...ofType(DECORATION)])
    for (let index = 0; index < num; index++) ground.scatter(type, id, 0, 40);
  return {
    places: [...ground.keysOf(BUILDING), ...ground.keysOf(TOWER)],
    boxes: [...ground.keysOf(BOX), ...ground.keysOf(JM_BOX)],
    decorations: [...ground.keysOf(DECORATION), ...ground.keysOf(EMPTY)],
    at: ground.at,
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
