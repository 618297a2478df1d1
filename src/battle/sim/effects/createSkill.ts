/*
 * Picks the class for a configured skill: attacks triggered as a skill or a normal attack get
 * their own, and the rest become passives.
 */
import type { Actor } from '../actors/actor';
import type { EffectConfig } from '../terms/battleInput';
import { EEffectType, ETriggerType } from '../terms/effectTerms';
import { Passive } from './passive';
import type { BaseSkill } from './skill';
import { Normal, Skill } from './turnAttack';

export function createSkill(actor: Actor, config: EffectConfig): BaseSkill {
  if (config.effectType === EEffectType.ATTACK) {
    if (config.triggerType === ETriggerType.SKILL) return new Skill(actor, config);
    if (config.triggerType === ETriggerType.NORMAL) return new Normal(actor, config);
  }
  // Attacks with a different trigger end here too.
  return new Passive(actor, config);
}
