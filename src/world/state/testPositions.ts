import { eventDispatcher, EXlsName, gxls, rowsOf } from '@/game';
import { WanJieEvent, WorldEvent } from '../worldEvents';
import { isSameCell, parseCell } from '../worldRules';
import type { Cell } from '../worldTypes';

const keyOf = (npcId: number, { x, y }: Cell) => `${npcId}-${x}-${y}`;

/** A developer aid that shows the NPCs of MAP_POS rows on the map, whether or not they have anything to do there. */
export class TestPositions {
  private readonly positions = new Map<string, number>();

  get ids(): number[] {
    return [...this.positions.values()];
  }

  has(npcId: number, cell: Cell): boolean {
    return this.positions.has(keyOf(npcId, cell));
  }

  /** The id -1 adds all rows. */
  add(positionId: number): void {
    const ids: number[] = [];
    for (const { id, type, pos } of rowsOf(EXlsName.MAP_POS)) {
      const cell = parseCell(pos);
      if (!type || !cell || (positionId !== -1 && positionId !== id)) continue;
      this.positions.set(keyOf(type, cell), id);
      ids.push(id);
    }
    eventDispatcher.dispatchEvent(WanJieEvent.TEST, ids);
  }

  /** Moves a row to another cell, in memory only. */
  move(id: number, to: Cell): void {
    const row = gxls.getter.getByIdAndName(EXlsName.MAP_POS, id);
    const from = parseCell(row?.pos);
    if (!this.positions.size || !row?.type || !from || isSameCell(from, to)) return;
    row.pos = [[to.x, to.y]];
    this.positions.delete(keyOf(row.type, from));
    this.positions.set(keyOf(row.type, to), id);
    eventDispatcher.dispatchEvent(WanJieEvent.TEST, [id]);
    eventDispatcher.dispatchEvent(WorldEvent.NPC_DIRTY, [{ npcId: row.type, pos: from }]);
  }
}
