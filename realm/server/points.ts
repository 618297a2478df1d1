import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { PointCell } from '@/config/lookups/pointText';
import { assign } from '@/core/data/objects';
import '@/shell/points/pointAccessor';
import type { ServerPoints } from '@/shell/points/pointData';
import { EPointCycleType, type EPointKey, EPointRecordType } from '@/shell/points/pointKeys';
import type { Player } from './player';

declare module './system' {
  interface Hooks {
    /** Runs at every count with the counted value, also if a highest value stays as it is. */
    onCount(player: Player, key: EPointKey, value: number): void;
    /** Runs after a point has been counted, or after a computed one has risen. */
    onPoint(player: Player, key: EPointKey): void;
  }
  interface PlayerRecord {
    /** The player's counters, by their id in GLOBAL_POINT. */
    point: Record<number, number>;
  }
  interface Lists {
    /** Points that are computed from the player's record instead of counted. `fields` are the condition's parameters. */
    pointReaders: Partial<Record<EPointKey, (player: Player, ...fields: number[]) => number>>;
    /** Points that the whole game server has in common, which the client gets with the player's own. */
    serverPoints: Partial<Record<EPointKey, (player: Player) => number>>;
  }
}

export function announcePoint(player: Player, key: EPointKey): void {
  for (const hook of player.realm.hooks('onPoint')) hook(player, key);
}

const cycleOf = (id: number) => EPointCycleType[rowOf(id)?.cycleType ?? EPointCycleType.FOREVER]!.toLowerCase();
const rowOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, id);

/** Counts something that the player did, in every cycle, and notifies the client. */
export function count(player: Player, key: EPointKey, value = 1): void {
  for (const hook of player.realm.hooks('onCount')) hook(player, key, value);
  const changed: ServerPoints = {};
  for (const id of gxls.getter.getPointIdsByKey(key)) {
    const before = player.data.point[id];
    const after = joined(before, value, rowOf(id)!.recordType);
    if (after === before) continue;
    player.data.point[id] = after;
    (changed[cycleOf(id)] ??= { keyValue: {} }).keyValue![id] = after;
  }
  if (!Object.keys(changed).length) return;
  player.notify({ point: changed });
  announcePoint(player, key);
}

/** The stored value of a point after a new one. */
export function joined(before: number | undefined, value: number, type = EPointRecordType.ACC): number {
  if (type === EPointRecordType.ACC) return (before ?? 0) + value;
  if (type === EPointRecordType.MAX) return Math.max(before ?? 0, value);
  if (type === EPointRecordType.MIN) return Math.min(before ?? value, value);
  return value;
}

/** The counters of the given cycles, in the form that the client expects. */
export function pointsOf(player: Player, cycles: readonly EPointCycleType[] = [1, 2, 3, 4]): ServerPoints {
  const points: ServerPoints = Object.fromEntries(
    cycles.map((cycle) => [EPointCycleType[cycle]!.toLowerCase(), { keyValue: {} }]),
  );
  for (const [id, value] of Object.entries(player.view.point)) {
    const cycle = points[cycleOf(Number(id))];
    if (cycle) cycle.keyValue![id] = value;
  }
  if (points.forever) assign(points.forever.keyValue!, serverPointsOf(player));
  return points;
}

const serverPointsOf = (player: Player): Record<number, number> =>
  Object.fromEntries(
    Object.entries(player.realm.lists.serverPoints).map(([key, read]) => [
      gxls.getter.getPointType(key, EPointCycleType.FOREVER),
      read(player),
    ]),
  );

/** Sends the points of the whole server after a change. */
export const notifyServerPoints = (player: Player): void =>
  player.notify({ point: { forever: { keyValue: serverPointsOf(player) } } });

/** The present value of a point, counted or computed. */
export function pointValue(player: Player, cell: PointCell): number {
  const [id = 0, ...fields] = gxls.getter.xlxItem2Array(cell);
  const key = rowOf(id)?.key as EPointKey;
  const { pointReaders, serverPoints } = player.realm.lists;
  const reader = pointReaders[key] ?? serverPoints[key];
  return reader ? reader(player, ...fields) : (player.view.point[id] ?? 0);
}

/** Whether a condition is met, as the client checks it. */
export function isReached(player: Player, cell: PointCell, target: number): boolean {
  const [id = 0] = gxls.getter.xlxItem2Array(cell);
  if (!id) return true;
  const value = pointValue(player, cell);
  return rowOf(id)?.recordType === EPointRecordType.MIN ? value > 0 && value <= target : value >= target;
}

/** Clears the counters of the given cycles. */
export function forget({ data }: Player, cycles: readonly EPointCycleType[]): void {
  for (const id of Object.keys(data.point).map(Number))
    if (cycles.includes(rowOf(id)?.cycleType ?? 0)) delete data.point[id];
}
