import { CAMPTYPE } from '@/cards/cardTypes';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { Atlas } from '@/core/constants/assetNames';
import { setGrey } from '@/engine/draw/renderer';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { Skeleton } from '@/engine/skeleton/skeleton';
import { stopTweens, tween } from '@/engine/tween';
import { fill, part } from '@/ui/frame/helpers/parts';
import { combatantName } from '../actors/combatantName';
import { fightAssets, FightAssetsRemote } from '../services/fightAssets';
import { ActorAttackActionType, type BuffRecord } from '../stageTypes';
import type { ActivationData, AnimType } from './activation';
import { SocketType } from './animSocket';
import { campColor } from './campLook';
import { CombatantAnim, type CombatantInfo, EXILED } from './combatantAnim';
import { TokenBars } from './tokenBars';

/** The timing of an attack, in frames of 1/30 s. The event "effect" falls on the end of the strike. */
interface Sequence {
  /** The delay from "effect0" to "effect". */
  windUp: number;
  /** The popped-out portrait: its size, the scales of its frame and of attached effects, and how long it stays. */
  size: number;
  frameScale: { x: number; y: number };
  effectScale: number;
  hold: number;
  lungeDelay: number;
}

const plain = { size: 180, frameScale: { x: 0.94, y: 0.98 } };
const sequences: Record<string, Sequence | undefined> = {
  Melee: { ...plain, windUp: 6, effectScale: 2.65, hold: 7, lungeDelay: 4 },
  Remote: { ...plain, windUp: 18, effectScale: 1.5, hold: 19, lungeDelay: 16 },
  Skills: { size: 310, frameScale: { x: 1.59, y: 1.63 }, windUp: 33, effectScale: 3.4, hold: 34, lungeDelay: 24 },
} satisfies Record<keyof typeof ActorAttackActionType, Sequence>;

export const PORTRAIT_SIZE = 84;
const LUNGE = 40;
/** Frames for which the bars stay above the effects after a hit. */
const BARS_ON_TOP = 20;
/** The share of its way to the screen's middle that a token moves for a big skill, so that its portrait is not cut. */
const INWARDS = 0.5;
/** A token has the colours of its side's bar in the top panel. An own card turns red too when it is in danger. */
const OWN_LOOK = { hp: '#6fdc7a', plate: '#082a22' };
const ENEMY_LOOK = { hp: '#ff5242', plate: '#3c0e0a' };
const LOW_HP = 0.3;
/** A fallen token shrinks and fades, so that the living stand out. */
const FALLEN = { scale: 0.8, opacity: 170 };
const RAGE_LOOPS = ['nuqi_B', 'nuqi_A'];

/** Each bar fills half of a ring. */
const halfTurn = (ratio: number) => 0.5 * Math.min(1, Math.max(0, ratio));

/** A card as a round token: hit points on its left, rage and shield on its right, name and buffs below. */
export class CardAnim extends CombatantAnim {
  protected override readonly floatHeight = 50;
  private readonly _normal = part(this.body, 'normal');
  private readonly _skill = part(this.body, 'skill');
  private readonly _bars = {
    hp: part(this._normal, 'hp', Sprite),
    /** Trails behind the hit points, to show how much a blow has taken. */
    lost: part(this._normal, 'lost', Sprite),
    mp: part(this._normal, 'mp', Sprite),
    shield: part(this._normal, 'shield', Sprite),
  };
  private readonly _ring = part(this._normal, 'bars', TokenBars);
  private readonly _glows = RAGE_LOOPS.map((_, index) => part(this._normal, `mpEffect${index}`, Skeleton));
  private readonly _sideLook = this.facing > 0 ? OWN_LOOK : ENEMY_LOOK;
  private _rage = 0;
  private _isStatusVisible = true;

  constructor(node: Node, id: number, info: CombatantInfo) {
    super(node, id, info, part(node, 'ui/root'));
    const row = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, info.rawId);
    const head = `${Atlas.USERICON}:${row?.cardHeadCircle ?? 'tx_y03'}`;
    const portrait = fightAssets.get(FightAssetsRemote.SKILL_HEAD_IMG + row?.cardHeadCircle, 'frame');
    fill(this.body, { 'normal/icon': { frame: head }, 'skill/view/icon': { frame: portrait ?? head } });
    if (!row) return;
    const frame = `fight:kuang-${row.quality}`;
    const color = campColor(row.cardCamp);
    fill(this.body, {
      'normal/caption/name': combatantName(info.id, info.rawId),
      tag: { frame: `ui:camp-${CAMPTYPE[row.cardCamp]?.toLowerCase()}` },
      'normal/caption/plate': { color: this._sideLook.plate },
      'normal/kuang': { frame },
      'normal/light': { color },
      'skill/kuang': { frame: `${frame}-big` },
      'skill/kuang/aura': { color },
    });
  }

  override hp(ratio: number): void {
    const { hp, lost } = this._bars;
    if (hp.fillRange !== -halfTurn(ratio) && this.node.opacity > 1) this.liftBars();
    hp.fillRange = -halfTurn(ratio);
    hp.color = ratio > LOW_HP ? this._sideLook.hp : ENEMY_LOOK.hp;
    stopTweens(lost);
    if (hp.fillRange <= lost.fillRange || this.node.opacity <= 1) lost.fillRange = hp.fillRange;
    else tween(lost).delay(this.frames(10)).to(this.frames(10), { fillRange: hp.fillRange }).start();
  }

  override mp(ratio: number): void {
    this._rage = ratio;
    this._bars.mp.fillRange = halfTurn(ratio);
    this.refreshRageGlow();
  }

  override shield(ratio: number): void {
    this._bars.shield.fillRange = halfTurn(ratio);
  }

  override statusView(isVisible: boolean): void {
    this._isStatusVisible = isVisible;
    this.refreshRageGlow();
  }

  override showBuffs(buffs: readonly BuffRecord[]): void {
    const row = part(this._normal, 'buffs');
    row.children.forEach((slot, index) => {
      const icon = buffs[index]?.icon;
      slot.active = !!icon;
      if (icon) slot.getComponent(Sprite)!.frame = `${Atlas.BUFF}:${icon}`;
    });
  }

  override set dizziness(isDizzy: boolean) {
    part(this._normal, 'icon').angle = isDizzy ? 18 : 0;
  }

  override set exile(isExiled: boolean) {
    part(this._normal, 'icon').opacity = isExiled ? EXILED : 255;
  }

  override dead(isDelayed: boolean): void {
    this.hp(0);
    this.mp(0);
    this.shield(0);
    this.statusView(false);
    this.dizziness = this.exile = false;
    this.fromRest();
    stopTweens(this._normal);
    if (!isDelayed) return this.showAsDead(true);
    tween(this._normal)
      .delay(this.frames(16))
      .call(() => this.showAsDead(true))
      .start();
  }

  override revive(): void {
    this.node.active = true;
    stopTweens(this._normal);
    tween(this._normal)
      .delay(this.frames(3))
      .call(() => this.showAsDead(false))
      .start();
    this.fromRest().to(this.frames(3), { scale: 1.2 }).delay(this.frames(8)).to(this.frames(3), { scale: 1 }).start();
  }

  override destroy(): void {
    this._ring.lower();
    super.destroy();
  }

  protected override hurt(isDodge: boolean): void {
    this.liftBars();
    if (isDodge) return this.recoil(40);
    this.recoil(20, 1.2);
    const flash = part(this._normal, 'flash');
    stopTweens(flash);
    flash.opacity = 130;
    tween(flash).to(0.25, { opacity: 0 }).start();
    // While the token swells, its name would lie on the damage number of the token below.
    const caption = part(this._normal, 'caption');
    stopTweens(caption);
    caption.opacity = 0;
    tween(caption).delay(0.35).to(0.1, { opacity: 255 }).start();
  }

  /** A token has no animations, so each one completes in the next frame. */
  protected override pose(_type: AnimType, { anim = '' }: ActivationData): void {
    tween(this.node)
      .call(() => this.emitSoc(SocketType.ANIM, anim))
      .start();
  }

  protected override attack(anim: string): void {
    const sequence = sequences[anim];
    if (!sequence) return;
    this.showSkillPanel(true);
    this.pop(sequence);
    const isSkill = anim === ActorAttackActionType[ActorAttackActionType.Skills];
    this.lunge(sequence, isSkill);
    if (isSkill) this.stepInwards(sequence);
    tween(this.node)
      .delay(this.frames(4))
      .call(() => this.emitSoc(SocketType.EVENT, 'effect0'))
      .delay(this.frames(sequence.windUp))
      .call(() => this.emitSoc(SocketType.EVENT, 'effect'))
      .delay(this.frames(6))
      .call(() => {
        this.showSkillPanel(false);
        this.emitSoc(SocketType.ANIM, anim);
      })
      .start();
  }

  private pop({ size, frameScale, effectScale, hold }: Sequence): void {
    const swell = (node: Node, rest: number, popped: number | { x: number; y: number }) => {
      stopTweens(node);
      node.scale = rest;
      tween(node)
        .to(this.frames(4), { scale: popped })
        .delay(this.frames(hold))
        .to(this.frames(5), { scale: rest })
        .start();
    };
    swell(part(this._skill, 'view'), 1, size / PORTRAIT_SIZE);
    swell(part(this._skill, 'kuang'), 0.5, frameScale);
    swell(part(this.body, 'effect'), 1, effectScale);
  }

  private lunge({ lungeDelay }: Sequence, isSkill: boolean): void {
    const reach = LUNGE * this.facing;
    const back = isSkill ? -reach : -reach / 2;
    this.fromRest()
      .delay(this.frames(lungeDelay))
      .to(this.frames(isSkill ? 6 : 3), { x: back, y: back })
      .delay(this.frames(isSkill ? 4 : 0))
      .to(this.frames(3), { x: reach, y: reach }, { easing: 'quartIn' })
      .to(this.frames(1), { x: 0, y: 0 })
      .start();
    if (isSkill) tween(this.body).set({ scaleX: -1 }).to(this.frames(4), { scaleX: 1 }).repeat(2).start();
  }

  private stepInwards({ hold }: Sequence): void {
    const ui = part(this.node, 'ui');
    stopTweens(ui);
    tween(ui)
      .to(this.frames(6), { x: -this.node.x * INWARDS }, { easing: 'quadOut' })
      .delay(this.frames(hold - 2))
      .to(this.frames(5), { x: 0 })
      .start();
  }

  private liftBars(): void {
    if (!this._skill.active) this._ring.lift(this.node, this.frames(BARS_ON_TOP));
  }

  private showSkillPanel(isShown: boolean): void {
    this._ring.lower();
    this._skill.active = isShown;
    // Hidden by opacity, because deactivating would make its labels and skeletons start over.
    this._normal.opacity = isShown ? 0 : 255;
  }

  private showAsDead(isDead: boolean): void {
    const mark = part(this._normal, 'dead');
    this._ring.lower();
    setGrey(this._normal, isDead, [mark]);
    mark.active = isDead;
    tween(this._normal)
      .to(this.frames(6), isDead ? FALLEN : { scale: 1, opacity: 255 })
      .start();
  }

  private refreshRageGlow(): void {
    const isLit = this._isStatusVisible && this._rage >= 1;
    this._glows.forEach((glow, index) => {
      glow.node.active = isLit;
      if (isLit && !glow.isPlaying) glow.play(RAGE_LOOPS[index]!, true);
    });
  }

  private frames(count: number): number {
    return count / (30 * this._speed);
  }
}
