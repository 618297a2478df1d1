import type { Component } from './component';
import { reportError } from './report';

export type ScheduleCallback = (dt: number) => void;

interface Entry {
  callback: ScheduleCallback;
  interval: number;
  /** Calls left after the next one. */
  left: number;
  /** Seconds until the next call. */
  wait: number;
  /** Seconds since the last call. */
  since: number;
  removed: boolean;
}

const isRemoved = (entry: Entry) => entry.removed;

const active = new Set<Schedules>();

/** The timed callbacks of one component. */
export class Schedules {
  private entries: Entry[] = [];

  constructor(private readonly owner: Component) {}

  add(callback: ScheduleCallback, interval: number, repeat: number, delay: number): void {
    const known = this.entries.find((entry) => entry.callback === callback && !entry.removed);
    if (known) {
      known.interval = interval;
      return;
    }
    this.entries.push({ callback, interval, left: repeat, wait: delay, since: 0, removed: false });
    active.add(this);
  }

  remove(callback: ScheduleCallback): void {
    this.drop((entry) => entry.callback === callback);
  }

  clear(): void {
    this.drop(() => true);
  }

  /** They go at once, since a component that never runs again has no further step. */
  private drop(isMeant: (entry: Entry) => boolean): void {
    for (const entry of this.entries) if (isMeant(entry)) entry.removed = true;
    this.entries = this.entries.filter((entry) => !entry.removed);
  }

  /** Entries added during the frame wait for the next one. */
  step(dt: number): void {
    if (!this.owner.isValid) {
      active.delete(this);
      return;
    }
    if (!this.owner._running) return;
    // A callback may add and remove entries.
    const { entries } = this;
    const count = entries.length;
    for (let i = 0; i < count; i++) this.stepEntry(entries[i]!, dt);
    if (this.entries.some(isRemoved)) this.entries = this.entries.filter((entry) => !entry.removed);
    if (!this.entries.length) active.delete(this);
  }

  private stepEntry(entry: Entry, dt: number): void {
    if (entry.removed) return;
    entry.wait -= dt;
    entry.since += dt;
    // The small allowance keeps a 0.1 s interval at every sixth frame in spite of rounding.
    while (entry.wait <= 1e-6 && !entry.removed) {
      const since = entry.since;
      entry.since = 0;
      entry.wait = entry.interval > 0 ? entry.wait + entry.interval : 0;
      if (entry.left-- <= 0) entry.removed = true;
      try {
        entry.callback.call(this.owner, since);
      } catch (error) {
        reportError('scheduled callback', error);
      }
      if (entry.interval <= 0) break;
    }
  }
}

/** A component that gets its first schedule during this frame starts with the next one. */
export function stepSchedules(dt: number): void {
  for (const schedules of Array.from(active)) schedules.step(dt);
}
