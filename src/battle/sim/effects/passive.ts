import { EEffectType, ETriggerType } from '../terms/effectTerms';
import { EAttackValue, EFightDetailType } from '../terms/reportTerms';
import { type Effect, hpEntry } from './effect';
import { BaseSkill, codeEntry } from './skill';

/** Everything else: reactions, round effects, and turn actions that are no attacks. */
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

  /** Sets hit points, of the living as well, and forgets every buff. */
  revival(parent?: Effect): void {
    const entries = this.curTargets.map((target) => {
      // Computed for each: the owner may be among them, and its own hit points count.
      target.curHp = this.calcValue();
      target.initBuffs();
      return { ...hpEntry(target, target.curHp), extType: [EAttackValue.REVIVAL] };
    });
    this.addFightReport(EFightDetailType.REVIVAL, entries, parent?.uniqueId);
  }

  /** Kills outright whom the chance, tested again for each, gives up: no shield or immunity helps. */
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
