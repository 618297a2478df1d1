import type { Actor } from '../actors/actor';
import { GetTarget } from '../targets';
import { EAttrName } from '../terms/attrName';
import type { EffectConfig, ExtEntry } from '../terms/battleInput';
import { EEffectType, ESourceKey, ETriggerType } from '../terms/effectTerms';
import { EAttackValue, EFightDetailType, type ReportTarget } from '../terms/reportTerms';

const CONDITIONS: readonly ETriggerType[] = [
  ETriggerType.CONDITION_HP_HIGHER,
  ETriggerType.CONDITION_HP_LOWER,
  ETriggerType.CONDITION_SKILL,
  ETriggerType.MULTI_TARGET,
  ETriggerType.CONDITION_DEBUFF,
  ETriggerType.CONDITION_MP,
];

/** An attack's result on one target: a negative amount or an outcome code. */
export interface AttackInfo {
  target: Actor;
  value: number;
  extType: EAttackValue[];
}

/** Base class of skills and buffs in a battle, with their identity, remaining uses and removal. */
export abstract class BaseEffect {
  // Declared only and set by the constructor: a battle builds hundreds of effects, and defining fields doubles the cost.
  /** The effect's caster. For a buff, this is not the holder. */
  declare readonly actor: Actor;
  /** Shared with other battles, so never written to. */
  declare protected readonly config: Readonly<EffectConfig>;
  declare readonly id: number;
  declare readonly uniqueId: number;
  declare readonly effectType: EEffectType;
  declare readonly triggerType: ETriggerType;
  declare readonly triggerParam: number;
  /** A condition never runs. Its entries apply to the damage of attacks that satisfy it. */
  declare readonly isCondition: boolean;
  declare effectCount: number | undefined;
  declare curTargets: Actor[];
  declare attackInfos: AttackInfo[];
  declare active: boolean;

  constructor(actor: Actor, config: Readonly<EffectConfig>) {
    this.actor = actor;
    this.config = config;
    this.id = config.id;
    this.uniqueId = actor.globalManager.getEffectId();
    this.effectType = config.effectType;
    this.triggerType = config.triggerType;
    this.triggerParam = config.triggerParam ?? 0;
    this.isCondition = CONDITIONS.includes(config.triggerType);
    this.effectCount = config.effectCount;
    this.curTargets = [];
    this.attackInfos = [];
    this.active = true;
  }

  abstract run(): void;

  get baseValue(): number {
    return this.actor.attackOpts.baseValue;
  }

  getLoggerTag(): string {
    const { id, triggerType, effectType, config } = this;
    return `${id}:${ETriggerType[triggerType]}:${EEffectType[effectType]}:${config.key ?? ''}:${config.value ?? ''}`;
  }

  /** Ends the effect, reported under the effect that ended it if there is one. */
  destroy(parent?: number): void {
    this._reportCount(EFightDetailType.BUFF_OFF, parent);
    this.active = false;
    this.leaveList();
  }

  /** Uses up one count; without a count the effect never ends by itself. */
  decrEffectCount(): void {
    if (this.effectCount === undefined) return;
    this.effectCount -= 1;
    if (this.effectCount <= 0) this.destroy();
    else this._reportCount(EFightDetailType.COUNT_DECR);
  }

  addFightReport(type: EFightDetailType, targets?: ReportTarget[], parent?: number): void {
    this.actor.reportManager.addReport(this.actor, type, targets, this, parent);
  }

  /** Removes the ended effect from its owner's list. */
  protected abstract leaveList(): void;

  private _reportCount(type: EFightDetailType, parent?: number): void {
    const entries = this.curTargets.map(({ id, isSelf }) => ({
      id,
      isSelf,
      value: EAttackValue.NONE,
      extType: [EAttackValue.NONE],
    }));
    this.addFightReport(type, entries, parent);
  }
}

/** Computes an effect's amounts, always from its caster's attributes. */
export abstract class MutableEffect extends BaseEffect {
  initTargets(): Actor[] {
    this.curTargets = GetTarget(this.actor, this.config);
    return this.curTargets;
  }

  getValue(): number {
    const { value } = this.config;
    return typeof value === 'number' ? value : 0;
  }

  calcValue(): number {
    const value = this.getValue();
    return value && Math.ceil((this.actor.getValueBySourceKey(this.config.key) * value) / this.baseValue);
  }

  calcExtValue(): number {
    const entry = this.config.ext?.[0];
    return entry ? Math.ceil((this.actor.getRealAttr(entry.key) * entry.value) / this.baseValue) : 0;
  }

  /** A share of an amount that a trigger handed in. */
  calcByTrigger(amount: number): number {
    const share = this.getValue() || this.config.ext?.[0]?.value || this.baseValue;
    return Math.ceil((amount * share) / this.baseValue);
  }

  /** Healing for one target, or the code for one that cannot be healed. */
  calcTreatValue(target: Actor, harm = 0): number {
    if (target.hasNonTreatEffect) return EAttackValue.NON_TREAT;
    const raw =
      this.config.key === ESourceKey.HARM
        ? Math.ceil((harm * this.getValue()) / this.baseValue)
        : this.calcValue() || this.calcExtValue();
    const increase = this.actor.getRealAttr(EAttrName.TREAT_INCR) + target.getRealAttr(EAttrName.TREATED_INCR);
    return Math.ceil(raw * (1 + increase / this.baseValue));
  }

  /** A share of a damage value, no further from 0 than the configured limit. */
  calcLimitValue(harm = 0): number {
    const { key, limit } = this.config;
    const amount = Math.ceil((this.actor.getValueBySourceKey(key, harm) * this.getValue()) / this.baseValue);
    const cap = Math.ceil((this.actor.getValueBySourceKey(limit?.key, harm) * (limit?.value ?? 0)) / this.baseValue);
    return harm > 0 ? Math.min(amount, cap || Infinity) : Math.max(amount, cap || -Infinity);
  }

  /**
   * The attribute bonuses that this effect gives its owner or holder for one attack. Empty unless it is a condition.
   */
  getExtByCondition(attack: BaseEffect, defender: Actor): readonly ExtEntry[] {
    const { ext } = this.config;
    if (!ext) return [];
    const threshold = this.triggerParam / this.baseValue;
    switch (this.triggerType) {
      case ETriggerType.CONDITION_HP_HIGHER:
        return defender.hpPercent >= threshold ? ext : [];
      case ETriggerType.CONDITION_HP_LOWER:
        return defender.hpPercent <= threshold ? ext : [];
      case ETriggerType.CONDITION_SKILL:
        return attack.triggerType === ETriggerType.SKILL ? ext : [];
      case ETriggerType.MULTI_TARGET:
        return attack.curTargets.length > 1 ? ext : [];
      case ETriggerType.CONDITION_DEBUFF:
        return this.getExtByLimit(defender.buffs.filter((buff) => buff.isDebuff).length);
      case ETriggerType.CONDITION_MP:
        return this.getExtByLimit(attack.actor.curMp, true);
      default:
        return [];
    }
  }

  /** The entries times a count, or times its steps when an entry's `chance` says how long a step is. */
  getExtByLimit(count: number, useChance = false): ExtEntry[] {
    const most = this.config.limit?.value || Infinity;
    return (this.config.ext ?? []).map((entry) => {
      const factor = useChance && entry.chance ? Math.floor(count / entry.chance) : count;
      return { ...entry, value: entry.value * Math.min(factor, most) };
    });
  }
}

/** The operations shared by skills and buffs. */
export abstract class Effect extends MutableEffect {
  /** Rolls a chance given in parts of the base value. No chance, or 0, always succeeds. */
  checkChance(chance?: number): boolean {
    return !chance || this.actor.checkRng(chance / this.baseValue);
  }

  /** Applies an entry; a change of an attribute stays for the rest of the battle. */
  doExtEffect(entry: ExtEntry, target: Actor): void {
    if (!this.checkChance(entry.chance)) return;
    const { key, value } = entry;
    if (key === EAttrName.HP) {
      target.addHp(this, value);
      const type = value > 0 ? EFightDetailType.TREAT : EFightDetailType.HP;
      this.addFightReport(type, [hpEntry(target, value)], this.uniqueId);
    } else if (key === EAttrName.MP) target.addMp(this, value, true);
    else target.setTemp(key, value, entry.isPercent);
  }

  /** Heals, then lets both sides react. */
  treat(targets: Actor[], harm = 0): void {
    if (targets.length === 0) return;
    const healed: [Actor, number][] = [];
    const entries = targets.map((target) => {
      const amount = this.calcTreatValue(target, harm);
      if (amount !== EAttackValue.NON_TREAT) {
        target.addHp(this, amount);
        healed.push([target, amount]);
      }
      return hpEntry(target, amount);
    });
    this.addFightReport(EFightDetailType.TREAT, entries);
    this.actor.triggerSkill(ETriggerType.TREAT, this);
    this.triggerAll(this.actor.aliveSelf, ETriggerType.CAMP_TREAT);
    for (const [target, amount] of healed) target.triggerSkill(ETriggerType.TREATED, this, amount);
    this.triggerAll(this.actor.aliveTarget, ETriggerType.ENEMY_CAMP_TREAT);
  }

  /**
   * Returns the target's share of damage split by a guard buff. The other holders are shown the damage but lose
   * nothing.
   */
  guard(target: Actor, value: number): number {
    let guard: Effect | undefined;
    let siblings: Actor[] = [];
    for (const buff of target.buffs) {
      if (buff.effectType !== EEffectType.GUARD || buff.siblings.length <= siblings.length) continue;
      guard = buff;
      siblings = buff.siblings;
    }
    if (!guard) return value;
    const share = Math.ceil(value / (siblings.length + 1));
    const entries = siblings.map(({ id, isSelf }) => ({ id, isSelf, value: share, extType: [] }));
    guard.addFightReport(EFightDetailType.HP, entries, this.uniqueId);
    return share;
  }

  /** Hits the parent attack's targets again. It triggers no reactions, and outcome codes are treated as amounts. */
  extAttack(parent: BaseEffect | undefined): void {
    if (!parent) return;
    const onlyCritical = this.config.key === ESourceKey.CRITICAL_HARM;
    const infos = parent.attackInfos.filter(({ extType }) => !onlyCritical || extType.includes(EAttackValue.CRITICAL));
    const struck: AttackInfo[] = [];
    const entries = infos.map(({ target, value }) => {
      const amount = this.calcLimitValue(value);
      target.addHp(this, amount);
      struck.push({ target, value: amount, extType: [] });
      return hpEntry(target, value);
    });
    this.addFightReport(EFightDetailType.ATTACK, entries);
    this.attackInfos = struck;
  }

  /** Fires a trigger on each of the given actors. */
  protected triggerAll(actors: Actor[], trigger: ETriggerType): void {
    for (const actor of actors) actor.triggerSkill(trigger, this);
  }
}

/** A report entry for a change of hit points, written after the change. */
export function hpEntry(target: Actor, value: number): ReportTarget {
  return { id: target.id, isSelf: target.isSelf, value, finalValue: target.curHp, extType: [] };
}
