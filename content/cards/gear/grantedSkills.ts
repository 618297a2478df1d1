/** The skills of soils, magatama pairs and inner pills, which come in any strength. */
import { EEffectType as E, ESourceKey as K, ETargetType as T, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import { COUNTED } from '../../battle/define';
import { t, type TableSource } from '../../table';
import { type Effect, type GearSkill, gearSkills, raises } from './gearSkills';

/** A skill whose value is `step` times its strength. */
interface Gift extends Pick<GearSkill, 'desc' | 'effect'> {
  step: number;
}

const hitsHarder = (triggerType: G.CONDITION_HP_HIGHER | G.CONDITION_HP_LOWER, triggerParam: number): Effect => (value) => ({
  triggerType, triggerParam, effectType: E.ATTR, targetType: T.SELF, ext: [{ key: 'harmIncr', value }],
}); // prettier-ignore

// prettier-ignore
export const effects = {
  edge: { step: 150, effect: raises('harmIncr'), desc: t('造成的伤害提高{v}', 'Deals {v} more damage') },
  guard: { step: 150, effect: raises('harmDecr'), desc: t('受到的伤害降低{v}', 'Takes {v} less damage') },
  mystery: { step: 200, effect: raises('skillIncr'), desc: t('神通伤害提高{v}', 'Its skill deals {v} more') },
  heavy: { step: 400, effect: raises('criticalIncr'), desc: t('暴击伤害提高{v}', 'Critical hits deal {v} more') },
  mercy: { step: 250, effect: raises('treatIncr'), desc: t('治疗效果提高{v}', 'Heals {v} more') },
  mist: { step: 120, effect: raises('missPer'), desc: t('闪避提高{v}', 'Dodges {v} more often') },
  opener: { step: 300, effect: hitsHarder(G.CONDITION_HP_HIGHER, 6000), desc: t('对生命高于60%的敌人伤害提高{v}', 'Deals {v} more to enemies above 60% health') },
  finisher: { step: 400, effect: hitsHarder(G.CONDITION_HP_LOWER, 4000), desc: t('对生命低于40%的敌人伤害提高{v}', 'Deals {v} more to enemies below 40% health') },
  frenzy: {
    step: 200, desc: t('每次击杀后攻击提高{v}，至多5次', 'Gains {v} attack with each kill, up to 5 times'),
    effect: (value) => ({ triggerType: G.KILL, effectType: E.ATTR, targetType: T.SELF, effectCount: 5, ext: [{ key: 'attackPer', value }] }),
  },
  mending: {
    step: 100, desc: t('每回合结束时恢复{v}已损生命', 'Regains {v} of its lost health after each round'),
    effect: (value) => ({ triggerType: G.ROUND_END, effectType: E.TREAT, targetType: T.SELF, key: K.HP_LOSE, value }),
  },
  shell: {
    step: 300, desc: t('生命首次低于一半时，获得{v}生命的护盾', 'Once below half health, gains a shield of {v} health'),
    effect: (value) => ({
      triggerType: G.HP_LOWER, triggerParam: 5000, effectType: E.SHIELD, targetType: T.SELF, effectCount: 1,
      buffs: [{ id: 31, targetType: T.SELF, ext: [{ key: 'hp', value }] }],
    }),
  },
  temper: {
    step: 1, desc: t('受到攻击时获得{n}点怒气', 'Gains {n} rage when it is hit'),
    effect: (value) => ({ triggerType: G.ATTACKED, effectType: E.MP, targetType: T.SELF, effectCount: COUNTED, ext: [{ key: 'mp', value }] }),
  },
} satisfies Record<string, Gift>;

interface Granted extends Pick<GearSkill, 'id' | 'name' | 'icon' | 'features' | 'type'> {
  effect: Gift;
  /** 1 for the plainest; about 5 is what a card's own talent does. */
  strength: number;
}

export const grantedSkills = (list: readonly Granted[]): TableSource[] =>
  gearSkills(
    list.map(({ effect: { step, ...gift }, strength, ...labels }) => ({
      ...labels,
      ...gift,
      value: step * strength,
      ce: 150 * strength,
    })),
  );
