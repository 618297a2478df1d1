/** The tracks that move a side as a whole: the dip of a board at its entry, and the idle sway. */
import type { Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import { RoleActor } from '../actors/actor';
import { fightActor } from '../actors/fightActor';
import { fightAssets } from '../services/fightAssets';
import { fightUI, type ShakeListener } from '../services/fightUI';
import { CampType } from '../stageTypes';
import { AnimType } from '../views/activation';
import { fightAnim } from '../views/fightAnim';
import { Track } from './track';

const DIP_DEPTH = 20;
const SWAY_RADIUS = 5;
const SWAY_SECONDS = 4;

/** How far something is pushed down after sinking and rising again for `seconds` at `speed` units a second. */
const dipAt = (seconds: number, speed: number) => Math.max(0, DIP_DEPTH - Math.abs(seconds * speed - DIP_DEPTH));

export const ringOf = (camp: CampType): Node | null | undefined =>
  fightAssets.node('panel_fight')?.childByName(camp === CampType.LEFT ? 'quan1' : 'quan2');

/** Moves nodes relative to where they stood when it first moved them. */
abstract class ShiftingTrack extends Track {
  private readonly _rest = new WeakMap<Node, Point>();

  protected shift(node: Node | null | undefined, x: number, y: number): void {
    if (!node) return;
    let rest = this._rest.get(node);
    if (!rest) this._rest.set(node, (rest = node.position));
    node.setPosition(rest.x + x, rest.y + y);
  }
}

export class BoardInTrack extends ShiftingTrack {
  private static readonly SPEED = 150;

  protected override start(): void {}

  protected override step(): void {
    const { base, boardId = 0 } = this.data;
    const depth = dipAt(this.time, BoardInTrack.SPEED);
    for (const id of [base.animId, boardId]) this.shift(fightAnim.anim(id)?.node, 0, -depth);
    if (depth > 0) return;
    fightAnim.active(boardId, { type: AnimType.DEFAULT, data: {} });
    this.over();
  }
}

/** Lets a side circle slowly, and dip when the camera shakes on it. It counts frame time and never ends by itself. */
export class IdleTrack extends ShiftingTrack implements ShakeListener {
  private static readonly DIP_SPEED = 100;
  private _angle = Math.PI;
  private _sinceShake = Infinity;

  onShake(focus: CampType): void {
    const isAtRest = dipAt(this._sinceShake, IdleTrack.DIP_SPEED) === 0;
    if (focus === this.data.base.camp && isAtRest) this._sinceShake = 0;
  }

  override destroy(): void {
    fightUI.removeListen(this);
    super.destroy();
  }

  protected override start(): void {
    fightUI.addListen(this);
  }

  protected override step(dt: number): void {
    const { camp } = this.data.base;
    this._angle += (dt * (camp - 1) * 2 * Math.PI) / SWAY_SECONDS;
    this._sinceShake += dt;
    const x = (Math.cos(this._angle) + 1) * SWAY_RADIUS;
    const y = (Math.sin(this._angle) * SWAY_RADIUS) / 2 - dipAt(this._sinceShake, IdleTrack.DIP_SPEED);
    this.shift(ringOf(camp), x, y);
    for (const actor of fightActor.all(camp)) {
      this.shift(fightAnim.anim(actor.anim)?.node, x, y);
      if (actor instanceof RoleActor) this.shift(fightAnim.anim(actor.boardId)?.node, x, y);
    }
  }
}
