import { easings, type Easing, type EasingName } from './easing';
import { reportError } from './report';

/** Target values for numeric properties, or for records such as a position, where a single number sets all fields. */
export type TweenValues<T> = {
  [key in keyof T]?: T[key] extends number
    ? number
    : T[key] extends object
      ? number | { [part in keyof T[key]]?: number }
      : never;
};

export interface TweenOptions<T> {
  easing?: EasingName | Easing;
  /** Called each frame after the values are set. `ratio` is the eased progress. */
  onUpdate?(target: T, ratio: number): void;
  onComplete?(target: T): void;
  /** Replaces the linear interpolation between start and end. */
  progress?(start: number, end: number, ratio: number, key: string): number;
}

/**
 * One step of a tween. It consumes the given time and returns the remainder, or a negative number if it isn't finished.
 */
interface Step<T> {
  begin(target: T): void;
  run(target: T, dt: number): number;
  /** The properties that it changes, so that one property's tweens can be stopped alone. */
  keys?: readonly string[];
}

const running = new Set<Pick<Tween<object>, 'target' | 'run' | 'stop' | 'matches'>>();
/** The running tween; cleared when one of its own steps stops or restarts it. */
let current: unknown = null;

/**
 * Animates any object: `tween(node).to(0.3, { y: 40 }, { easing: 'backOut' }).delay(1).call(close).start()`. The steps
 * run in sequence. The tween stops when its target is a node or component that has been destroyed.
 */
export class Tween<T extends object> {
  private readonly steps: Step<T>[] = [];
  private index = 0;
  private begun = false;
  private _tag = 0;

  constructor(readonly target: T) {}

  to(seconds: number, values: TweenValues<T>, options: TweenOptions<T> = {}): this {
    return this.add(new Move(seconds, values as Record<string, unknown>, options, false));
  }

  /** Like `to`, with values relative to those at the start of the step. */
  by(seconds: number, values: TweenValues<T>, options: TweenOptions<T> = {}): this {
    return this.add(new Move(seconds, values as Record<string, unknown>, options, true));
  }

  set(values: Partial<T>): this {
    return this.call((target) => Object.assign(target, values));
  }

  delay(seconds: number): this {
    return this.add(new Wait(seconds));
  }

  call(callback: (target: T) => void): this {
    return this.add({ begin: () => undefined, run: (target, dt) => (callback(target), dt) });
  }

  /** Appends the steps of other tweens, which may have other targets. */
  sequence(...parts: Tween<T>[]): this {
    for (const part of parts) this.add(new Nested([part]));
    return this;
  }

  parallel(...parts: Tween<T>[]): this {
    return this.add(new Nested(parts));
  }

  /** Runs all steps so far `times` times in total. */
  repeat(times: number): this {
    const inner = new Tween(this.target);
    inner.steps.push(...this.steps.splice(0));
    return this.add(new Repeat(inner, times));
  }

  repeatForever(): this {
    return this.repeat(Infinity);
  }

  tag(tag: number): this {
    this._tag = tag;
    return this;
  }

  start(): this {
    this.stop();
    this.rewind();
    running.add(this);
    return this;
  }

  stop(): void {
    running.delete(this);
    if (current === this) current = null;
  }

  get isRunning(): boolean {
    return running.has(this);
  }

  /** @internal */
  rewind(): void {
    this.index = 0;
    this.begun = false;
  }

  /** @internal Returns the time left after the last step, or a negative number while it goes on. */
  run(dt: number): number {
    while (current && this.index < this.steps.length) {
      const step = this.steps[this.index]!;
      if (!this.begun) {
        this.begun = true;
        step.begin(this.target);
      }
      dt = step.run(this.target, dt);
      if (dt < 0 || !current) return -1;
      this.index++;
      this.begun = false;
    }
    return dt;
  }

  /** @internal */
  matches(target: object | undefined, tag: number | undefined, key: string | undefined): boolean {
    return (
      (!target || this.target === target) && (tag === undefined || this._tag === tag) && (!key || this.changes(key))
    );
  }

  /** @internal */
  changes(key: string): boolean {
    return this.steps.some(
      (step) =>
        step.keys?.includes(key) ||
        (step instanceof Nested && step.parts.some((part) => part.changes(key))) ||
        (step instanceof Repeat && step.inner.changes(key)),
    );
  }

  private add(step: Step<T>): this {
    this.steps.push(step);
    return this;
  }
}

class Wait<T extends object> implements Step<T> {
  private left = 0;
  constructor(private readonly seconds: number) {}

  begin(): void {
    this.left = this.seconds;
  }
  run(_target: T, dt: number): number {
    this.left -= dt;
    return this.left > 1e-6 ? -1 : Math.max(0, -this.left);
  }
}

interface Track {
  /** The record that holds the number: the target, or a copy of one of its records. */
  holder: Record<string, number>;
  key: string;
  from: number;
  to: number;
}

class Move<T extends object> implements Step<T> {
  readonly keys: readonly string[];
  private tracks: Track[] = [];
  private records: [key: string, record: object][] = [];
  private time = 0;
  private readonly ease: Easing;

  constructor(
    private readonly seconds: number,
    private readonly values: Record<string, unknown>,
    private readonly options: TweenOptions<T>,
    private readonly relative: boolean,
  ) {
    this.keys = Object.keys(values);
    const { easing = 'linear' } = options;
    this.ease = typeof easing === 'function' ? easing : easings[easing];
  }

  begin(target: T): void {
    this.time = 0;
    this.tracks = [];
    this.records = [];
    const holder = target as Record<string, unknown>;
    for (const [key, value] of Object.entries(this.values)) {
      const now = holder[key];
      if (typeof now === 'object' && now) {
        const record = { ...now } as Record<string, number>;
        this.records.push([key, record]);
        const parts =
          typeof value === 'number'
            ? Object.fromEntries(Object.keys(record).map((part) => [part, value]))
            : (value as Record<string, number>);
        for (const [part, end] of Object.entries(parts)) this.track(record, part, end);
      } else this.track(holder as Record<string, number>, key, value as number);
    }
  }

  private track(holder: Record<string, number>, key: string, end: number): void {
    const from = holder[key] ?? 0;
    this.tracks.push({ holder, key, from, to: this.relative ? from + end : end });
  }

  run(target: T, dt: number): number {
    this.time += dt;
    const ended = this.time >= this.seconds - 1e-6;
    const ratio = ended ? 1 : this.ease(this.time / this.seconds);
    const { progress } = this.options;
    for (const { holder, key, from, to } of this.tracks) {
      holder[key] = progress ? progress(from, to, ratio, key) : ended ? to : from + (to - from) * ratio;
    }
    for (const [key, record] of this.records) (target as Record<string, unknown>)[key] = record;
    this.options.onUpdate?.(target, ratio);
    if (!ended) return -1;
    this.options.onComplete?.(target);
    return Math.max(0, this.time - this.seconds);
  }
}

class Nested<T extends object> implements Step<T> {
  private ended: boolean[] = [];
  constructor(readonly parts: Tween<T>[]) {}

  begin(): void {
    this.ended = this.parts.map(() => false);
    for (const part of this.parts) part.rewind();
  }
  run(_target: T, dt: number): number {
    let least = dt;
    this.parts.forEach((part, index) => {
      if (this.ended[index]) return;
      const left = part.run(dt);
      if (left >= 0) this.ended[index] = true;
      least = Math.min(least, left);
    });
    return this.ended.every(Boolean) ? Math.max(0, least) : -1;
  }
}

class Repeat<T extends object> implements Step<T> {
  private left = 0;
  constructor(
    readonly inner: Tween<T>,
    private readonly times: number,
  ) {}

  begin(): void {
    this.left = this.times;
    this.inner.rewind();
  }
  run(_target: T, dt: number): number {
    while (this.left > 0) {
      const rest = this.inner.run(dt);
      if (rest < 0) return rest;
      this.left--;
      this.inner.rewind();
      // A round that takes no time would never let the frame end.
      if (rest === dt && this.left > 0) return -1;
      dt = rest;
    }
    return dt;
  }
}

export const tween = <T extends object>(target: T): Tween<T> => new Tween(target);

/** Selects tweens of a target: all of them, those with a tag, or those that change a given property. */
export interface TweenFilter {
  tag?: number;
  key?: string;
}

export function stopTweens(target?: object, { tag, key }: TweenFilter = {}): void {
  for (const one of running) if (one.matches(target, tag, key)) one.stop();
}

export function hasTweens(target: object, { tag, key }: TweenFilter = {}): boolean {
  for (const one of running) if (one.matches(target, tag, key)) return true;
  return false;
}

/** Tweens started during this call begin with the next frame. */
export function stepTweens(dt: number): void {
  for (const one of Array.from(running)) {
    if (!running.has(one)) continue;
    current = one;
    try {
      const isOver = (one.target as { isValid?: boolean }).isValid === false || one.run(dt) >= 0;
      if (isOver && current) one.stop();
    } catch (error) {
      one.stop();
      reportError('tween', error);
    }
  }
  current = null;
}
