import { easings, type Easing } from '../easing';
import type { Point } from '../math';

/** The scroll range, from 0 to `most` on each axis. */
export interface Track {
  offset: number;
  readonly most: number;
}

/** An automatic scroll movement. Its step returns false when it has finished. */
export interface ScrollMotion {
  step(dt: number, x: Track, y: Track): boolean;
}

/** The exponential decay rate of the speed per second, and the stiffness of the spring at an edge. */
const FRICTION = 2.3;
const SPRING = 14;
/** The speed in units per second below which a movement counts as stopped. */
const SLOWEST = 24;

const axes = ['x', 'y'] as const;

/** Inertial scrolling after the finger lifts. It slows down, and springs back from beyond an end. */
export class Glide implements ScrollMotion {
  private readonly speed: Point;

  constructor(
    velocity: Point,
    private readonly bounce: boolean,
  ) {
    this.speed = { ...velocity };
  }

  step(dt: number, x: Track, y: Track): boolean {
    const movesX = this.stepAxis('x', x, dt);
    const movesY = this.stepAxis('y', y, dt);
    return movesX || movesY;
  }

  private stepAxis(axis: 'x' | 'y', track: Track, dt: number): boolean {
    const edge = Math.max(0, Math.min(track.most, track.offset));
    const beyond = track.offset - edge;
    if (!beyond) {
      this.speed[axis] *= Math.exp(-FRICTION * dt);
      track.offset += this.speed[axis] * dt;
      if (!this.bounce && (track.offset < 0 || track.offset > track.most)) {
        track.offset = Math.max(0, Math.min(track.most, track.offset));
        this.speed[axis] = 0;
      }
      if (Math.abs(this.speed[axis]) >= SLOWEST) return true;
      this.speed[axis] = 0;
      return track.offset < 0 || track.offset > track.most;
    }
    // A critically damped spring, which settles at the edge without oscillating.
    const pull = this.speed[axis] + SPRING * beyond;
    const fade = Math.exp(-SPRING * dt);
    const left = (beyond + pull * dt) * fade;
    this.speed[axis] = (this.speed[axis] - SPRING * pull * dt) * fade;
    const rests = left * beyond <= 0 || (Math.abs(left) < 0.5 && Math.abs(this.speed[axis]) < SLOWEST);
    track.offset = rests ? edge : edge + left;
    if (rests) this.speed[axis] = 0;
    return !rests;
  }
}

/** Scrolls to an offset in a fixed time. */
export class Travel implements ScrollMotion {
  private time = 0;
  private from: Point | null = null;

  constructor(
    private readonly to: Partial<Point>,
    private readonly seconds: number,
    private readonly ease: Easing = easings.quadOut,
  ) {}

  step(dt: number, x: Track, y: Track): boolean {
    const tracks = { x, y };
    this.from ??= { x: x.offset, y: y.offset };
    this.time += dt;
    const ratio = this.time >= this.seconds - 1e-6 ? 1 : this.ease(this.time / this.seconds);
    for (const axis of axes) {
      const end = this.to[axis];
      if (end !== undefined) tracks[axis].offset = this.from[axis] + (end - this.from[axis]) * ratio;
    }
    return ratio !== 1;
  }
}

/** Smoothly follows the mouse wheel, whose next step may arrive before this one has finished. */
export class Chase implements ScrollMotion {
  constructor(readonly goal: Point) {}

  step(dt: number, x: Track, y: Track): boolean {
    const near = 1 - Math.exp(-18 * dt);
    let moves = false;
    for (const [track, goal] of [
      [x, this.goal.x],
      [y, this.goal.y],
    ] as const) {
      const left = goal - track.offset;
      const there = Math.abs(left) < 0.5;
      track.offset = there ? goal : track.offset + left * near;
      moves ||= !there;
    }
    return moves;
  }
}
