// Rules of the sect war that the client and the realm share.
import { gxls } from '@/config/gxls';
import { gd } from '@/core/data/gd';
import { parseJsonRecord } from '@/core/data/json';
import { addDays, getDayStartTime } from '@/core/time/days';
import type { Span } from '@/core/time/timeSpans';
import { parseItemKey } from '@/world/iso/isoTypes';
import '../jmAccessor';
import { EZMWarDataID, type WarEffect } from './warTypes';

export { formatItemKey, formatMaskKey } from '@/world/iso/isoTypes';

/** The link of the war's entrance, which opens the war for a player. */
export const WAR_LINK = 8300;

/** The grid id, column and row of a thing on the map. */
export function jmWarParserMapKey(key: string): [id: number, col: number, row: number] {
  const { id, col, row } = parseItemKey(key);
  return [id, col, row];
}

export function formatItemData(key: string): { itemId: number; col: number; row: number } {
  const { id: itemId, col, row } = parseItemKey(key);
  return { itemId, col, row };
}

/** Adds the keys that a list lacks. */
export function idPosAdd(keys: string | readonly string[], list: string[]): void {
  for (const key of [keys].flat()) if (!list.includes(key)) list.push(key);
}

/** The name of a count that is shown as an item; other items have none. */
export const ZMWarIDTranKey = (id: number): string => EZMWarDataID[id] ?? '';

export interface TimedEffect {
  id: number;
  /** 0 for an effect without an end. */
  endTs: number;
  /** An `EJmWarInvincibleType`, or 0. */
  type: number;
}

export function ZMWarTranEffectData({ id = 0, para = '' }: WarEffect): TimedEffect {
  const endTs = Number(para || NaN);
  if (!Number.isNaN(endTs)) return { id, endTs, type: 0 };
  const { endTs: end = 0, type = 0 } = parseJsonRecord<{ endTs: number; type: number }>(para);
  return { id, endTs: end, type };
}

/** When the next buildings fall: none in the night after the first day, and 0 after the war's last night. */
export function ZMWarGetNextDestroyTime(round: number, time: number = gd.sysTs): number {
  const [[hour, minute]] = gxls.getter.getJmConfig().endTime;
  const nightOf = (ts: number) => new Date(getDayStartTime(ts)).setHours(hour, minute);
  let next = nightOf(time);
  if (gd.sysTs >= next) next = nightOf(addDays(gd.sysTs, 1));
  if (round === 1) next = addDays(next, 1);
  return next > gxls.getter.getWarOpenTs().endTs ? 0 : next;
}

/** How many buildings fall at the end of a round: half of those that stand, from the second one on. */
export const destroyNumOf = (round: number, buildings: number): number => buildings / 2 ** (round - 1 || 1);

/** The hours of attacks that hold `now`, or the next ones. */
export function attackHoursAt(now: number): Span {
  const { ackTime, ackDay } = gxls.getter.getJmConfig();
  const [from, to] = ackTime;
  for (let ahead = 0; ; ahead++) {
    const day = addDays(getDayStartTime(now), ahead);
    const endTs = new Date(day).setHours(...to);
    if (now < endTs && (ahead > 7 || ackDay[0].includes(new Date(day).getDay())))
      return { startTs: new Date(day).setHours(...from), endTs };
  }
}

/** From this round on, a Friday, a sect without a home may take a gate that no group holds. */
export const OPEN_GATES_FROM = 6;

/** The rings of buildings, in tiles from the middle of the map. One ring falls each night, the outermost first. */
export const GATE_RINGS = [16.6, 12.9, 9.4, 6.4, 4, 2.3, 0] as const;

/** How far the land reaches from the middle, in tiles, once so many rings have fallen. */
export const edgeAfter = (nights: number): number => ((GATE_RINGS[nights - 1] ?? 0) + (GATE_RINGS[nights] ?? 0)) / 2;
