import type { Actor } from '../actors/actor';
import { AttackManager, getControlValue, getDotValue } from '../damage';
import { GetTarget } from '../targets';
import type { EffectConfig } from '../terms/battleInput';
import { CONTROL_TYPE, DOT_TYPE } from '../terms/buffTerms';
import { ETriggerType } from '../terms/effectTerms';
import { EAttackValue, EFightDetailType, type ReportTarget } from '../terms/reportTerms';
import { createBuff } from './buff';
import { type AttackInfo, Effect, hpEntry } from './effect';

/** An attack's result on one of its targets. */
export interface AttackResult {
  target: Actor;
  value: number;
  isCritical: boolean;
}

/** An effect that an actor owns: its normal attack, its skill or one of its passives. */
export abstract class BaseSkill extends Effect {
  /** The skill's main action, which runs before its entries, buffs and rage change. */
  abstract doSkill(parent?: Effect): void;

  /** Runs the skill on the owner's turn, at a round event or at a hit-point check. */
  override run(): void {
    if (this.actor.isAlive) this._runOn(this.initTargets());
  }

  /** Runs the skill as a reaction. Skills ignore the amount that the trigger carries. */
  trigger(parent: Effect, _value = 0): void {
    this.curTargets = GetTarget(this.actor, this.config, parent);
    this._runOn(this.curTargets, parent);
  }

  runSelf(parent?: Effect): void {
    const { ext = [], extTarget, buffs = [] } = this.config;
    this.init();
    this.doSkill(parent);
    for (const entry of ext) this.doExtEffect(entry, this.actor);
    for (const entry of extTarget)
      for (const target of GetTarget(this.actor, entry, this)) this.doExtEffect(entry, target);
    for (const entry of buffs) this.createBuff(entry);
    this.setMp();
    this.decrEffectCount();
  }

  init(): void {
    this.attackInfos = [];
  }

  setMp(): void {
    const { mpAdd, mpUse } = this.actor.attackOpts;
    if (this.triggerType === ETriggerType.NORMAL) this.actor.addMp(this, mpAdd);
    else if (this.triggerType === ETriggerType.SKILL) this.actor.addMp(this, -mpUse);
  }

  /** Attacks the current targets, then narrows them to those that were hit. */
  calcAttackInfos(): AttackResult[] {
    const scale = this.getValue() / this.baseValue;
    if (!scale) {
      const entries = this.curTargets.map((target) => codeEntry(target, EAttackValue.NONE));
      this.addFightReport(EFightDetailType.ATTACK, entries);
      return [];
    }
    const infos: AttackInfo[] = [];
    const results: AttackResult[] = [];
    const entries: ReportTarget[] = [];
    const hits: Actor[] = [];
    let total = 0;
    for (const target of this.curTargets) {
      if (target.hasNonHarmEffect) {
        infos.push({ target, value: EAttackValue.NON_HARM, extType: [EAttackValue.NON_HARM] });
        results.push({ target, value: EAttackValue.NON_HARM, isCritical: false });
        entries.push(codeEntry(target, EAttackValue.NON_HARM));
        continue;
      }
      const {
        isCritical,
        extType,
        value: hurt,
      } = new AttackManager(this.actor, target, this).getHurt(this.config.hurtType, scale);
      let value = hurt;
      if (hurt !== EAttackValue.MISSED) {
        hits.push(target);
        value = this.guard(target, hurt);
        target.addHp(this, value);
        total += hurt;
      }
      infos.push({ target, value, extType });
      results.push({ target, value, isCritical });
      entries.push({ id: target.id, value, finalValue: target.curHp, isCritical, extType, isSelf: target.isSelf });
      this.actor.setLastAttack(target);
      target.setEnmity(this.actor);
    }
    this.attackInfos = infos;
    this.addFightReport(EFightDetailType.ATTACK, entries);
    this.curTargets = hits;
    this._stealLife(total);
    return results;
  }

  /** Fires the kill and death triggers on the killer, the killed and both sides. */
  triggerDeath(killed: Actor[]): void {
    if (killed.length === 0) return;
    this.actor.triggerSkill(ETriggerType.KILL, this);
    this.triggerAll(this.actor.aliveSelf, ETriggerType.ENEMY_DEATH);
    this.triggerAll(killed, ETriggerType.KILLED);
    this.triggerAll(killed[0]!.aliveSelf, ETriggerType.DEATH);
  }

  /** Places a buff on the targets of its rule. The chance is rolled before any other check can reject the buff. */
  createBuff(entry: EffectConfig): void {
    const accepted = GetTarget(this.actor, entry, this).filter(
      (target) =>
        this.checkBuffChance(target, entry) && target.canAcceptBuff && this.checkDuplicateCount(target, entry),
    );
    for (const target of accepted) {
      target.addBuff(createBuff(this.actor, target, entry, { parent: this, siblings: accepted }));
    }
  }

  checkBuffChance(target: Actor, entry: EffectConfig): boolean {
    if (DOT_TYPE.includes(entry.effectType)) return this.checkDotChance(target, entry);
    if (CONTROL_TYPE.includes(entry.effectType)) return this.checkControlChance(target, entry);
    return this.checkChance(entry.chance);
  }

  checkDuplicateCount(target: Actor, entry: EffectConfig): boolean {
    return target.buffs.filter((buff) => buff.id === entry.id).length < (entry.duplicateCount ?? 0);
  }

  /** Damage-over-time and control buffs never apply unless they have a chance of their own. */
  checkDotChance(target: Actor, { effectType, chance = 0 }: EffectConfig): boolean {
    const [increase, resistance] = getDotValue(this.actor, target, effectType);
    const rate = ((this.baseValue + increase - resistance) / this.baseValue) * chance;
    return rate > 0 && this.checkChance(rate);
  }

  checkControlChance(target: Actor, { effectType, chance = 0 }: EffectConfig): boolean {
    if (target.hasNonControlEffect) return false;
    const { controlMin, controlMax } = this.actor.attackOpts;
    const [increase, resistance] = getControlValue(this.actor, target, effectType);
    const factor = Math.min(Math.max(this.baseValue + increase - resistance, controlMin), controlMax);
    const rate = (factor / this.baseValue) * chance;
    return rate > 0 && this.checkChance(rate);
  }

  protected override leaveList(): void {
    this.actor.dropSkill(this);
  }

  private _runOn(targets: Actor[], parent?: Effect): void {
    if (targets.length > 0 && this.checkChance(this.config.chance)) this.runSelf(parent);
  }

  private _stealLife(total: number): void {
    const { bloodRate } = this.config;
    if (!bloodRate || this.actor.hasNonTreatEffect) return;
    const gain = Math.abs(Math.ceil((total * bloodRate) / this.baseValue));
    this.actor.addHp(this, gain);
    this.addFightReport(EFightDetailType.TREAT, [hpEntry(this.actor, gain)], this.uniqueId);
  }
}

/** A report entry whose value is an outcome instead of an amount. */
export function codeEntry(target: Actor, code: EAttackValue): ReportTarget {
  return { id: target.id, value: code, isSelf: target.isSelf, extType: [code] };
}
