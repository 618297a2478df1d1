import { game } from '@/engine/game';
import type { Point } from '@/engine/math';
import { Node } from '@/engine/node';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { stopTweens, type Tween, tween } from '@/engine/tween';
import { FightAssetsRemote } from '../services/fightAssets';
import { type CampType, facingOf } from '../stageTypes';
import { type ActivationData, TrackAction } from './activation';
import { Anim, STEP_SECONDS } from './anim';
import { type AnimSocket, SocketType } from './animSocket';

export interface EffectInfo {
  spine: string;
  camp: CampType;
  priority?: number;
  /** With 1 the effect is mirrored for the enemy side. */
  overturn?: number;
  scale?: number;
  socket?: AnimSocket[];
}

/** Where an effect that crosses the screen starts and ends, measured from the middle. */
export const crossReach = (): number => game.visibleSize.width / 2 + 100;

/** The view of a flash, a missile or a buff's loop. */
export class EffectAnim extends Anim {
  info!: EffectInfo;
  private readonly _skeleton: Skeleton;
  private _isCrossing = false;

  constructor(id: number) {
    super(new Node('effect'), id);
    this._skeleton = this.node.addComponent(Skeleton);
    this.onskeleton(this._skeleton);
  }

  /** Makes the view ready for an effect. A parked view can be set up again. */
  setUp({ socket = [], ...info }: EffectInfo, pos: Point): void {
    const { node } = this;
    const { overturn = 1, scale = 1 } = info;
    this.info = info;
    this.clear();
    this.socket(socket);
    stopTweens(node);
    node.active = true;
    node.position = pos;
    node.angle = 0;
    node.scale = { x: overturn ? scale * facingOf(info.camp) : scale, y: scale };
    node.priority = info.priority ?? 0;
    this._skeleton.path = FightAssetsRemote.EFFECT_SPINE + info.spine;
  }

  protected override onAnimComplete(name: string): void {
    // A skeleton that failed to load has no events, and its track must not wait for them.
    if (this._skeleton.data) super.onAnimComplete(name);
    else this.hangUpEmitSoc();
  }

  protected override runAction(data: ActivationData): void {
    this._isCrossing = false;
    super.runAction(data);
  }

  protected override addStep(steps: Tween<Node>, word: string, data: ActivationData): void {
    const { pos, action = '' } = data;
    if (!word.includes(TrackAction.CROSS) || !pos) return super.addStep(steps, word, data);
    const endX = crossReach() * facingOf(this.info.camp);
    this._isCrossing = true;
    steps.to(STEP_SECONDS, { position: { x: endX, y: pos.y } });
    tween(this.node)
      .delay((STEP_SECONDS * (pos.x + endX)) / (2 * endX))
      .call(() => this.emitSoc(SocketType.ACTION_HIT, action))
      .start();
  }

  protected override onArrival(action: string): void {
    if (!this._isCrossing) this.emitSoc(SocketType.ACTION_HIT, action);
    super.onArrival(action);
  }
}
