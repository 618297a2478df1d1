/*
 * Tracks which animation a skeleton is in and how far it has got, and tells listeners of events
 * and completions. `play` and `queue` only set up entries; `step` then advances the current one,
 * fires its due events and moves on to the next entry or round. Listeners may call back into this
 * class, so `step` checks `entry` after them and stops if it was replaced.
 */
import { reportError, warnOnce } from '../report';
import type { Animation, SkeletonData } from './skeletonData';

interface Entry {
  name: string;
  loop: boolean;
  onEnd: (() => void) | undefined;
}

/**
 * The animation queue of a skeleton; it works without a display. Unknown names and missing data take no time but still
 * report completion, because game flow waits for it.
 */
export class Playback {
  onComplete: ((animation: string) => void) | null = null;
  onEvent: ((event: string, animation: string) => void) | null = null;
  /** Seconds into the animation. */
  time = 0;
  /** Seconds since the animation began, including all loops. */
  running = 0;
  private entry: Entry | null = null;
  private readonly queued: Entry[] = [];
  private ended = true;
  private nextEvent = 0;

  /** `onFollow` is called before a queued animation follows another. */
  constructor(private readonly onFollow: () => void) {}

  get name(): string {
    return this.entry?.name ?? '';
  }

  /** Whether an animation is still running. */
  get isPlaying(): boolean {
    return !this.ended;
  }

  play(name: string, loop: boolean, onEnd?: () => void): void {
    this.queued.length = 0;
    this.begin({ name, loop, onEnd });
  }

  queue(name: string, loop: boolean, onEnd?: () => void): void {
    if (this.ended) this.begin({ name, loop, onEnd });
    else this.queued.push({ name, loop, onEnd });
  }

  /**
   * Called from a listener, this also stops the `step` in progress, which finds `entry` changed.
   */
  clear(): void {
    this.queued.length = 0;
    this.entry = null;
    this.ended = true;
  }

  private begin(entry: Entry): void {
    this.entry = entry;
    this.ended = false;
    this.time = 0;
    this.running = 0;
    this.nextEvent = 0;
  }

  animation(data: SkeletonData | null): Animation | undefined {
    return this.entry ? data?.animation(this.entry.name) : undefined;
  }

  step(data: SkeletonData | null, dt: number): void {
    let rest = dt;
    while (!this.ended) {
      const entry = this.entry!;
      const animation = this.animation(data);
      if (data && !animation) warnOnce(`skeleton "${data.name}" has no animation "${entry.name}"`);
      const seconds = animation?.seconds ?? 0;
      this.time += rest;
      this.running += rest;
      if (!this.fireEvents(animation, entry)) return;
      // Summed frame times can fall just short of the end, so a tiny shortfall counts as done.
      if (this.time < seconds - 1e-6) return;
      // Time left over carries into what comes next: 0.4 s into a 0.5 s animation, a step of 0.3
      // leaves 0.2.
      rest = Math.max(0, this.time - seconds);
      const next = this.queued.shift();
      if (next) {
        // Must come before `begin`, since the skeleton's handler looks up the outgoing animation
        // by name.
        this.onFollow();
        this.begin(next);
      } else if (entry.loop && seconds > 0) {
        // Needs a length above zero. An empty loop ends instead, as the `while` would never exit.
        this.time = 0;
        // The next pass adds `rest` again, so it is taken off here to count once.
        this.running -= rest;
        this.nextEvent = 0;
      } else {
        this.time = seconds;
        this.ended = true;
      }
      if (!this.complete(entry, next ?? entry)) return;
    }
  }

  /** Returns false if a listener started another animation. */
  private fireEvents(animation: Animation | undefined, entry: Entry): boolean {
    if (!animation) return true;
    const { events } = animation;
    while (this.nextEvent < events.length && events[this.nextEvent]![0] <= this.time + 1e-6) {
      const name = events[this.nextEvent++]![1];
      call(() => this.onEvent?.(name, entry.name));
      if (this.entry !== entry) return false;
    }
    return true;
  }

  private complete(entry: Entry, follower: Entry): boolean {
    const { onEnd } = entry;
    // Cleared before the call, so a loop runs it after the first round only.
    entry.onEnd = undefined;
    if (onEnd) call(onEnd);
    call(() => this.onComplete?.(entry.name));
    return this.entry === follower;
  }
}

function call(listener: () => void): void {
  try {
    listener();
  } catch (error) {
    reportError('listener of a skeleton', error);
  }
}
