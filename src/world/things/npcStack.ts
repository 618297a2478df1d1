import { eventDispatcher, EXlsName, gxls } from '@/game';
import { type DirtyNpc, WorldEvent } from '../worldEvents';
import { eventRow, npcRow, placeOf } from '../worldRules';
import { type BossRecord, type Cell, DYNAMIC_NPC_TYPE, EWorldNpcType, type WorldEventRecord } from '../worldTypes';

/** The queues' interface to the world's scene object. */
export interface QueueWorld {
  readonly worldId: number;
  addCustom(npcId: number, modelId: string, cell: Cell): unknown;
}

/** An NPC at a MAP_POS row. */
interface Placement {
  npcId?: number;
  position?: number;
}

/** Collects arrivals at any moment, and places them on the map at the next step. */
abstract class NpcQueue<Item> {
  private pending: Item[] = [];
  /** The NPC types that this queue places. All others are part of the map and are only redrawn. */
  protected readonly types: readonly EWorldNpcType[] = DYNAMIC_NPC_TYPE;

  protected abstract placementOf(item: Item): Placement;

  protected isEqual(a: Item, b: Item): boolean {
    return a === b;
  }

  push(items: readonly Item[]): void {
    this.pending.push(...items);
  }

  clear(): void {
    this.pending = [];
  }

  removeCache(item: Item): void {
    this.pending = this.pending.filter((other) => !this.isEqual(item, other));
  }

  /** Items that listeners push during the step wait for the next one. */
  step(world: QueueWorld): void {
    if (this.pending.length) this.add(this.pending.splice(0), world);
  }

  add(items: readonly Item[], world: QueueWorld): void {
    const things = this.resolve(items, world);
    for (const { npcId, pos } of things) if (pos) world.addCustom(npcId, npcRow(npcId)!.model!, pos);
    announce(things.filter(({ pos }) => !pos));
  }

  /** The things remove themselves when they are refreshed and find nothing left to show. */
  remove(items: readonly Item[], world: QueueWorld): void {
    for (const item of items) this.removeCache(item);
    announce(this.resolve(items, world));
  }

  /** The different things that the items mean in this world. One without a cell is part of the map. */
  private resolve(items: readonly Item[], { worldId }: QueueWorld): DirtyNpc[] {
    const things = new Map<string, DirtyNpc>();
    for (const item of items) {
      const { npcId, position } = this.placementOf(item);
      if (!npcId) continue;
      const npc = npcRow(npcId);
      const place = placeOf(position);
      if (!npc || !this.types.includes(npc.type)) things.set(`${npcId}-static`, { npcId });
      else if (npc.model && place?.worldId === worldId)
        things.set(`${npcId}-${place.x}-${place.y}`, { npcId, pos: { x: place.x, y: place.y } });
    }
    return [...things.values()];
  }
}

function announce(things: DirtyNpc[]): void {
  if (things.length) eventDispatcher.dispatchEvent(WorldEvent.NPC_DIRTY, things);
}

export class EventNpcStack extends NpcQueue<WorldEventRecord> {
  protected override placementOf({ id, pos }: WorldEventRecord): Placement {
    return pos ? { npcId: eventRow(id)?.npc, position: pos } : {};
  }

  protected override isEqual(a: WorldEventRecord, b: WorldEventRecord): boolean {
    return a._id === b._id && a.id === b.id;
  }
}

/** The items of this queue are GLOBAL_TASK ids. */
export class TaskNpcStack extends NpcQueue<number> {
  protected override placementOf(id: number): Placement {
    const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, id);
    return { npcId: row?.npcId, position: row?.npcPos };
  }
}

export class BossNpcStack extends NpcQueue<BossRecord> {
  protected override readonly types = [EWorldNpcType.BOSS];

  protected override placementOf({ bossId, pos }: BossRecord): Placement {
    return pos ? { npcId: Number(gxls.getter.getByIdAndName(EXlsName.JZFY_BASE, bossId)?.npc), position: pos } : {};
  }

  protected override isEqual(a: BossRecord, b: BossRecord): boolean {
    return isSameBoss(a, b);
  }
}

export const isSameBoss = (a: BossRecord, b: BossRecord): boolean => a.bossId === b.bossId && a.pos === b.pos;

/** The items of this queue are MAP_POS ids. */
export class TestNpcStack extends NpcQueue<number> {
  protected override placementOf(position: number): Placement {
    const npc = npcRow(gxls.getter.getByIdAndName(EXlsName.MAP_POS, position)?.type);
    return npc && this.types.includes(npc.type) ? { npcId: npc.id, position } : {};
  }
}

/** The queues of the NPCs that come and go. */
export class NpcStack {
  readonly event = new EventNpcStack();
  readonly task = new TaskNpcStack();
  readonly boss = new BossNpcStack();
  readonly test = new TestNpcStack();

  step(world: QueueWorld): void {
    this.event.step(world);
    this.task.step(world);
    this.boss.step(world);
    this.test.step(world);
  }

  /** Test placements stay. */
  clear(): void {
    this.event.clear();
    this.task.clear();
    this.boss.clear();
  }
}
