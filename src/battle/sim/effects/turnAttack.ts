/*
 * Carries out an attack made on the owner's turn and then fires the reactions to it. The whole
 * attack is resolved first, and its results are sorted into trigger lists for the attacker, its
 * side, the targets and the other side. Those lists are then fired in a fixed order, with deaths
 * at the end. The two concrete classes supply just the triggers in which a normal attack and a
 * skill differ.
 */
import type { Actor } from '../actors/actor';
import { ETriggerType } from '../terms/effectTerms';
import { EAttackValue } from '../terms/reportTerms';
import { BaseSkill } from './skill';

/**
 * Keeps the order of first appearance, which becomes the firing order.
 */
function addOnce<T>(list: T[], entry: T): void {
  if (!list.includes(entry)) list.push(entry);
}

/** The triggers that distinguish a normal attack from a skill. */
interface AttackTriggers {
  attacker: ETriggerType[];
  /**
   * Fired for every target that was hit, with that target's damage, while the attacker and side
   * lists fire once per attack.
   */
  target: ETriggerType[];
  side: ETriggerType;
  otherSide: ETriggerType;
  critical: ETriggerType;
  /**
   * Fired on the attacker once for each hit that wasn't critical, carrying its damage; the
   * critical trigger fires once however many there were.
   */
  nonCritical: ETriggerType;
}

/** An attack on the owner's turn, with everything that reacts to it. */
abstract class TurnAttack extends BaseSkill {
  protected abstract readonly triggers: AttackTriggers;

  /**
   * If the attack has no value, the results are empty and no trigger is fired from here.
   */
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
        // A dodge adds none of the hit triggers, so an attack that everyone dodges never fires
        // ATTACK.
        continue;
      }
      // An immune target counts as hit, with its negated outcome code as the damage.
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
    // Taken before any reaction runs, because reactions can change hit points and would alter who
    // counts as killed by this attack.
    const killed = results.filter(({ target }) => target.curHp <= 0).map(({ target }) => target);

    const { actor } = this;
    actor.target[0]?.checkHp(this);
    for (const trigger of attacker) actor.triggerSkill(trigger, this);
    for (const harm of nonCritical) actor.triggerSkill(triggers.nonCritical, this, harm);
    for (const trigger of side) this.triggerAll(actor.aliveSelf, trigger);
    for (const [target, trigger, harm] of targets) target.triggerSkill(trigger, this, harm);
    // The living are looked up again for each trigger, so units that died in the attack or in an
    // earlier reaction drop out.
    for (const trigger of otherSide) this.triggerAll(actor.aliveTarget, trigger);
    this.triggerDeath(killed);
    // Fires once, however many targets died.
    if (killed.length > 0) actor.triggerSkill(ETriggerType.KILL_INFINITE, this);
  }
}

/**
 * Targets react to ATTACKED before ATTACKED_TRIGGER.
 */
export class Normal extends TurnAttack {
  protected override readonly triggers = {
    attacker: [ETriggerType.ATTACK_TRIGGER, ETriggerType.ATTACK],
    target: [ETriggerType.ATTACKED, ETriggerType.ATTACKED_TRIGGER],
    side: ETriggerType.CAMP_NORMAL,
    otherSide: ETriggerType.ENEMY_CAMP_NORMAL,
    critical: ETriggerType.NORMAL_CRITICAL,
    nonCritical: ETriggerType.NORMAL_NON_CRITICAL,
  };
}

/**
 * Shares ATTACK and ATTACKED with the normal attack, so passives waiting for those react to both
 * kinds. Here ATTACKED comes second, after SKILLED_TRIGGER.
 */
export class Skill extends TurnAttack {
  protected override readonly triggers = {
    attacker: [ETriggerType.SKILL_TRIGGER, ETriggerType.ATTACK],
    target: [ETriggerType.SKILLED_TRIGGER, ETriggerType.ATTACKED],
    side: ETriggerType.CAMP_SKILL,
    otherSide: ETriggerType.ENEMY_CAMP_SKILL,
    critical: ETriggerType.SKILL_CRITICAL,
    nonCritical: ETriggerType.SKILL_NON_CRITICAL,
  };
}
