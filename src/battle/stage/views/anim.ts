/*
 * Drives one node of the battle: an activation can start a skeleton animation and a tweened
 * movement side by side. Each reports its end as a signal, the animation through the skeleton's
 * callbacks and the movement through the last call of its tween. Signals pass through emitSoc to
 * the sockets that wait for that type and name, and a socket stays until its listener is done or
 * the view is cleared.
 */
import { isAlive } from '@/engine/component';
import type { Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import type { Skeleton } from '@/engine/skeleton/skeleton';
import { type Tween, tween } from '@/engine/tween';
import { ETw } from '@/ui/controls/tween/eTw';
import { fightSpeed } from '../services/fightSpeed';
import { type Activation, type ActivationData, TrackAction } from './activation';
import { type AnimSocket, SocketType } from './animSocket';

export const STEP_SECONDS = 0.3;
const DELAY_SECONDS = 0.5;
const CURVE_HEIGHT = 100;

/** A view: one node of the battle panel that plays activations and reports its progress through sockets. */
export class Anim {
  protected skeleton: Skeleton | undefined;
  protected _speed = 1;
  private _sockets: AnimSocket[] = [];

  constructor(
    readonly node: Node,
    readonly id: number,
  ) {}

  valid(): boolean {
    return isAlive(this.node);
  }

  get pos(): Point {
    return this.node.position;
  }

  /** Where numbers and texts appear. */
  floatPos(): Point {
    return this.pos;
  }

  active({ data }: Activation): void {
    if (!this.valid()) return;
    this.runAnim(data);
    this.runAction(data);
  }

  speed(rate: number): void {
    this._speed = rate;
    if (this.skeleton) this.skeleton.speed = rate;
  }

  child(node: Node, parent = this.node): void {
    parent.addChild(node);
  }

  socket(sockets: readonly AnimSocket[]): void {
    this._sockets = [...this._sockets, ...sockets];
  }

  /** The list is replaced, never changed, so a pass doesn't see the sockets that its listeners add. */
  emitSoc(type: SocketType, name: string): void {
    // A listener that returns false keeps its socket for later signals.
    for (const socket of this._sockets) {
      if (socket.type === type && socket.names.includes(name) && socket.event(type, name, this.id)) socket.destroy();
    }
    // Filters the current list rather than the one just walked, so sockets added by listeners
    // during the pass are kept.
    if (this._sockets.length) this._sockets = this._sockets.filter((socket) => socket.alive());
  }

  /** Fires every waiting socket with what it waits for. */
  hangUpEmitSoc(): void {
    for (const socket of this._sockets) {
      // Checks again before each name, because a listener may be done after the first one.
      for (const name of socket.names) if (socket.alive()) this.emitSoc(socket.type, name);
    }
  }

  /** Drops the sockets without firing them. */
  clear(): void {
    for (const socket of this._sockets) socket.destroy();
    this._sockets = [];
  }

  destroy(): void {
    this.clear();
    this.node.remove();
    this.node.destroy();
  }

  protected onskeleton(skeleton: Skeleton): void {
    this.skeleton = skeleton;
    skeleton.onComplete = (name) => this.onAnimComplete(name);
    skeleton.onEvent = (name) => this.emitSoc(SocketType.EVENT, name);
  }

  protected onAnimComplete(name: string): void {
    this.emitSoc(SocketType.ANIM, name);
  }

  /**
   * Without a name or a skeleton nothing plays, so no ANIM signal follows from here.
   */
  protected runAnim({ anim, loop = false }: ActivationData): void {
    if (anim) this.skeleton?.play(anim, loop);
  }

  protected runAction(data: ActivationData): void {
    const { action, angle, priority } = data;
    if (!action) return;
    if (angle !== undefined) this.node.angle = angle;
    const steps = tween(this.node);
    // The words run one after another: "delay-move" pauses, then moves, and ends in a single
    // ACTION signal that carries the whole string.
    for (const word of action.split('-')) this.addStep(steps, word, data);
    steps
      .call((node) => {
        if (priority !== undefined) node.priority = priority;
        this.onArrival(action);
      })
      .start();
  }

  protected onArrival(action: string): void {
    this.emitSoc(SocketType.ACTION, action);
  }

  protected addStep(steps: Tween<Node>, word: string, { pos, speed }: ActivationData): void {
    const { node } = this;
    const { value: factor } = fightSpeed;
    if (word.includes(TrackAction.DELAY)) return void steps.delay(DELAY_SECONDS * factor);
    if (word.includes(TrackAction.BEZIER) && pos) {
      // Both control points are the midpoint raised by CURVE_HEIGHT: from (0, 0) to (200, 0) they
      // lie at (100, 100).
      const bend = { x: (node.x + pos.x) / 2, y: (node.y + pos.y) / 2 + CURVE_HEIGHT };
      return void ETw.bezierTo(steps, STEP_SECONDS * factor, bend, bend, pos);
    }
    const goal: { position?: Point; scale?: Point } = {};
    let seconds = STEP_SECONDS;
    if (word.includes(TrackAction.MOVE) && pos) {
      goal.position = pos;
      // Speed can only shorten the step: 60 units at 600 a second take 0.1 s, while 300 units stay
      // at 0.3 s.
      if (speed) seconds = Math.min(seconds, Math.hypot(pos.x - node.x, pos.y - node.y) / speed);
    }
    if (word.includes(TrackAction.SCALE)) {
      goal.scale = node.scale;
      // The node is halved while the chain is still being built, so in "delay-scale" it is already
      // small during the pause.
      node.scale = { x: node.scaleX / 2, y: node.scaleY / 2 };
    }
    // A word that sets no goal, such as "move" without a position, still takes up its time.
    steps.to(seconds * factor, goal);
  }

  /** Fades in, and reports the movement as finished at once. */
  protected fadeIn(action: string | undefined): void {
    if (!action) return;
    this.node.active = true;
    // CardAnim.hp treats an opacity of 1 as hidden, so hit points set at this moment leave no
    // trailing loss.
    this.node.opacity = 1;
    tween(this.node).to(0.3, { opacity: 255 }).start();
    this.emitSoc(SocketType.ACTION, action);
  }
}
