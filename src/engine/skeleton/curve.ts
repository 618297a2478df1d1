/*
 * Turns a timeline into an object that yields a value for a moment. Plain keyframes read the
 * animation's time, while both kinds of cycle ignore it and read the clock.
 */
import { easings, type Easing } from '../easing';
import type { Key, Timeline } from './format';

/** A timeline compiled for fast evaluation each frame. */
export interface Curve {
  /** `time` is the animation's time. Cycles follow `clock`, which keeps running across animations. */
  at(time: number, clock: number): number;
}

export function curveOf(timeline: Timeline): Curve {
  if (Array.isArray(timeline)) return new Keys(timeline);
  const { every, phase = 0 } = timeline;
  if ('keys' in timeline) {
    const keys = new Keys(timeline.keys);
    // With `every` 2 and `phase` 0.25, a clock of 3 gives 1.75 turns, of which 0.75 remain, so the
    // keys are read at 1.5.
    return { at: (_time, clock) => keys.at(((clock / every + phase) % 1) * every) };
  }
  const { swing, around = 0 } = timeline;
  return { at: (_time, clock) => around + swing * Math.sin((clock / every + phase) * 2 * Math.PI) };
}

class Keys implements Curve {
  private readonly times: number[];
  private readonly values: number[];
  private readonly ease: Easing[];

  constructor(keys: Key[]) {
    this.times = keys.map(([time]) => time);
    this.values = keys.map(([, value]) => value);
    this.ease = keys.map(([, , easing = 'linear']) => easings[easing]);
  }

  at(time: number): number {
    const { times, values } = this;
    const last = times.length - 1;
    if (time >= times[last]!) return values[last]!;
    if (time <= times[0]!) return values[0]!;
    let next = 1;
    // Ends because `time` is below the last key here. Of keys with equal times the later one
    // becomes the start, which makes a jump and keeps the divisor above zero.
    while (times[next]! <= time) next++;
    const from = times[next - 1]!;
    const start = values[next - 1]!;
    return start + (values[next]! - start) * this.ease[next]!((time - from) / (times[next]! - from));
  }
}
