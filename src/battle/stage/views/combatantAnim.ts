import type { Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import { stopTweens, type Tween, tween } from '@/engine/tween';
import { gui } from '@/ui/frame/gui';
import { fill, part } from '@/ui/frame/helpers/parts';
import type { ECardSimpleType } from '../../flow/flowTypes';
import { type BuffRecord, type CampType, facingOf } from '../stageTypes';
import { type Activation, type ActivationData, AnimType } from './activation';
import { Anim } from './anim';
import { SocketType } from './animSocket';

export interface CombatantInfo {
  id: number;
  /** The card's row. */
  rawId: number;
  camp: CampType;
  simple: ECardSimpleType;
  /** The slot that it is drawn in. */
  slot: number;
}

/** The opacity of a combatant in exile. */
export const EXILED = 80;

/** Base class of a card's token, monster figure and portrait figure. Only the token shows bars. */
export abstract class CombatantAnim extends Anim {
  protected readonly facing: number;
  protected abstract readonly floatHeight: number;

  constructor(
    node: Node,
    id: number,
    info: CombatantInfo,
    /** The part that lunges and recoils; it rests at its parent's origin. */
    protected readonly body: Node,
  ) {
    super(node, id);
    this.facing = facingOf(info.camp);
    fill(node, { click: () => gui.openLayer('lyBuffList', { id: info.id, cardId: info.rawId, camp: info.camp }) });
  }

  abstract dead(isDelayed: boolean): void;
  abstract revive(): void;
  abstract set dizziness(isDizzy: boolean);
  abstract set exile(isExiled: boolean);
  protected abstract attack(anim: string): void;
  protected abstract hurt(isDodge: boolean): void;
  /** Plays an animation of the figure itself. */
  protected abstract pose(type: AnimType, data: ActivationData): void;

  hp(_ratio: number): void {}
  mp(_ratio: number): void {}
  shield(_ratio: number): void {}
  statusView(_isVisible: boolean): void {}
  showBuffs(_buffs: readonly BuffRecord[]): void {}

  override floatPos(): Point {
    return { x: this.node.x, y: this.node.y + this.floatHeight };
  }

  override child(node: Node, parent = part(this.node, 'effect')): void {
    super.child(node, parent);
  }

  override active({ type, data }: Activation): void {
    if (!this.valid()) return;
    switch (type) {
      case AnimType.ATTACK:
        return this.attack(data.anim ?? '');
      case AnimType.HURT:
        return this.hurt(!data.value);
      case AnimType.NONE_ACTIVE:
        return this.shiver(data.action);
      case AnimType.ACTION_IN:
        this.statusView(true);
        return this.fadeIn(data.action);
      case AnimType.ANIM_IN:
        this.node.active = true;
        return this.pose(type, data);
      case AnimType.DEFAULT:
      case AnimType.PREATTACK:
        return this.pose(type, data);
      default:
        return this.runAction(data);
    }
  }

  /** Puts the body back at rest and returns a new tween of it. */
  protected fromRest(): Tween<Node> {
    stopTweens(this.body);
    this.body.setPosition(0, 0);
    this.body.scale = 1;
    return tween(this.body);
  }

  /** Gives way by `reach` units, holds, and comes back. */
  protected recoil(reach: number, scale = 1): void {
    this.fromRest()
      .to(0.1, { x: -reach * this.facing, y: (-reach / 2) * this.facing, scale })
      .delay(0.2)
      .to(0.1, { x: 0, y: 0, scale: 1 })
      .start();
  }

  private shiver(action: string | undefined): void {
    if (!action) return;
    this.fromRest().to(0.05, { x: -10 }).to(0.1, { x: 10 }).to(0.1, { x: -10 }).to(0.05, { x: 0 }).start();
    // The signal has a tween of its own, so that a hurt which stops the body doesn't swallow it.
    tween(this.node)
      .delay(0.3)
      .call(() => this.emitSoc(SocketType.ACTION, action))
      .start();
  }
}
