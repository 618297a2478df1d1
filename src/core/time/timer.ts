import { gd } from '../data/gd';

export enum TimerType {
  MINU,
  SEC,
  TO,
  BY,
}

/** Calls back each minute or second of the server's clock, once at a server time, or every so many seconds of game time. */
export class Timer {
  private running = false;
  private elapsed = 0;
  private callback: (() => void) | undefined;

  private constructor(
    readonly type: TimerType,
    private readonly value: number,
  ) {}

  static minu(): Timer {
    return new Timer(TimerType.MINU, -1);
  }
  static sec(): Timer {
    return new Timer(TimerType.SEC, -1);
  }
  /** Creates a timer that fires once, at a server time in milliseconds. */
  static to(time: number): Timer {
    return new Timer(TimerType.TO, time);
  }
  /** Creates a timer that fires every `seconds` of game time, at most once a frame. */
  static by(seconds: number): Timer {
    return new Timer(TimerType.BY, seconds);
  }

  get active(): boolean {
    return this.running;
  }

  // oxlint-disable-next-line unicorn/no-thenable -- nobody awaits a timer
  then(callback: () => void): this {
    this.callback = callback;
    return this;
  }

  /** `now` calls back at once as well, unless the timer waits for a server time. */
  start(now = false): this {
    if (now && this.type !== TimerType.TO) this.excute();
    this.running = true;
    timerSys.add(this);
    return this;
  }

  stop(): void {
    this.running = false;
  }

  excute(): void {
    if (this.type === TimerType.TO) this.running = false;
    try {
      this.callback?.();
    } catch (error) {
      console.error('timer failed:', error);
    }
  }

  /** Whether the timer should fire in this step. */
  isDue(dt: number, newSecond: boolean, newMinute: boolean): boolean {
    switch (this.type) {
      case TimerType.SEC:
        return newSecond;
      case TimerType.MINU:
        return newMinute;
      case TimerType.TO:
        return this.value <= timerSys.ts;
      case TimerType.BY:
        this.elapsed += dt;
        if (this.value > this.elapsed) return false;
        this.elapsed -= this.value;
        return true;
    }
  }
}

/** Steps all timers. The main scene calls it each frame, so timers are paused in other scenes. */
export class TimerSystem {
  private running: Timer[] = [];
  private pending: Timer[] = [];
  private second = 0;
  private minute = 0;

  get ts(): number {
    return gd.sysTs;
  }

  /** The timer starts running at the next step. */
  add(timer: Timer): void {
    if (!this.running.includes(timer) && !this.pending.includes(timer)) this.pending.push(timer);
  }

  clear(): void {
    this.running = [];
    this.pending = [];
  }

  step(dt: number): void {
    for (const timer of this.pending.splice(0)) if (timer.active) this.running.push(timer);

    const time = new Date(this.ts);
    const newSecond = time.getSeconds() !== this.second;
    const newMinute = time.getMinutes() !== this.minute;
    this.second = time.getSeconds();
    this.minute = time.getMinutes();

    const walked = this.running;
    for (const timer of walked) {
      if (timer.active && timer.isDue(dt, newSecond, newMinute)) timer.excute();
      if (this.running !== walked) return;
    }
    if (walked.some((timer) => !timer.active)) this.running = walked.filter((timer) => timer.active);
  }
}

export const timerSys = new TimerSystem();
