import type { BattleAttr } from '@/battle/sim/terms/attrName';
import { EEffectType, ETargetType, ETriggerType } from '@/battle/sim/terms/effectTerms';
import { type SkillContent, skills } from '../../battle/define';
import { parameters } from '../../parameters';
import { t } from '../../table';
import { id } from './define';

type Buff = [name: string, desc: string, icon: string, changes: [key: BattleAttr, value: number][]];

/** Raises the attributes of the whole team, or of one camp's cards, for a battle. */
const skillOf = (skillId: number, [name, desc, icon, changes]: Buff, camp?: number): SkillContent => ({
  id: skillId,
  name,
  desc,
  icon,
  triggerType: ETriggerType.PASSIVE,
  effectType: EEffectType.ATTR,
  targetType: ETargetType.SELF,
  extTarget: changes.map(([key, value]) => ({
    key,
    value,
    ...(camp ? { targetType: ETargetType.SELF_CAMP, targetExt: camp } : { targetType: ETargetType.CAMP }),
  })),
});

const runBuffs: [number: number, ...Buff][] = [
  [1, t('破妄', 'Clear sight'), t('全队攻击提高15%', 'Your cards have 15% more attack'), 'relic-blade', [['attackPer', 1500]]],
  [2, t('守心', 'Steady heart'), t('全队所受伤害降低12%', 'Your cards take 12% less damage'), 'palm', [['harmDecr', 1200]]],
  [3, t('锋芒', 'Sharp edge'), t('全队暴击提高15%', 'Your cards hit critically 15% more often'), 'bullseye', [['criticalPer', 1500]]],
  [4, t('金身', 'Golden body'), t('全队防御提高30%', 'Your cards have 30% more defence'), 'layered-armor', [['defPer', 3000], ['mDefPer', 3000]]],
  [5, t('回春', 'Spring rain'), t('全队治疗提高30%', 'Your cards heal 30% more'), 'healing', [['treatIncr', 3000]]],
  [6, t('通神', 'Inspiration'), t('全队神通伤害提高25%', 'Your skills deal 25% more'), 'book-aura', [['skillIncr', 2500]]],
  [7, t('无影', 'No shadow'), t('全队闪避提高10%', 'Your cards dodge 10% more often'), 'feather', [['missPer', 1000]]],
]; // prettier-ignore

const camps: [camp: number, zh: string, en: string, icon: string][] = [
  [3, '风', 'Wind', 'whirlwind'],
  [4, '火', 'Fire', 'flame'],
  [5, '水', 'Water', 'waves'],
  [6, '地', 'Earth', 'mountains'],
];

export const campBuffOf = (camp: number): number => id(20 + camp);

const blessings = camps.map(([camp, zh, en, icon]) => {
  const name = t(`${zh}灵庇佑`, `${en} blessing`);
  const desc = t(`${zh}系神魔攻击提高30%`, `${en} cards have 30% more attack`);
  return skillOf(campBuffOf(camp), [name, desc, icon, [['attackPer', 3000]]], camp);
});

export default [
  ...skills([...runBuffs.map(([number, ...buff]) => skillOf(id(number), buff)), ...blessings]),
  parameters({ trialRunBuffs: runBuffs.map(([number]) => id(number)), xinMoBuffAutoTime: 30 }),
];
