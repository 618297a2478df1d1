import { EHurtType as H } from '@/battle/sim/terms/buffTerms';
import { EEffectType as E, ESourceKey as K, ETargetType as T, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import { t } from '../../table';
import { attackSkill, COUNTED, healingSkill, skills, talent } from '../define';

/** The saints: judgement, mercy and a second life. */
export default skills([
  {
    ...attackSkill, id: 7101, name: t('天罚', 'Judgement'), icon: 'lightning-storm.gold',
    desc: t('对随机3名敌人造成{v}法术伤害，30%概率将其放逐1次行动', 'Deals {v} magic damage to 3 random enemies; 30% chance to exile each for 1 turn'),
    targetType: T.ENEMY_RANDOM, targetCount: 3, value: 20000, hurtType: H.MAGIC,
    buffs: [{ id: 5, targetType: T.PARENT, chance: 3000 }],
  },
  {
    ...talent, id: 7111, name: t('天眼', 'Heavenly eye'), icon: 'third-eye.gold', desc: t('敌方暴击时，50%概率使攻击最高的敌人易伤2回合', 'When an enemy hits critically, 50% chance to expose the strongest enemy for 2 rounds'),
    triggerType: G.ENEMY_CRITICAL, effectType: E.ATTR, targetType: T.SELF, chance: 5000, effectCount: COUNTED,
    buffs: [{ id: 45, targetType: T.ENEMY_ATTACK_HIGHEST }],
  },
  {
    ...talent, id: 7112, name: t('天威', 'Awe'), icon: 'crown.gold', desc: t('击杀后怒气增加30', 'Gains 30 rage after a kill'),
    triggerType: G.KILL_INFINITE, effectType: E.MP, targetType: T.SELF, ext: [{ key: 'mp', value: 30 }], effectCount: COUNTED,
  },

  {
    ...attackSkill, id: 7201, name: t('诛仙', 'Slayer of immortals'), icon: 'sword-array.gold',
    desc: t('对生命最高的敌人造成{v}物理伤害，并留下天谴印', 'Deals {v} physical damage to the healthiest enemy and leaves a mark of wrath'),
    targetType: T.ENEMY_HP_HIGHEST, value: 35000, hurtType: H.PHYSICS,
    buffs: [{ id: 13, targetType: T.PARENT }],
  },
  {
    ...talent, id: 7211, name: t('斩业', 'Karma cut'), icon: 'guillotine', desc: t('对生命不高于50%的敌人伤害提高30%', 'Deals 30% more damage to enemies at 50% health or less'),
    triggerType: G.CONDITION_HP_LOWER, triggerParam: 5000, effectType: E.ATTR, targetType: T.SELF, ext: [{ key: 'harmIncr', value: 3000 }],
  },
  {
    ...talent, id: 7212, name: t('破妄', 'Unmasking'), icon: 'spinning-sword.gold', desc: t('命中后40%概率清除目标1个增益', 'After a hit, 40% chance to strip the target of one boon'),
    triggerType: G.ATTACK, effectType: E.CLEAR_BUFF, targetType: T.LAST_ATTACK, value: [[2, 1]], chance: 4000,
  },

  {
    ...attackSkill, id: 7301, name: t('圣御', 'Holy guard'), icon: 'rosa-shield.gold',
    desc: t('对前排敌人造成{v}物理伤害，全体队友获得庇佑2回合，自身获得金身1回合', 'Deals {v} physical damage to the enemy front row; all allies are blessed for 2 rounds and it has a golden body for 1'),
    targetType: T.ENEMY_FRONT, value: 15000, hurtType: H.PHYSICS,
    buffs: [{ id: 55, targetType: T.CAMP }, { id: 32, targetType: T.SELF }],
  },
  {
    ...talent, id: 7311, name: t('圣躯', 'Saintly body'), icon: 'aura.gold', desc: t('生命首次低于30%时无敌1回合', 'Invincible for 1 round when first below 30% health'),
    triggerType: G.HP_LOWER, triggerParam: 3000, effectType: E.INVINCIBLE, targetType: T.SELF, effectCount: 1,
    buffs: [{ id: 37, targetType: T.SELF }],
  },
  {
    ...talent, id: 7312, name: t('凝神', 'Focus'), icon: 'eagle-head.gold', desc: t('敌方闪避时，获得锐目2回合', 'Gains a keen eye for 2 rounds when an enemy dodges'),
    triggerType: G.ENEMY_CAMP_MISSING, effectType: E.ATTR, targetType: T.SELF, effectCount: COUNTED,
    buffs: [{ id: 54, targetType: T.SELF }],
  },

  {
    ...healingSkill, id: 7401, name: t('慈航', 'Ship of mercy'), icon: 'lotus-flower.gold',
    desc: t('为全体队友恢复攻击{v}的生命，攻击最高的2名队友同心2回合', 'Heals all allies for {v} of its attack; the 2 strongest are of one heart for 2 rounds'),
    targetType: T.CAMP, value: 8000,
    buffs: [{ id: 57, targetType: T.ATTACK_HIGHEST, targetCount: 2 }],
  },
  {
    ...talent, id: 7411, name: t('轮回', 'Wheel of rebirth'), icon: 'cycle.gold', desc: t('队友阵亡时将其复活，恢复施放者生命上限的15%，至多2次', "Revives a fallen ally with 15% of its own full health, up to 2 times"),
    triggerType: G.DEATH, effectType: E.REVIVAL, targetType: T.DIED, key: K.HP_MAX, value: 1500, effectCount: 2,
  },
  {
    ...talent, id: 7412, name: t('受业', 'Gratitude'), icon: 'prayer.gold', desc: t('受到治疗时怒气增加5', 'Gains 5 rage when healed'),
    triggerType: G.TREATED, effectType: E.MP, targetType: T.SELF, ext: [{ key: 'mp', value: 5 }], effectCount: COUNTED,
  },
]); // prettier-ignore
