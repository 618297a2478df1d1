/** The battle effects that soils, magatama pairs and inner pills grant, each in any strength. */
import type { BattleAttr } from '@/battle/sim/terms/attrName';
import { EEffectType as E, ESourceKey as K, ETargetType as T, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import { EXlsName } from '@/config/xlsName';
import { COUNTED, type SkillContent, skills } from '../../battle/define';
import { t, table, type TableSource } from '../../table';

type Labels = Pick<SkillContent, 'id' | 'name' | 'icon' | 'features' | 'ce'>;

/** Builds a skill. `strength` is 1 for the plainest; about 5 is what a card's own talent does. */
export type Effect = (labels: Labels, strength: number) => SkillContent;

const self = { effectType: E.ATTR, targetType: T.SELF } as const;
const percent = (desc: string, value: number) => desc.replaceAll('{n}', `${Math.round(value / 10) / 10}%`);

const always = (key: BattleAttr, step: number, desc: string): Effect => (labels, strength) => ({
  ...labels, ...self, desc: percent(desc, step * strength), triggerType: G.INITIALIZATION, ext: [{ key, value: step * strength }],
}); // prettier-ignore

export const effects = {
  edge: always('harmIncr', 150, t('造成的伤害提高{n}', 'Deals {n} more damage')),
  guard: always('harmDecr', 150, t('受到的伤害降低{n}', 'Takes {n} less damage')),
  mystery: always('skillIncr', 200, t('神通伤害提高{n}', 'Its skill deals {n} more')),
  heavy: always('criticalIncr', 400, t('暴击伤害提高{n}', 'Critical hits deal {n} more')),
  mercy: always('treatIncr', 250, t('治疗效果提高{n}', 'Heals {n} more')),
  mist: always('missPer', 120, t('闪避提高{n}', 'Dodges {n} more often')),
  opener: (labels, strength) => ({
    ...labels, ...self, triggerType: G.CONDITION_HP_HIGHER, triggerParam: 6000, ext: [{ key: 'harmIncr', value: 300 * strength }],
    desc: percent(t('对生命高于60%的敌人伤害提高{n}', 'Deals {n} more to enemies above 60% health'), 300 * strength),
  }),
  finisher: (labels, strength) => ({
    ...labels, ...self, triggerType: G.CONDITION_HP_LOWER, triggerParam: 4000, ext: [{ key: 'harmIncr', value: 400 * strength }],
    desc: percent(t('对生命低于40%的敌人伤害提高{n}', 'Deals {n} more to enemies below 40% health'), 400 * strength),
  }),
  frenzy: (labels, strength) => ({
    ...labels, ...self, triggerType: G.KILL, effectCount: 5, ext: [{ key: 'attackPer', value: 200 * strength }],
    desc: percent(t('每次击杀后攻击提高{n}，至多5次', 'Gains {n} attack with each kill, up to 5 times'), 200 * strength),
  }),
  mending: (labels, strength) => ({
    ...labels, triggerType: G.ROUND_END, effectType: E.TREAT, targetType: T.SELF, key: K.HP_LOSE, value: 100 * strength,
    desc: percent(t('每回合结束时恢复{n}已损生命', 'Regains {n} of its lost health after each round'), 100 * strength),
  }),
  shell: (labels, strength) => ({
    ...labels, triggerType: G.HP_LOWER, triggerParam: 5000, effectType: E.SHIELD, targetType: T.SELF, effectCount: 1,
    buffs: [{ id: 31, targetType: T.SELF, ext: [{ key: 'hp', value: 300 * strength }] }],
    desc: percent(t('生命首次低于一半时，获得{n}生命的护盾', 'Once below half health, gains a shield of {n} health'), 300 * strength),
  }),
  temper: (labels, strength) => ({
    ...labels, triggerType: G.ATTACKED, effectType: E.MP, targetType: T.SELF, effectCount: COUNTED, ext: [{ key: 'mp', value: strength }],
    desc: t(`受到攻击时获得${strength}点怒气`, `Gains ${strength} rage when it is hit`),
  }),
} satisfies Record<string, Effect>; // prettier-ignore

export interface Granted extends Omit<Labels, 'ce'> {
  effect: Effect;
  strength: number;
  /** Its type in SKILLS_EXT; a card wears one soil of each. */
  type?: number;
}

export function grantedSkills(list: readonly Granted[]): TableSource[] {
  const powerOf = (strength: number) => 150 * strength;
  return [
    ...skills(
      list.map(({ effect, strength, type: _type, ...labels }) =>
        effect({ ...labels, ce: powerOf(strength) }, strength),
      ),
    ),
    table(
      EXlsName.SKILLS_EXT,
      list.map(({ id, type, strength }) => ({ id, txtSkill: id, ce: powerOf(strength), ...(type && { type }) })),
    ),
  ];
}
