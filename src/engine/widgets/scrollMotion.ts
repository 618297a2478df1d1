import { easings, type Easing } from '../easing';
import type { Point } from '../math';

/** How far a content can be scrolled: 0 to `most` on one axis. */
export interface Track {
  offset: number;
  readonly most: number;
}

/** A movement of the content without the player's finger. Returns false when it has come to its end. */
export interface ScrollMotion {
  step(dt: number, x: Track, y: Track): boolean;
}

/** Share of the speed that friction takes in a second, as an exponent; and how hard an edge pulls back. */
const FRICTION = 2.3;
const SPRING = 14;
/** Units a second under which nobody sees a movement. */
const SLOWEST = 24;

const axes = ['x', 'y'] as const;

/** Runs on after the finger has let go, slower and slower; swings back when it has gone beyond an end. */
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
    // A spring that comes to rest at the edge without swinging through it.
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

/** To a place within a time. */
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

/** After the mouse wheel, whose next step may come before this one has been gone. */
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
