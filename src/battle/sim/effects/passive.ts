import { EEffectType, ETriggerType } from '../terms/effectTerms';
import { EAttackValue, EFightDetailType } from '../terms/reportTerms';
import { type Effect, hpEntry } from './effect';
import { BaseSkill, codeEntry } from './skill';

/** All other skills: reactions, round effects, and turn actions that aren't attacks. */
export class Passive extends BaseSkill {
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

  /** A turn action that isn't an attack still fires the triggers of an attack. */
  doTrigger(): void {
    const { actor } = this;
    const isSkill = this.triggerType === ETriggerType.SKILL;
    if (!isSkill && this.triggerType !== ETriggerType.NORMAL) return;
    actor.triggerSkill(ETriggerType.ATTACK, this);
    actor.triggerSkill(isSkill ? ETriggerType.SKILL_TRIGGER : ETriggerType.ATTACK_TRIGGER, this);
    this.triggerAll(actor.aliveSelf, isSkill ? ETriggerType.CAMP_SKILL : ETriggerType.CAMP_NORMAL);
    this.triggerAll(actor.aliveTarget, isSkill ? ETriggerType.ENEMY_CAMP_SKILL : ETriggerType.ENEMY_CAMP_NORMAL);
  }

  /** A passive attack's hits trigger no reactions, but its kills do. A killed unit reacts twice. */
  attack(): void {
    const killed = this.calcAttackInfos()
      .filter(({ target }) => !target.isAlive)
      .map(({ target }) => target);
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

  /** Sets the targets' hit points, even if they are alive, and removes all their buffs. */
  revival(parent?: Effect): void {
    const entries = this.curTargets.map((target) => {
      // Recomputed for each target, because the owner may be one of them and the value depends on its hit points.
      target.curHp = this.calcValue();
      target.initBuffs();
      return { ...hpEntry(target, target.curHp), extType: [EAttackValue.REVIVAL] };
    });
    this.addFightReport(EFightDetailType.REVIVAL, entries, parent?.uniqueId);
  }

  /** Rolls the skill's chance again for each target and kills on success, ignoring shields and immunity. */
  kill(): void {
    const killed = this.curTargets.filter(() => this.checkChance(this.config.chance));
    if (killed.length === 0) return;
    for (const target of killed) target.curHp = 0;
    this.addFightReport(
      EFightDetailType.ATTACK,
      killed.map((target) => codeEntry(target, EAttackValue.KILL)),
    );
    this.triggerDeath(killed);
  }
}
