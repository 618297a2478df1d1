/*
 * Works out what one attack does to one target and returns it, without changing hit points.
 * `getHurt` reads attack, defence and scale, lends both units the bonuses whose conditions hold,
 * calculates, and takes the bonuses back. The calculation runs from the hit test through base
 * damage, critical hit, camp and general bonuses to the target's caps and the least damage. Random
 * draws come from the battle's shared generator, so an added, dropped or moved draw shifts those
 * that follow. Two separate functions look up the attributes for control buffs and damage over
 * time.
 */
import { getRandomNum } from '@/core/math/random';
import type { Actor } from './actors/actor';
import type { BaseEffect } from './effects/effect';
import { type BattleAttr, EAttrName } from './terms/attrName';
import type { ExtEntry } from './terms/battleInput';
import { ECampType, EHurtType } from './terms/buffTerms';
import { EEffectType, ETriggerType } from './terms/effectTerms';
import { EAttackValue } from './terms/reportTerms';

/**
 * Applied after the caps, so even a cap of 0 lets 10 through. A dodge returns earlier and isn't
 * affected.
 */
const LEAST_HURT = 10;

export interface Hurt {
  /** The damage as a negative number, or the code for a dodge. */
  value: number;
  isCritical: boolean;
  /**
   * Holds `MISSED` for a dodge, `CRITICAL` for a critical hit, and is empty otherwise.
   */
  extType: EAttackValue[];
}

/** The damage bonus and resistance attributes for each camp. Other camps count as wind. */
const CAMP_ATTRS: { [camp: number]: [incr: BattleAttr, decr: BattleAttr] } = {
  [ECampType.WIND]: [EAttrName.HARM_WIND_INCR, EAttrName.HARM_WIND_DECR],
  [ECampType.FIRE]: [EAttrName.HARM_FIRE_INCR, EAttrName.HARM_FIRE_DECR],
  [ECampType.WATER]: [EAttrName.HARM_WATER_INCR, EAttrName.HARM_WATER_DECR],
  [ECampType.SOIL]: [EAttrName.HARM_SOIL_INCR, EAttrName.HARM_SOIL_DECR],
};

/** The damage of one attack on one target. The order of draws and of roundings is part of every battle's result. */
export class AttackManager {
  /**
   * Kept between `beforeCalc` and `afterCalc`, so that exactly the entries that were added are
   * subtracted again.
   */
  private _actorExt: ExtEntry[] = [];
  private _targetExt: ExtEntry[] = [];

  constructor(
    private readonly actor: Actor,
    private readonly target: Actor,
    private readonly skill: BaseEffect,
  ) {}

  getHurt(hurtType: EHurtType | undefined, scale = 1): Hurt {
    // Read before the conditional bonuses, which therefore raise neither.
    const { attack } = this.actor;
    const def = this.getDef(hurtType);
    // Read just as early, so a conditional bonus to a scale attribute doesn't count for this
    // attack either.
    const fullScale = this.alterScale(scale);
    this.beforeCalc();
    const hurt = this._strike(hurtType, attack, def, fullScale);
    // A dodge leaves `_strike` early but still gets here, so the bonuses are taken back in that
    // case too.
    this.afterCalc();
    return hurt;
  }

  /**
   * Types other than physical and magical have no defence, and 0 makes `getBaseHurt` skip both
   * reduction and spread.
   */
  getDef(hurtType: EHurtType | undefined): number {
    if (hurtType === EHurtType.PHYSICS) return this.target.getRealAttr(EAttrName.DEF);
    if (hurtType === EHurtType.MAGIC) return this.target.getRealAttr(EAttrName.M_DEF);
    return 0;
  }

  /**
   * The bonus is added to the scale, not multiplied: 1.5 with a bonus of 1000 in 10000 becomes
   * 1.6. Every attack that isn't a skill uses the normal attribute, whatever its trigger.
   */
  alterScale(scale: number): number {
    const key = this._isSkill ? EAttrName.SKILL_SCALE_INCR : EAttrName.NORMAL_SCALE_INCR;
    return scale + (this.actor.getRealAttr(key) + this.actor.getRealAttr(EAttrName.SCALE_INCR)) / this._base;
  }

  /** Applies to both units the conditional bonuses that this attack satisfies. */
  beforeCalc(): void {
    // Both lists are complete before the first entry is applied, so no bonus can influence which
    // other conditions hold.
    this._actorExt = this._collectExt(this.actor);
    this._targetExt = this._collectExt(this.target);
    for (const { key, value, isPercent } of this._actorExt) this.actor.setTemp(key, value, isPercent);
    for (const { key, value, isPercent } of this._targetExt) this.target.setTemp(key, value, isPercent);
  }

  /**
   * Call it once after each `beforeCalc`. The lists aren't emptied, so a second call would
   * subtract the bonuses again.
   */
  afterCalc(): void {
    for (const { key, value, isPercent } of this._actorExt) this.actor.setTemp(key, -value, isPercent);
    for (const { key, value, isPercent } of this._targetExt) this.target.setTemp(key, -value, isPercent);
  }

  getHitRate(): number {
    const { hitRate, baseHitRate } = this.actor.attackOpts;
    const rate = hitRate + this.actor.getRealAttr(EAttrName.HIT_PER) - this.target.getRealAttr(EAttrName.MISS_PER);
    // `baseHitRate` is the lowest rate, however high the target's `MISS_PER` is. There is no upper
    // limit, so the result can exceed 1.
    return Math.max(rate, baseHitRate) / this._base;
  }

  isHit(): boolean {
    return this.actor.checkRng(this.getHitRate());
  }

  getCriticalChance(): number {
    const { criticalRate, baseCriticalRate } = this.actor.attackOpts;
    const rate =
      criticalRate + this.actor.getRealAttr(EAttrName.CRITICAL_PER) - this.target.getRealAttr(EAttrName.TENACITY_PER);
    return Math.max(rate, baseCriticalRate) / this._base;
  }

  isCritical(): boolean {
    return this.actor.checkRng(this.getCriticalChance());
  }

  /** With zero defence there is no reduction and no spread, and no random number is consumed. */
  getBaseHurt(attack: number, def: number): number {
    if (def === 0) return attack;
    // Equals attack² / (attack + def × defRate). With a `defRate` of 1, attack 1000 against
    // defence 1000 gives 500, and against 3000 gives 250. The result isn't rounded yet.
    return attack * (1 - 1 / (1 + attack / (def * this.actor.attackOpts.defRate))) * this.getRandomRate();
  }

  getRandomRate(): number {
    const { hurtMin, hurtMax } = this.actor.attackOpts;
    return getRandomNum(hurtMin, hurtMax, this.actor.getRng()) / this._base;
  }

  getCriticalHurt(value: number): number {
    const increase = this.actor.getRealAttr(EAttrName.CRITICAL_INCR) - this.target.getRealAttr(EAttrName.CRITICAL_DECR);
    // A critical hit never weakens the attack: 15000 − 9000 would give 0.6, which is raised to 1.
    return Math.ceil(value * Math.max((increase + this.actor.attackOpts.baseCritical) / this._base, 1));
  }

  getCampHurt(value: number): number {
    const [increase, reduction] = this.getCampValue();
    // Multiplying before dividing keeps whole results exact. 1000 with 2000 increase and 500
    // reduction gives 1150.
    return Math.ceil((value * (this._base + increase - reduction)) / this._base);
  }

  getCampValue(): [increase: number, reduction: number] {
    // The target's camp decides which attribute of the attacker counts.
    const [incr, decr] = CAMP_ATTRS[this.target.camp ?? 0] ?? CAMP_ATTRS[ECampType.WIND]!;
    return [this.actor.getRealAttr(incr), this.target.getRealAttr(decr)];
  }

  getFinalHurt(value: number, hurtType: EHurtType | undefined): number {
    const { actor, target, _base: base } = this;
    let increase = actor.getRealAttr(EAttrName.HARM_INCR);
    let reduction = target.getRealAttr(EAttrName.HARM_DECR);
    if (actor.globalManager.isPvp) {
      // Both PvP attributes are read from the defender.
      increase += target.getRealAttr(EAttrName.PVP_INCR);
      reduction += target.getRealAttr(EAttrName.PVP_DECR);
    }
    const [typeIncrease, typeReduction] = this.getHurtTypeIncr(hurtType);
    increase += typeIncrease;
    reduction += typeReduction;
    // The bonuses are summed first and then limited from below: 10000 − 20000 is raised to
    // `hurtBase`, and 1000 there means a tenth of the damage.
    const factor = Math.max(base + increase - reduction, actor.attackOpts.hurtBase) / base;
    // The skill term is a factor of its own, outside that limit. Regrouping the product can change
    // the last bit, and rounding up turns that into a whole point.
    return Math.ceil(value * factor * (1 + this._getSkillTerm() / base));
  }

  getHurtTypeIncr(hurtType: EHurtType | undefined): [increase: number, reduction: number] {
    if (hurtType === EHurtType.PHYSICS) {
      return [this.actor.getRealAttr(EAttrName.DEF_INCR), this.target.getRealAttr(EAttrName.DEF_DECR)];
    }
    if (hurtType === EHurtType.MAGIC) {
      return [this.actor.getRealAttr(EAttrName.M_DEF_INCR), this.target.getRealAttr(EAttrName.M_DEF_DECR)];
    }
    return [0, 0];
  }

  private _strike(hurtType: EHurtType | undefined, attack: number, def: number, scale: number): Hurt {
    // Returns before the spread and the critical test, so a dodge uses no draws for them.
    if (!this.isHit()) return { value: EAttackValue.MISSED, isCritical: false, extType: [EAttackValue.MISSED] };
    let value = this.getBaseHurt(attack, def) * scale;
    // Tested after `getBaseHurt`, which draws the spread. The other order would swap the two
    // draws.
    const isCritical = this.isCritical();
    if (isCritical) value = this.getCriticalHurt(value);
    value = this.getFinalHurt(this.getCampHurt(value), hurtType);
    // Each cap works on what the previous one left. The amount is still positive here; the sign
    // changes only on return.
    for (const buff of this.target.buffs) {
      if (buff.effectType === EEffectType.HARM_DECR) value = buff.updateHarm(value);
    }
    return { value: -Math.max(value, LEAST_HURT), isCritical, extType: isCritical ? [EAttackValue.CRITICAL] : [] };
  }

  private _getSkillTerm(): number {
    const { actor, target } = this;
    if (this._isSkill) return actor.getRealAttr(EAttrName.SKILL_INCR) - target.getRealAttr(EAttrName.SKILL_DECR);
    // Attacks that are neither skills nor normal attacks get no term.
    if (this.skill.triggerType !== ETriggerType.NORMAL) return 0;
    return actor.getRealAttr(EAttrName.NORMAL_INCR) - target.getRealAttr(EAttrName.NORMAL_DECR);
  }

  /**
   * Conditions are checked against the attack and its target even when the owner is the attacker,
   * so a hit point condition of the attacker looks at the defender.
   */
  private _collectExt(owner: Actor): ExtEntry[] {
    const entries: ExtEntry[] = [];
    for (const effect of owner.skills)
      if (effect.isCondition) entries.push(...effect.getExtByCondition(this.skill, this.target));
    for (const effect of owner.buffs)
      if (effect.isCondition) entries.push(...effect.getExtByCondition(this.skill, this.target));
    return entries;
  }

  private get _isSkill(): boolean {
    return this.skill.triggerType === ETriggerType.SKILL;
  }

  /**
   * The number that stands for a whole in rates: with 10000, an attribute of 1000 means 10 %.
   */
  private get _base(): number {
    return this.actor.attackOpts.baseValue;
  }
}

/** The caster's increase and the target's resistance for a control buff. */
export function getControlValue(
  source: Actor,
  target: Actor,
  effectType: EEffectType,
): [increase: number, resistance: number] {
  switch (effectType) {
    case EEffectType.SILENT:
      return [source.getRealAttr(EAttrName.SILENT_INCR), target.getRealAttr(EAttrName.SILENT_DECR)];
    case EEffectType.TRAMMEL:
      return [source.getRealAttr(EAttrName.TRAMMEL_INCR), target.getRealAttr(EAttrName.TRAMMEL_DECR)];
    case EEffectType.DIZZINESS:
      return [source.getRealAttr(EAttrName.DIZZINESS_INCR), target.getRealAttr(EAttrName.DIZZINESS_DECR)];
    default:
      return [0, 0];
  }
}

/** Like `getControlValue` for damage over time, which has no increase attribute. */
export function getDotValue(
  _source: Actor,
  target: Actor,
  effectType: EEffectType,
): [increase: number, resistance: number] {
  if (effectType === EEffectType.BURN) return [0, target.getRealAttr(EAttrName.BURN_DECR)];
  if (effectType === EEffectType.POISON) return [0, target.getRealAttr(EAttrName.POISON_DECR)];
  return [0, 0];
}
