import type { DrawFunction } from '@/core/math/random';
import { HOUR_MS, MINUTE_MS } from '@/core/time/days';
import type { Realm } from './realm';

/** A group in which stand-ins act by themselves, such as a sect. It is part of a shared record. */
export interface LivingGroup {
  id: number;
  /** The hour until which they have acted, counted since 1970. */
  livedHour: number;
}

/** One hour in the life of a group. `realm.now()` is its start, also while the group catches up. */
export interface Hour {
  ts: number;
  /** The hour of the day. */
  hour: number;
  /** False while a group catches up. Send what only matters at once, such as an invitation, if it is true. */
  isNow: boolean;
  /** Numbers from 0 to 1, the same ones whenever this hour is run. */
  draw: DrawFunction;
}

/** What stand-ins do in an hour, if anything. */
export type Deed<Group> = (realm: Realm, group: Group, hour: Hour) => void;

const MOST_HOURS = 7 * 24;

/** By how much the clock's hours begin before those of UTC: half an hour in India, and nothing in most countries. */
const leadOf = (ts: number): number => ((60 - (new Date(ts).getTimezoneOffset() % 60)) % 60) * MINUTE_MS;

/** The number of an hour. It begins when the clock shows a full hour, as phases do. */
export const hourOf = (ts: number): number => Math.floor((ts + leadOf(ts)) / HOUR_MS);
export const startOfHour = (hour: number): number => hour * HOUR_MS - leadOf(hour * HOUR_MS);

export const isBehind = (realm: Realm, { livedHour }: LivingGroup): boolean => livedHour < hourOf(realm.now());

/**
 * Runs the deeds for each hour that has begun since the last call, a week at most. The result doesn't depend on how
 * often somebody looks. A system calls this in the one function through which its handlers get a group.
 */
export function liveOn<Group extends LivingGroup>(realm: Realm, group: Group, deeds: readonly Deed<Group>[]): void {
  const present = hourOf(realm.now());
  const first = Math.max(group.livedHour, present - MOST_HOURS) + 1;
  // Noted first, so that a deed may read the group through the function that calls this.
  group.livedHour = Math.max(present, group.livedHour);
  for (let hour = first; hour <= present; hour++) {
    const ts = startOfHour(hour);
    const isNow = hour === hourOf(realm.clock.present());
    realm.clock.at(ts, () =>
      deeds.forEach((deed, index) => {
        const draw = drawFor(group.id * 7919 + hour * 104_729 + index * 31);
        deed(realm, group, { ts, hour: new Date(ts).getHours(), isNow, draw });
      }),
    );
  }
}

/** A generator of its own (mulberry32), because the battle's one starts alike for neighbouring seeds. */
export function drawFor(number: number): DrawFunction {
  let state = number | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296;
  };
}
