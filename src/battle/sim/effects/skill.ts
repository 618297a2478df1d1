import type { Actor } from '../actors/actor';
import { AttackManager, getControlValue, getDotValue } from '../damage';
import { GetTarget } from '../targets';
import type { EffectConfig } from '../terms/battleInput';
import { CONTROL_TYPE, DOT_TYPE } from '../terms/buffTerms';
import { EEffectType, ETriggerType } from '../terms/effectTerms';
import { EAttackValue, EFightDetailType, type ReportTarget } from '../terms/reportTerms';
import { createBuff } from './buff';
import { type AttackInfo, Effect, hpEntry } from './effect';

/** What an attack did to one of its targets. */
interface AttackResult {
  target: Actor;
  value: number;
  isCritical: boolean;
}

/** An effect that an actor owns: its normal attack, its skill or one of its passives. */
export abstract class BaseSkill extends Effect {
  /** The work of the skill before its entries, its buffs and its change of rage. */
  abstract doSkill(parent?: Effect): void;

  /** On the owner's turn, at a round event or at a hit-point check. */
  override run(): void {
    if (this.actor.isAlive) this._runOn(this.initTargets());
  }

  /** As a reaction. The amount that a trigger carries does not reach a skill. */
  trigger(parent: Effect, _value = 0): void {
    this.curTargets = GetTarget(this.actor, this.config, parent);
    this._runOn(this.curTargets, parent);
  }

  runSelf(parent?: Effect): void {
    const { ext = [], extTarget, buffs = [] } = this.config;
    this.init();
    this.doSkill(parent);
    for (const entry of ext) this.doExtEffect(entry, this.actor);
    for (const entry of extTarget) for (const target of GetTarget(this.actor, entry, this)) this.doExtEffect(entry, target);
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

  /** Strikes the current targets, which become those that were hit. */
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
      const { isCritical, extType, value: hurt } = new AttackManager(this.actor, target, this).getHurt(this.config.hurtType, scale);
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

  /** What follows a kill, for the killer, its side, the dead and theirs. */
  triggerDeath(killed: Actor[]): void {
    if (killed.length === 0) return;
    this.actor.triggerSkill(ETriggerType.KILL, this);
    this.triggerAll(this.actor.aliveSelf, ETriggerType.ENEMY_DEATH);
    this.triggerAll(killed, ETriggerType.KILLED);
    this.triggerAll(killed[0]!.aliveSelf, ETriggerType.DEATH);
  }

  /** Places a buff on whom its rule finds. The chance is drawn before anything else can refuse the buff. */
  createBuff(entry: EffectConfig): void {
    const accepted = GetTarget(this.actor, entry, this).filter(
      (target) => this.checkBuffChance(target, entry) && target.canAcceptBuff && this.checkDuplicateCount(target, entry),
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

  /** Damage over time and control never take hold without a chance of their own. */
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

function codeEntry(target: Actor, code: EAttackValue): ReportTarget {
  return { id: target.id, value: code, isSelf: target.isSelf, extType: [code] };
}

function addOnce<T>(list: T[], entry: T): void {
  if (!list.includes(entry)) list.push(entry);
}

/** Which triggers tell a normal attack from a skill. */
interface AttackTriggers {
  attacker: ETriggerType[];
  target: ETriggerType[];
  side: ETriggerType;
  otherSide: ETriggerType;
  critical: ETriggerType;
  nonCritical: ETriggerType;
}

/** An attack on the owner's turn, with everything that reacts to it. */
abstract class TurnAttack extends BaseSkill {
  protected abstract readonly triggers: AttackTriggers;

  override doSkill(): void {
    const results = this.calcAttackInfos();
    const { triggers } = this;
    const attacker: ETriggerType[] = [];
    const side: ETriggerType[] = [];
    const otherSide: ETriggerType[] = [];
    const targets: [Actor, ETriggerType, number][] = [];
    const nonCritical: number[] = [];
    for (const { target, value, isCritical } of results) {
      if (value === EAttackValue.MISSED) {
        addOnce(attacker, ETriggerType.MISSED);
        targets.push([target, ETriggerType.MISSING, 0]);
        addOnce(side, ETriggerType.ENEMY_CAMP_MISSING);
        addOnce(otherSide, ETriggerType.CAMP_MISSING);
        continue;
      }
      // An immune target counts as hit, for minus its code.
      const harm = -value;
      for (const trigger of triggers.attacker) addOnce(attacker, trigger);
      addOnce(side, triggers.side);
      addOnce(otherSide, triggers.otherSide);
      for (const trigger of triggers.target) targets.push([target, trigger, harm]);
      if (isCritical) {
        addOnce(attacker, ETriggerType.CRITICAL);
        addOnce(attacker, triggers.critical);
        targets.push([target, ETriggerType.BE_CRITICAL, harm]);
        addOnce(side, ETriggerType.CAMP_CRITICAL);
        addOnce(otherSide, ETriggerType.ENEMY_CRITICAL);
      } else nonCritical.push(harm);
    }
    const killed = results.filter(({ target }) => target.curHp <= 0).map(({ target }) => target);

    const { actor } = this;
    actor.target[0]?.checkHp(this);
    for (const trigger of attacker) actor.triggerSkill(trigger, this);
    for (const harm of nonCritical) actor.triggerSkill(triggers.nonCritical, this, harm);
    for (const trigger of side) this.triggerAll(actor.aliveSelf, trigger);
    for (const [target, trigger, harm] of targets) target.triggerSkill(trigger, this, harm);
    for (const trigger of otherSide) this.triggerAll(actor.aliveTarget, trigger);
    this.triggerDeath(killed);
    if (killed.length > 0) actor.triggerSkill(ETriggerType.KILL_INFINITE, this);
  }
}

class Normal extends TurnAttack {
  protected override readonly triggers = {
    attacker: [ETriggerType.ATTACK_TRIGGER, ETriggerType.ATTACK],
    target: [ETriggerType.ATTACKED, ETriggerType.ATTACKED_TRIGGER],
    side: ETriggerType.CAMP_NORMAL,
    otherSide: ETriggerType.ENEMY_CAMP_NORMAL,
    critical: ETriggerType.NORMAL_CRITICAL,
    nonCritical: ETriggerType.NORMAL_NON_CRITICAL,
  };
}

class Skill extends TurnAttack {
  protected override readonly triggers = {
    attacker: [ETriggerType.SKILL_TRIGGER, ETriggerType.ATTACK],
    target: [ETriggerType.SKILLED_TRIGGER, ETriggerType.ATTACKED],
    side: ETriggerType.CAMP_SKILL,
    otherSide: ETriggerType.ENEMY_CAMP_SKILL,
    critical: ETriggerType.SKILL_CRITICAL,
    nonCritical: ETriggerType.SKILL_NON_CRITICAL,
  };
}

/** Everything else: reactions, round effects, and turn actions that are no attacks. */
class Passive extends BaseSkill {
  override doSkill(parent?: Effect): void {
    switch (this.effectType) {
      case EEffectType.CLEAR_BUFF:
        this.clearBuff();
        break;
      case EEffectType.CLEAR_CONTROL:
        this.clearControl();
        break;
      case EEffectType.REVIVAL:
        this.revival(parent);
        break;
      case EEffectType.KILL_MARK:
        this.kill();
        break;
      case EEffectType.ATTACK:
        this.attack();
        break;
      case EEffectType.TREAT:
        this.treat(this.curTargets);
        break;
      case EEffectType.EXT_ATTACK:
        this.extAttack(parent);
        break;
    }
    this.doTrigger();
  }

  /** A turn action that is no attack counts as one for everybody who reacts to turns. */
  doTrigger(): void {
    const { actor } = this;
    const isSkill = this.triggerType === ETriggerType.SKILL;
    if (!isSkill && this.triggerType !== ETriggerType.NORMAL) return;
    actor.triggerSkill(ETriggerType.ATTACK, this);
    actor.triggerSkill(isSkill ? ETriggerType.SKILL_TRIGGER : ETriggerType.ATTACK_TRIGGER, this);
    this.triggerAll(actor.aliveSelf, isSkill ? ETriggerType.CAMP_SKILL : ETriggerType.CAMP_NORMAL);
    this.triggerAll(actor.aliveTarget, isSkill ? ETriggerType.ENEMY_CAMP_SKILL : ETriggerType.ENEMY_CAMP_NORMAL);
  }

  /** Nothing reacts to the hits of such an attack, only to its kills, and the killed react twice. */
  attack(): void {
    const killed = this.calcAttackInfos().filter(({ target }) => !target.isAlive).map(({ target }) => target);
    if (killed.length === 0) return;
    this.triggerDeath(killed);
    this.actor.triggerSkill(ETriggerType.KILL_INFINITE, this);
    this.triggerAll(killed, ETriggerType.KILLED);
  }

  clearBuff(): void {
    const { value } = this.config;
    const [level, count] = Array.isArray(value) ? (value[0] ?? [0, 0]) : [value ?? 0, 1];
    this.addFightReport(EFightDetailType.NONE_TARGET);
    if (!this.curTargets.some((target) => target.hasBuffLevel(level))) return;
    for (const target of this.curTargets) target.clearBuff(level, this.uniqueId, count);
  }

  clearControl(): void {
    if (!this.curTargets.some((target) => target.hasControlLevel)) return;
    this.addFightReport(EFightDetailType.ATTACK);
    for (const target of this.curTargets) target.clearControl(this.uniqueId, this.getValue());
  }

  /** Sets hit points, of the living as well, and forgets every buff. */
  revival(parent?: Effect): void {
    const hp = this.calcValue();
    const entries = this.curTargets.map((target) => {
      target.curHp = hp;
      target.initBuffs();
      return { ...hpEntry(target, hp), extType: [EAttackValue.REVIVAL] };
    });
    this.addFightReport(EFightDetailType.REVIVAL, entries, parent?.uniqueId);
  }

  /** Kills outright whom the chance, tested again for each, gives up: no shield or immunity helps. */
  kill(): void {
    const killed = this.curTargets.filter(() => this.checkChance(this.config.chance));
    if (killed.length === 0) return;
    for (const target of killed) target.curHp = 0;
    this.addFightReport(EFightDetailType.ATTACK, killed.map((target) => codeEntry(target, EAttackValue.KILL)));
    this.triggerDeath(killed);
  }
}

export function createSkill(actor: Actor, config: EffectConfig): BaseSkill {
  if (config.effectType === EEffectType.ATTACK) {
    if (config.triggerType === ETriggerType.SKILL) return new Skill(actor, config);
    if (config.triggerType === ETriggerType.NORMAL) return new Normal(actor, config);
  }
  return new Passive(actor, config);
}
