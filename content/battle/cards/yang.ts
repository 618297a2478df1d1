import { EHurtType as H } from '@/battle/sim/terms/buffTerms';
import { EEffectType as E, ETargetType as T, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import { t } from '../../table';
import { attackSkill, COUNTED, healingSkill, skills, talent } from '../define';

/** Yang: blinding light, courage and company. */
export default skills([
  {
    ...attackSkill, id: 2101, name: t('烈日眩光', 'Noon glare'), icon: 'sun.gold',
    desc: t('对前排敌人造成{v}法术伤害，35%概率使其眩晕1次行动', 'Deals {v} magic damage to the enemy front row; 35% chance to stun each for 1 turn'),
    targetType: T.ENEMY_FRONT, value: 17000, hurtType: H.MAGIC,
    buffs: [{ id: 1, targetType: T.PARENT, chance: 3500 }],
  },
  {
    ...talent, id: 2111, name: t('日冕', 'Corona'), icon: 'sun-radiations.gold', desc: t('受到暴击时致盲攻击者2回合', 'Blinds whoever hits it critically for 2 rounds'),
    triggerType: G.BE_CRITICAL, effectType: E.ATTR, targetType: T.SELF, effectCount: COUNTED,
    buffs: [{ id: 46, targetType: T.ENMITY }],
  },
  {
    ...talent, id: 2112, name: t('浩气', 'Upright'), icon: 'lion', desc: t('战斗开始时无畏3回合', 'Cannot be controlled for the first 3 rounds'),
    triggerType: G.START, effectType: E.COURAGE, targetType: T.SELF, effectCount: 1,
    buffs: [{ id: 33, targetType: T.SELF, effectCount: 3 }],
  },

  {
    ...attackSkill, id: 2201, name: t('九阳破军', 'Nine suns'), icon: 'sun-spear.gold',
    desc: t('对正前方敌人造成{v}物理伤害', 'Deals {v} physical damage to the enemy in front'),
    targetType: T.POSITION_FRONT, value: 39000, hurtType: H.PHYSICS,
  },
  {
    ...talent, id: 2211, name: t('盛阳', 'Zenith'), icon: 'striped-sun.gold', desc: t('对生命高于70%的目标，暴击提高30%', 'Hits critically 30% more often against targets above 70% health'),
    triggerType: G.CONDITION_HP_HIGHER, triggerParam: 7000, effectType: E.ATTR, targetType: T.SELF, ext: [{ key: 'criticalPer', value: 3000 }],
  },
  {
    ...talent, id: 2212, name: t('连珠', 'String of pearls'), icon: 'pearl-necklace.gold', desc: t('普攻暴击后怒气增加25', 'Gains 25 rage when its normal attack is critical'),
    triggerType: G.NORMAL_CRITICAL, effectType: E.MP, targetType: T.SELF, ext: [{ key: 'mp', value: 25 }], effectCount: COUNTED,
  },

  {
    ...attackSkill, id: 2301, name: t('金乌庇世', 'Golden crow'), icon: 'eagle-emblem.gold',
    desc: t('对前排敌人造成{v}物理伤害，全体队友获得护盾2回合', 'Deals {v} physical damage to the enemy front row and shields all allies for 2 rounds'),
    targetType: T.ENEMY_FRONT, value: 14500, hurtType: H.PHYSICS,
    buffs: [{ id: 31, targetType: T.CAMP }],
  },
  {
    ...talent, id: 2311, name: t('同日', 'Under one sun'), icon: 'team-idea', desc: t('每有一名存活队友，攻击提高4%', 'Its attack is 4% higher for each living ally'),
    triggerType: G.START, effectType: E.ACTIVE_ATTR, targetType: T.SELF, effectCount: 1,
    buffs: [{ id: 56, targetType: T.SELF }],
  },
  {
    ...talent, id: 2312, name: t('日御', 'Sun wall'), icon: 'sun-priest.gold', desc: t('全队生命首次低于50%时，全体获得铁壁2回合', 'When its side first falls below 50% health, all allies gain an iron wall for 2 rounds'),
    triggerType: G.CAMP_HP_LOWER, triggerParam: 5000, effectType: E.HARM_DECR, targetType: T.SELF, effectCount: 1,
    buffs: [{ id: 39, targetType: T.CAMP }],
  },

  {
    ...healingSkill, id: 2401, name: t('普照', 'Morning light'), icon: 'sunrise.gold',
    desc: t('为全体队友恢复攻击{v}的生命，生命最低的2名队友回春2回合', 'Heals all allies for {v} of its attack; the 2 weakest renew for 2 rounds'),
    targetType: T.CAMP, value: 7000,
    buffs: [{ id: 21, targetType: T.HP_LOWEST, targetCount: 2 }],
  },
  {
    ...talent, id: 2411, name: t('净光', 'Cleansing light'), icon: 'lantern-flame.gold', desc: t('每回合开始时，40%概率解除全体队友各1个控制', 'Each round, 40% chance to end one control on every ally'),
    triggerType: G.ROUND_START, effectType: E.CLEAR_CONTROL, targetType: T.CAMP, value: 1, chance: 4000,
  },
  {
    ...talent, id: 2412, name: t('慈光', 'Kind light'), icon: 'candle-light.gold', desc: t('单数回合结束时，为生命最低的队友恢复攻击60%的生命', 'At the end of odd rounds the weakest ally regains 60% of its attack'),
    triggerType: G.SINGULAR_END, effectType: E.TREAT, targetType: T.HP_LOWEST, value: 6000,
  },
]); // prettier-ignore
