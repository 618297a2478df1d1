import { EHurtType as H } from '@/battle/sim/terms/buffTerms';
import { EEffectType as E, ETargetType as T, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import type { BattleAttr } from '@/battle/sim/terms/attrName';
import { EXlsName } from '@/config/xlsName';
import { t } from '../table';
import { Move, type SkillContent, skills, talent } from './define';
import { Show } from './performs';

type Changes = [key: BattleAttr, value: number][];

/** A passive that changes its owner's attributes for the whole battle. */
const attributes = (id: number, name: string, desc: string, icon: string, changes: Changes): SkillContent => ({
  ...talent, id, name, desc, icon, triggerType: G.INITIALIZATION, effectType: E.ATTR, targetType: T.SELF,
  ext: changes.map(([key, value]) => ({ key, value })),
}); // prettier-ignore

const normalAttack = {
  triggerType: G.NORMAL as const,
  effectType: E.ATTACK as const,
  features: t('普攻', 'Normal attack'),
  ce: 300,
  growth: {
    table: EXlsName.SKILL_LV,
    by: 'levelUnlock' as const,
    steps: [
      [1, 1],
      [30, 1.08],
      [60, 1.16],
      [90, 1.24],
      [120, 1.32],
    ] as [number, number][],
  },
};
const melee = (performs: [number[]]) => ({ actionType: Move.MELEE, performs });
const remote = (performs: [number[]]) => ({ actionType: Move.REMOTE, performs });

export const normalAttacks = skills([
  {
    ...normalAttack, ...remote(Show.BOLT), id: 8001, name: t('引灵', 'Spirit bolt'), icon: 'magic-swirl', targetType: T.POSITION_FRONT, value: 10000, hurtType: H.MAGIC,
    desc: t('对正前方敌人造成{v}法术伤害', 'Deals {v} magic damage to the enemy in front'),
  },
  {
    ...normalAttack, ...melee(Show.BLADE), id: 8002, name: t('破空', 'Rending blow'), icon: 'crossed-swords', targetType: T.POSITION_FRONT, value: 11000, hurtType: H.PHYSICS,
    desc: t('对正前方敌人造成{v}物理伤害', 'Deals {v} physical damage to the enemy in front'),
  },
  {
    ...normalAttack, ...melee(Show.BASH), id: 8003, name: t('震山', 'Shield bash'), icon: 'shield-bash', targetType: T.POSITION_FRONT, value: 9000, hurtType: H.PHYSICS,
    desc: t('对正前方敌人造成{v}物理伤害', 'Deals {v} physical damage to the enemy in front'),
  },
  {
    ...normalAttack, ...remote(Show.WHISK), id: 8004, name: t('拂尘', 'Whisk'), icon: 'healing', targetType: T.ENEMY_RANDOM, value: 9000, hurtType: H.MAGIC,
    desc: t('对随机一名敌人造成{v}法术伤害', 'Deals {v} magic damage to a random enemy'),
  },
]); // prettier-ignore

/** Four for each career, numbered as kits.ts has them. */
export const careerTalents = skills([
  attributes(8111, t('慑心', 'Awe'), t('眩晕、沉默、禁锢的命中提高10%', 'Stuns, silences and roots 10% more often'), 'psychic-waves', [['dizzinessIncr', 1000], ['silentIncr', 1000], ['trammelIncr', 1000]]),
  attributes(8112, t('洞察', 'Insight'), t('命中提高8%', 'Misses 8% less often'), 'semi-closed-eye', [['hitPer', 800]]),
  attributes(8113, t('灵力', 'Spirit'), t('攻击提高8%', 'Its attack is 8% higher'), 'magic-palm', [['attackPer', 800]]),
  attributes(8114, t('通玄', 'Mystery'), t('神通伤害提高10%', 'Its skill deals 10% more'), 'book-aura', [['skillIncr', 1000]]),

  attributes(8121, t('锋锐', 'Keen edge'), t('攻击提高8%', 'Its attack is 8% higher'), 'relic-blade', [['attackPer', 800]]),
  attributes(8122, t('会心', 'Sure hand'), t('暴击提高8%', 'Hits critically 8% more often'), 'bullseye', [['criticalPer', 800]]),
  attributes(8123, t('重击', 'Heavy hand'), t('暴击伤害提高20%', 'Its critical hits deal 20% more'), 'mailed-fist', [['criticalIncr', 2000]]),
  attributes(8124, t('杀意', 'Killing intent'), t('伤害提高8%', 'Deals 8% more damage'), 'bloody-sword', [['harmIncr', 800]]),

  attributes(8131, t('体魄', 'Sturdy'), t('生命提高10%', 'Has 10% more health'), 'muscle-up', [['hpPer', 1000]]),
  attributes(8132, t('铜皮', 'Copper skin'), t('物防与法防提高12%', 'Its defences are 12% higher'), 'layered-armor', [['defPer', 1200], ['mDefPer', 1200]]),
  attributes(8133, t('化劲', 'Soft hands'), t('所受伤害降低8%', 'Takes 8% less damage'), 'palm', [['harmDecr', 800]]),
  attributes(8134, t('坚韧', 'Tough'), t('被暴击率降低12%', 'Is hit critically 12% less often'), 'bamboo', [['tenacityPer', 1200]]),

  attributes(8141, t('仁心', 'Kind heart'), t('治疗提高10%', 'Heals 10% more'), 'healing', [['treatIncr', 1000]]),
  attributes(8142, t('养生', 'Well kept'), t('生命提高8%', 'Has 8% more health'), 'lotus', [['hpPer', 800]]),
  attributes(8143, t('轻身', 'Light step'), t('闪避提高5%', 'Dodges 5% more often'), 'feather', [['missPer', 500]]),
  attributes(8144, t('蓄势', 'Drawn breath'), t('战斗开始时怒气增加20', 'Begins with 20 more rage'), 'meditation', [['mp', 20]]),
]); // prettier-ignore

/** Each camp's damage bonus and resistance attributes. Camps without an element count as wind. */
const camps: {
  name: [string, string];
  icon: string;
  prey: [string, string];
  increase: BattleAttr;
  resistance: BattleAttr;
}[] = [
  {
    name: ['幽冥', 'Netherworld'],
    icon: 'evil-moon',
    prey: ['阴、阳、风', 'yin, yang and wind'],
    increase: 'harmWindIncr',
    resistance: 'harmWindDecr',
  },
  {
    name: ['光明', 'Daylight'],
    icon: 'sun',
    prey: ['阴、阳、风', 'yin, yang and wind'],
    increase: 'harmWindIncr',
    resistance: 'harmWindDecr',
  },
  {
    name: ['长风', 'Long wind'],
    icon: 'whirlwind',
    prey: ['地', 'earth'],
    increase: 'harmSoilIncr',
    resistance: 'harmWindDecr',
  },
  {
    name: ['烈焰', 'Blaze'],
    icon: 'flame',
    prey: ['阴、阳、风', 'yin, yang and wind'],
    increase: 'harmWindIncr',
    resistance: 'harmFireDecr',
  },
  {
    name: ['沧浪', 'Deep water'],
    icon: 'waves',
    prey: ['火', 'fire'],
    increase: 'harmFireIncr',
    resistance: 'harmWaterDecr',
  },
  {
    name: ['山岳', 'Mountains'],
    icon: 'mountains',
    prey: ['水', 'water'],
    increase: 'harmWaterIncr',
    resistance: 'harmSoilDecr',
  },
  {
    name: ['圣辉', 'Holy light'],
    icon: 'aura',
    prey: ['火', 'fire'],
    increase: 'harmFireIncr',
    resistance: 'harmWindDecr',
  },
];

/** Each camp has four talents: three for ordinary stars and one for the highest. */
export const campTalents = skills(
  camps.flatMap(({ name: [chinese, english], icon, prey, increase, resistance }, index) => {
    const first = 8200 + 10 * (index + 1);
    return [
      attributes(first + 1, t(`${chinese}之体`, `${english}: body`), t('生命提高6%', 'Has 6% more health'), icon, [['hpPer', 600]]),
      attributes(first + 2, t(`${chinese}之克`, `${english}: prey`), t(`对${prey[0]}系伤害提高10%，所受伤害降低6%`, `Deals 10% more to ${prey[1]} and takes 6% less damage`), icon, [[increase, 1000], [resistance, 600]]),
      attributes(first + 3, t(`${chinese}之力`, `${english}: strength`), t('攻击提高6%', 'Its attack is 6% higher'), icon, [['attackPer', 600]]),
      attributes(8301 + index, t(`${chinese}真身`, `${english}: true form`), t('攻击与生命提高10%', 'Has 10% more attack and health'), icon, [['attackPer', 1000], ['hpPer', 1000]]),
    ];
  }),
); // prettier-ignore
