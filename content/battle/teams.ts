import type { BattleAttr } from '@/battle/sim/terms/attrName';
import { EEffectType as E, ETargetType as T, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import { t } from '../table';
import { type SkillContent, skills } from './define';

/** The camp bonuses by number of cards. The last of a camp's three rows is for a single-camp team. */
const steps = [[2, 400], [4, 900], [6, 1600]] as const; // prettier-ignore

const camps: { name: string; icon: string; extra: BattleAttr; told: [string, string] }[] = [
  { name: t('阴世', 'Shades'), icon: 'evil-moon', extra: 'criticalIncr', told: ['暴击伤害', 'critical damage'] },
  { name: t('阳曜', 'Radiance'), icon: 'sun', extra: 'criticalPer', told: ['暴击', 'critical chance'] },
  { name: t('风行', 'Windborne'), icon: 'whirlwind', extra: 'missPer', told: ['闪避', 'dodge'] },
  { name: t('炎威', 'Fire within'), icon: 'flame', extra: 'skillIncr', told: ['神通伤害', 'skill damage'] },
  { name: t('水德', 'Way of water'), icon: 'waves', extra: 'treatedIncr', told: ['受治疗', 'healing received'] },
  { name: t('地载', 'Firm ground'), icon: 'mountains', extra: 'harmDecr', told: ['减伤', 'damage reduction'] },
  { name: t('圣临', 'Holy presence'), icon: 'aura', extra: 'harmIncr', told: ['增伤', 'damage'] },
];

/** Lies over the whole side for the whole battle. The grey turns green where the team has earned the row. */
const blessing = (id: number, name: string, icon: string, told: [string, string], changes: [BattleAttr, number][]): SkillContent => ({
  id, name, icon, desc: t(`<color=#aeaeae>${told[0]}</color>`, `<color=#aeaeae>${told[1]}</color>`),
  triggerType: G.PASSIVE, effectType: E.ATTR, targetType: T.SELF,
  extTarget: changes.map(([key, value]) => ({ key, value, targetType: T.CAMP })),
}); // prettier-ignore

export default skills([
  ...camps.flatMap(({ name, icon, extra, told }, camp) =>
    steps.map(([count, rate], step) => {
      const percent = `${rate / 100}%`;
      const text: [string, string] = [
        `${count}名：攻击与生命提高${percent}，${told[0]}提高${percent}`,
        `${count} cards: attack, health and ${told[1]} +${percent}`,
      ];
      return blessing(9001 + 10 * (camp + 1) + step, name, icon, text, [['attackPer', rate], ['hpPer', rate], [extra, rate]]);
    }),
  ),
  ...[3, 4, 5, 6].map((count, step) =>
    blessing(9081 + step, t('五行同辉', 'All elements'), 'yin-yang', [`${count}系同阵：攻击与生命提高${2 * count}%`, `${count} camps together: attack and health +${2 * count}%`], [['attackPer', 200 * count], ['hpPer', 200 * count]]),
  ),
]); // prettier-ignore
