/*
 * Shows the two masters' figures and the boards under them, and supplies the stepping attack that
 * portrait figures share. An activation reaches `active`, which picks a skeleton animation, a fade
 * or a tween by its type. Tracks learn of progress through sockets, which are emitted by the
 * skeleton's completion callback or by the step itself.
 */
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { stopTweens, tween } from '@/engine/tween';
import { part } from '@/ui/frame/helpers/parts';
import { type CampType, facingOf } from '../stageTypes';
import { type Activation, ActorActionType, AnimType } from './activation';
import { Anim } from './anim';
import { SocketType } from './animSocket';

/** The attack of a figure without one of its own: a step forwards and back. */
export function stepForwards(view: Anim, ui: Node, facing: number, anim = ''): void {
  // An attack may begin while the last step is still running. Stopping that tween also drops its
  // remaining socket calls, and the reset keeps the offset from carrying over.
  stopTweens(ui);
  ui.setPosition(0, 0);
  view.emitSoc(SocketType.EVENT, 'effect0');
  // With a facing of -1 the node moves to (-30, -30). "effect" fires there after 0.1 s, and the
  // socket for `anim` after 0.3 s in all, when the node is back.
  tween(ui)
    .to(0.1, { x: 30 * facing, y: 30 * facing })
    .call(() => view.emitSoc(SocketType.EVENT, 'effect'))
    .delay(0.1)
    .to(0.1, { x: 0, y: 0 })
    .call(() => view.emitSoc(SocketType.ANIM, anim))
    .start();
}

/** The figure of the player or of the enemy's master. It keeps its own pace at every speed. */
export class RoleAnim extends Anim {
  private readonly _facing: number;
  private readonly _figure: Skeleton;

  constructor(node: Node, id: number, path: string, camp: CampType) {
    super(node, id);
    this._facing = facingOf(camp);
    this._figure = part(node, 'anim', Skeleton);
    this._figure.path = path;
    // Multiplied, not assigned, so that the template's scale survives: 0.42 becomes -0.42 for a
    // facing of -1.
    this._figure.node.scaleX *= this._facing;
    this._figure.onComplete = (name) => this.emitSoc(SocketType.ANIM, name);
  }

  override active({ type, data }: Activation): void {
    if (!this.valid()) return;
    switch (type) {
      case AnimType.DEFAULT:
        // `data.anim` is ignored here, unlike in `FigureAnim`, where a default activation can name
        // an animation.
        return this._figure.play(ActorActionType.Relax, true);
      case AnimType.ANIM_IN:
      case AnimType.PREATTACK:
        this.node.active = true;
        return this._figure.play(`${data.anim}|${ActorActionType.Relax}`);
      case AnimType.ATTACK:
        this._figure.play(`${ActorActionType.Atk}|${ActorActionType.Relax}`);
        // The figure plays "Atk" whatever attack was asked for, so the step reports the end under
        // the requested name.
        return stepForwards(this, part(this.node, 'ui'), this._facing, data.anim);
      case AnimType.ACTION_IN:
        return this.fadeIn(data.action);
      default:
        return this.runAction(data);
    }
  }
}

/** The board that a role stands on. */
export class BoardAnim extends Anim {
  private readonly _board: Skeleton;

  constructor(node: Node, id: number, path: string, frame: string | null, camp: CampType) {
    super(node, id);
    this._board = part(node, 'anim', Skeleton);
    this._board.path = path;
    this._board.play('animation', true);
    part(node, 'tai1', Sprite).frame = frame;
    // Mirrors the picture together with the skeleton, whereas `RoleAnim` mirrors its skeleton
    // alone.
    part(node, 'ui').scaleX *= facingOf(camp);
  }

  override active({ type, data }: Activation): void {
    if (!this.valid()) return;
    // Types other than these three are ignored; they don't reach `runAction` as they do in
    // `RoleAnim`.
    if (type === AnimType.DEFAULT) this._board.play('animation', true);
    else if (type === AnimType.ANIM_IN) this.node.active = true;
    else if (type === AnimType.ACTION_IN) this.fadeIn(data.action);
  }
}
