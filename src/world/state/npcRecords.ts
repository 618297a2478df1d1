/*
 * Keeps the player's NPC records and turns differences between stored and pushed ones into events
 * and point changes. `set` replaces the list silently, while `update` compares, merges and
 * announces. `unlockByPoints` finds records that are due and sends them through `update`, so both
 * sources of an unlock are announced alike. The point changes are only returned, and passing them
 * on is up to the caller.
 */
import { assign } from '@/core/data/objects';
import { eventDispatcher, gxls } from '@/game';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { WanJieEvent, WorldEvent } from '../worldEvents';
import { newNpcRecord, npcRow } from '../worldRules';
import { EWorldNpcUnlockType, type NpcRecord } from '../worldTypes';

/** Pairs of a point and the NPC whose change affects it. */
export type PointChanges = [point: number, npcId: number][];

const FULLY_EXPLORED = 100;

const pointChanges = (key: EPointKey, ids: number[]): PointChanges =>
  ids.map((id) => [gxls.getter.getPointType(key, EPointCycleType.FOREVER), id]);

/** The player's state of every NPC. */
export class NpcRecords {
  list: NpcRecord[] = [];

  set(records: readonly NpcRecord[]): void {
    // Defaults come first so that the record's own fields win. The copies keep later merges from
    // altering the caller's objects.
    this.list = records.map((record) => ({ ...newNpcRecord(record.id), ...record }));
  }

  /** Creates the record if the server has sent none. */
  get(id: number): NpcRecord {
    const known = this.list.find((record) => record.id === id);
    if (known) return known;
    this.list.push(newNpcRecord(id));
    return this.list.at(-1)!;
  }

  /** Applies pushed records and announces what has changed. */
  update(records: readonly NpcRecord[]): PointChanges {
    const unlocked: number[] = [];
    const explored: number[] = [];
    const passed: number[] = [];
    const stale = new Set<number>();
    for (const pushed of records.filter(Boolean)) {
      const { id } = pushed;
      const stored = this.get(id);
      // Built on the defaults, not on the stored record: a field that the push leaves out falls
      // back to its default if it has one.
      const next = { ...newNpcRecord(id), ...pushed };
      // The comparisons need the old values, so they must stay ahead of the `assign` below. Only a
      // change from locked to unlocked counts here.
      if (next.isUnlock && !stored.isUnlock) unlocked.push(id);
      if (next.explore !== stored.explore) explored.push(id);
      if (next.isPass !== stored.isPass) passed.push(id);
      // Exploration alone makes an NPC stale only at the top: going from 80 to 90 marks it dirty,
      // from 80 to 100 also stale.
      const isComplete = explored.includes(id) && next.explore >= FULLY_EXPLORED;
      if (isComplete || unlocked.includes(id) || passed.includes(id)) stale.add(id);
      assign(stored, next);
    }
    // Dispatching waits until the loop is done, so that listeners find the whole batch applied.
    if (unlocked.length) eventDispatcher.dispatchEvent(WanJieEvent.NPC_UNLOCK, { ids: unlocked });
    if (stale.size) eventDispatcher.dispatchEvent(WorldEvent.NPC_REFRESH, { ids: [...stale] });
    const dirty = explored.map((npcId) => ({ npcId }));
    if (dirty.length) eventDispatcher.dispatchEvent(WorldEvent.NPC_DIRTY, dirty);
    return [
      ...pointChanges(EPointKey.NPC_ID, unlocked),
      ...pointChanges(EPointKey.NPC_EXPLORE, explored),
      ...pointChanges(EPointKey.NPC_PASS, passed),
    ];
  }

  /** Unlocks the NPCs whose point has just reached its target. */
  unlockByPoints(): PointChanges {
    const due = this.list.filter(({ id, isUnlock }) => {
      const row = isUnlock ? undefined : npcRow(id);
      if (row?.unlockType !== EWorldNpcUnlockType.POINT || !row.point) return false;
      return pointMgr.isChanged(row.point) && pointMgr.check(row.point, row.para ?? 0);
    });
    // The copies matter: setting the flag on the stored record itself would leave `update` no
    // difference to detect. With nothing due, no event is sent.
    return this.update(due.map((record) => ({ ...record, isUnlock: true })));
  }
}
