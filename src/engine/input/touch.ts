import { distance, type Point } from '../math';
import type { Node } from '../node';

export type TouchKind = 'touch-start' | 'touch-move' | 'touch-end' | 'touch-cancel';
export type PointerKind = TouchKind | 'mouse-enter' | 'mouse-leave' | 'mouse-wheel';

declare module '../node' {
  /** "capture-…" listeners run before the listeners of the node's descendants. */
  interface NodeEvents extends Record<
    Exclude<PointerKind, 'mouse-wheel'> | `capture-${TouchKind}`,
    [touch: NodeTouch]
  > {
    'mouse-wheel': [wheel: NodeWheel];
  }
}

/** The velocity is measured over this many of the most recent seconds. */
const MEMORY = 0.1;

/** A finger on the screen, or the mouse with its button down. All points are in world units. */
export class Finger {
  readonly start: Point;
  previous: Point;
  location: Point;
  /**
   * Whether the player has lifted it. Otherwise a "touch-cancel" means that the phone has taken the touch away, so what it
   * held must not be dropped there.
   */
  isLifted = false;
  /** Recent positions with their times, oldest first. */
  private trail: { point: Point; time: number }[];

  constructor(
    readonly id: number,
    point: Point,
    time = 0,
  ) {
    this.start = this.previous = this.location = point;
    this.trail = [{ point, time }];
  }

  /** The movement since the previous event. */
  get delta(): Point {
    return { x: this.location.x - this.previous.x, y: this.location.y - this.previous.y };
  }

  /** The distance from the point where the touch began. */
  get reach(): number {
    return distance(this.start, this.location);
  }

  /** The velocity in units per second. It is zero if the finger has paused. */
  get velocity(): Point {
    const last = this.trail.at(-1)!;
    const begin = last.time - MEMORY;
    const first = this.trail.findLast(({ time }) => time <= begin) ?? this.trail[0]!;
    const seconds = Math.max(last.time - Math.max(first.time, begin), 1 / 60);
    return { x: (last.point.x - first.point.x) / seconds, y: (last.point.y - first.point.y) / seconds };
  }

  /** @internal Records a move to dispatch at the next frame. */
  record(point: Point, time: number): void {
    this.trail.push({ point, time });
    if (this.trail.length > 60) this.trail = this.trail.slice(-30);
  }

  /** @internal */
  moveTo(point: Point): void {
    this.previous = this.location;
    this.location = point;
  }
}

/** The state of a finger across events. */
export interface TouchContext {
  takeOver(touch: NodeTouch): void;
  fingersOn(node: Node): Finger[];
}

/** A touch event, dispatched to the touched node and its ancestors. */
export class NodeTouch {
  /** The node whose listeners are being called. */
  currentTarget: Node;
  /** @internal */ _stopped = false;
  /** @internal The one node that still hears this event. */ _owner: Node | null = null;
  /** @internal */ readonly _passedBy: Node[] = [];

  constructor(
    readonly kind: PointerKind,
    /** The topmost node under the finger when it came down. */
    readonly target: Node,
    readonly finger: Finger,
    private readonly context: TouchContext | null = null,
  ) {
    this.currentTarget = target;
  }

  get start(): Point {
    return this.finger.start;
  }
  get previous(): Point {
    return this.finger.previous;
  }
  get location(): Point {
    return this.finger.location;
  }
  get delta(): Point {
    return this.finger.delta;
  }

  /** All fingers that touched the current target or its descendants. */
  get fingers(): Finger[] {
    return this.context?.fingersOn(this.currentTarget) ?? [this.finger];
  }

  /** Keeps the event from the remaining nodes. */
  stopPropagation(): void {
    this._stopped = true;
  }

  /** Call this at the start of a touch to pass it on to the next node behind as well. */
  letThrough(): void {
    this._passedBy.push(this.currentTarget);
  }

  /** Gives the finger to the current target alone; all other nodes get a cancel event. */
  takeOver(): void {
    this._owner = this.currentTarget;
    this.context?.takeOver(this);
  }
}

/** A mouse wheel or touch pad scroll over a node. */
export class NodeWheel extends NodeTouch {
  constructor(
    target: Node,
    finger: Finger,
    /** The scroll distance in browser pixels. Positive values mean left and away from the player. */
    readonly scrollX: number,
    readonly scrollY: number,
  ) {
    super('mouse-wheel', target, finger);
  }
}
