import { CAMPTYPE } from '@/cards/cardTypes';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { game } from '@/engine/game';
import type { Node } from '@/engine/node';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { stopTweens, tween } from '@/engine/tween';
import { part } from '@/ui/frame/helpers/parts';
import { LONE_SLOT } from '../layout';
import { FightAssetsRemote } from '../services/fightAssets';
import { type ActivationData, ActorActionType, AnimType } from './activation';
import { CombatantAnim, type CombatantInfo, EXILED } from './combatantAnim';
import { stepForwards } from './roleAnim';

/** The scale of a figure that shares its side with others. */
const IN_FORMATION = 0.44;

/** A card as a full figure with a skeleton. */
abstract class FigureAnim extends CombatantAnim {
  protected readonly figure = part(this.node, 'anim', Skeleton);
  protected readonly row;
  private readonly _burning = { burnThreshold: 0 };

  constructor(node: Node, id: number, info: CombatantInfo) {
    super(node, id, info, part(node, 'ui'));
    this.row = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, info.rawId);
    if (this.row?.cardModel) this.figure.path = FightAssetsRemote.ROLE_LI_HUI + this.row.cardModel;
    if (info.slot !== LONE_SLOT) node.scale = IN_FORMATION;
    this.figure.node.scaleX *= this.facing;
    this.onskeleton(this.figure);
  }

  override set dizziness(_isDizzy: boolean) {
    if (!this.figure.isPlaying) this.relax();
  }

  override set exile(isExiled: boolean) {
    this.figure.node.opacity = isExiled ? EXILED : 255;
  }

  override revive(): void {
    this.node.active = true;
    this.relax();
    this.burn(1, 0);
  }

  override destroy(): void {
    stopTweens(this._burning);
    super.destroy();
  }

  protected override pose(type: AnimType, { anim }: ActivationData): void {
    if (type === AnimType.DEFAULT && !anim) this.relax();
    else this.figure.play(`${anim}|${ActorActionType.Relax}`);
  }

  protected relax(): void {
    this.figure.play(ActorActionType.Relax, true);
  }

  /** At a threshold of 1 the figure has burnt away. */
  protected burn(from: number, to: number, onComplete?: () => void): void {
    const onUpdate = ({ burnThreshold }: { burnThreshold: number }) =>
      void this.figure.setUniform('burnThreshold', burnThreshold);
    stopTweens(this._burning);
    this._burning.burnThreshold = from;
    tween(this._burning).to(1, { burnThreshold: to }, { onUpdate, onComplete }).start();
  }
}

/** A monster. It strikes and flinches with its own animations, at the battle's speed, and has no death animation. */
export class BossAnim extends FigureAnim {
  protected override readonly floatHeight = 170;
  /** The attack that a track waits for while "Atk" plays. */
  private _awaited = '';

  constructor(node: Node, id: number, info: CombatantInfo) {
    super(node, id, info);
    const widthRatio = game.visibleSize.width / 720;
    this.figure.setUniform('viewH', 717 * widthRatio);
    this.figure.setUniform('viewW', 762 * widthRatio);
    for (const name of ['cloud', 'shadow']) part(node, name).scale = widthRatio;
  }

  override dead(): void {}

  protected override attack(anim: string): void {
    this._awaited = anim;
    this.figure.play(`${ActorActionType.Atk}|${ActorActionType.Relax}`);
  }

  /** A flinch doesn't interrupt an attack, whose remaining events the tracks wait for. */
  protected override hurt(isDodge: boolean): void {
    if (!isDodge && !this._awaited) this.figure.play(`${ActorActionType.Wounk}|${ActorActionType.Relax}`);
  }

  protected override onAnimComplete(name: string): void {
    const awaited = name === ActorActionType.Atk && this._awaited;
    if (awaited) this._awaited = '';
    super.onAnimComplete(awaited || name);
  }
}

const campGlow: Record<number, number[] | undefined> = {
  [CAMPTYPE.YIN]: [1, 1, 1, 1],
  [CAMPTYPE.YANG]: [1, 1, 1, 1],
  [CAMPTYPE.FENG]: [0, 1, 0.4235, 1],
  [CAMPTYPE.HUO]: [1, 0.447, 0, 1],
  [CAMPTYPE.SHUI]: [0, 0.847, 1, 1],
  [CAMPTYPE.DI]: [1, 0.9725, 0.5843, 1],
};

/** A card's portrait figure, tinted by its camp. It keeps its own pace and burns away when it dies. */
export class LiHuiBossAnim extends FigureAnim {
  protected override readonly floatHeight = 190;

  constructor(node: Node, id: number, info: CombatantInfo) {
    super(node, id, info);
    const glow = campGlow[this.row?.cardCamp ?? CAMPTYPE.NONE];
    if (glow) this.figure.setUniform('glow', glow);
  }

  override speed(): void {}

  override dead(): void {
    this.relax();
    this.burn(0, 1, () => (this.node.active = false));
  }

  protected override attack(anim: string): void {
    stepForwards(this, part(this.node, 'stance'), this.facing, anim);
  }

  protected override hurt(isDodge: boolean): void {
    if (!isDodge) this.recoil(20);
  }
}
