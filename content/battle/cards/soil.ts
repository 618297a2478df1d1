import { EHurtType as H } from '@/battle/sim/terms/buffTerms';
import { EEffectType as E, ETargetType as T, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import { t } from '../../table';
import { attackSkill, COUNTED, healingSkill, skills, talent } from '../define';

/** Soil: roots, rocks and walls. */
export default skills([
  {
    ...attackSkill, id: 6101, name: t('地缚', 'Grasping earth'), icon: 'root-tip.ember',
    desc: t('对前排敌人造成{v}物理伤害，60%概率使其禁锢1次行动，并锁链2回合', 'Deals {v} physical damage to the enemy front row; 60% chance to root each for 1 turn, and chains them for 2 rounds'),
    targetType: T.ENEMY_FRONT, value: 17500, hurtType: H.PHYSICS,
    buffs: [{ id: 2, targetType: T.PARENT, chance: 6000 }, { id: 47, targetType: T.PARENT }],
  },
  {
    ...talent, id: 6111, name: t('枯荣', 'Wither'), icon: 'dead-wood', desc: t('敌方治疗时，20%概率使生命最低的敌人禁疗2回合', 'When the enemy heals, 20% chance that its weakest withers for 2 rounds'),
    triggerType: G.ENEMY_CAMP_TREAT, effectType: E.NON_TREAT, targetType: T.SELF, chance: 2000, effectCount: COUNTED,
    buffs: [{ id: 41, targetType: T.ENEMY_HP_LOWEST }],
  },
  {
    ...talent, id: 6112, name: t('沉土', 'Heavy soil'), icon: 'stone-block', desc: t('受到神通攻击时，30%概率使攻击者虚弱2回合', 'When hit by a skill, 30% chance to weaken the attacker for 2 rounds'),
    triggerType: G.SKILLED_TRIGGER, effectType: E.ATTR, targetType: T.SELF, chance: 3000, effectCount: COUNTED,
    buffs: [{ id: 44, targetType: T.ENMITY }],
  },

  {
    ...attackSkill, id: 6201, name: t('崩山', 'Landslide'), icon: 'falling-rocks.ember',
    desc: t('使正前方敌人破甲2回合，并造成{v}物理伤害', 'Deals {v} physical damage to the enemy in front and sunders its defences for 2 rounds'),
    targetType: T.POSITION_FRONT, value: 35000, hurtType: H.PHYSICS,
    buffs: [{ id: 43, targetType: T.PARENT }],
  },
  {
    ...talent, id: 6211, name: t('裂地', 'Cracked earth'), icon: 'earth-crack.ember', desc: t('普攻未暴击时，30%概率对身后敌人造成60%物理伤害', 'When its normal attack is not critical, 30% chance to deal 60% physical damage to the enemy behind'),
    triggerType: G.NORMAL_NON_CRITICAL, effectType: E.ATTACK, targetType: T.POSITION_BACK, value: 6000, hurtType: H.PHYSICS, chance: 3000,
  },
  {
    ...talent, id: 6212, name: t('撼岳', 'Mountain shaker'), icon: 'mountains.ember', desc: t('对生命高于60%的目标伤害提高15%', 'Deals 15% more to targets above 60% health'),
    triggerType: G.CONDITION_HP_HIGHER, triggerParam: 6000, effectType: E.ATTR, targetType: T.SELF, ext: [{ key: 'harmIncr', value: 1500 }],
  },

  {
    ...attackSkill, id: 6301, name: t('不动如山', 'Unmoved'), icon: 'mountain-cave.ember',
    desc: t('对一路敌人造成{v}物理伤害，前排队友获得铁壁2回合', 'Deals {v} physical damage to a lane of enemies; its own front row gains an iron wall for 2 rounds'),
    targetType: T.ENEMY_HORIZONTAL, value: 17000, hurtType: H.PHYSICS,
    buffs: [{ id: 39, targetType: T.FRONT }],
  },
  {
    ...talent, id: 6311, name: t('磐石', 'Bedrock'), icon: 'stone-pile', desc: t('战斗开始时获得坚守和不屈3回合', 'Stands fast and is unbending for the first 3 rounds'),
    triggerType: G.START, effectType: E.UNBENDING, targetType: T.SELF, effectCount: 1,
    buffs: [{ id: 52, targetType: T.SELF, effectCount: 3 }, { id: 34, targetType: T.SELF, effectCount: 3 }],
  },
  {
    ...talent, id: 6312, name: t('震怒', 'Slow anger'), icon: 'rock-golem', desc: t('受击时怒气增加8', 'Gains 8 rage when hit'),
    triggerType: G.ATTACKED, effectType: E.MP, targetType: T.SELF, ext: [{ key: 'mp', value: 8 }], effectCount: COUNTED,
  },

  {
    ...healingSkill, id: 6401, name: t('厚土', 'Good earth'), icon: 'plant-seed.ember',
    desc: t('为生命最低的3名队友恢复攻击{v}的生命，全体坚守2回合', 'Heals the 3 weakest allies for {v} of its attack; all stand fast for 2 rounds'),
    targetType: T.HP_LOWEST, targetCount: 3, value: 10000,
    buffs: [{ id: 52, targetType: T.CAMP }],
  },
  {
    ...talent, id: 6411, name: t('地脉', 'Vein of earth'), icon: 'dripping-stone', desc: t('己方施放神通时，30%概率为生命最低的队友恢复攻击40%的生命', 'When its side uses a skill, 30% chance that the weakest ally regains 40% of its attack'),
    triggerType: G.CAMP_SKILL, effectType: E.TREAT, targetType: T.HP_LOWEST, value: 4000, chance: 3000,
  },
  {
    ...talent, id: 6412, name: t('承载', 'Bearing all'), icon: 'linked-rings.ember', desc: t('战斗开始时，全体队友同命1回合', 'All allies share their fate for the first round'),
    triggerType: G.START, effectType: E.GUARD, targetType: T.SELF, effectCount: 1,
    buffs: [{ id: 36, targetType: T.CAMP, effectCount: 1 }],
  },
]); // prettier-ignore
