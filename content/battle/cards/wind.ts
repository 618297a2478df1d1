import { EHurtType as H } from '@/battle/sim/terms/buffTerms';
import { EEffectType as E, ETargetType as T, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import { t } from '../../table';
import { attackSkill, COUNTED, healingSkill, skills, talent } from '../define';

/** Wind: dodges, second strikes and rage. */
export default skills([
  {
    ...attackSkill, id: 3101, name: t('迷踪乱神', 'Lost in the gale'), icon: 'tornado.jade',
    desc: t('对攻击最高的2名敌人造成{v}法术伤害，45%概率使其混乱1次行动', 'Deals {v} magic damage to the 2 strongest enemies; 45% chance to confuse each for 1 turn'),
    targetType: T.ENEMY_ATTACK_HIGHEST, targetCount: 2, value: 22000, hurtType: H.MAGIC,
    buffs: [{ id: 4, targetType: T.PARENT, chance: 4500 }],
  },
  {
    ...talent, id: 3111, name: t('流风', 'Flowing air'), icon: 'wind-slap.jade', desc: t('闪避后怒气增加20', 'Gains 20 rage when it dodges'),
    triggerType: G.MISSING, effectType: E.MP, targetType: T.SELF, ext: [{ key: 'mp', value: 20 }], effectCount: COUNTED,
  },
  {
    ...talent, id: 3112, name: t('风缚', 'Bound by wind'), icon: 'windy-stripes.jade', desc: t('敌方施放神通时，20%概率禁锢一名随机敌人', 'When an enemy uses its skill, 20% chance to root a random enemy'),
    triggerType: G.ENEMY_CAMP_SKILL, effectType: E.TRAMMEL, targetType: T.SELF, chance: 2000, effectCount: COUNTED,
    buffs: [{ id: 2, targetType: T.ENEMY_RANDOM }],
  },

  {
    ...attackSkill, id: 3201, name: t('疾风连斩', 'Gale blades'), icon: 'dervish-swords.jade',
    desc: t('对随机3名敌人造成{v}物理伤害', 'Deals {v} physical damage to 3 random enemies'),
    targetType: T.ENEMY_RANDOM, targetCount: 3, value: 21000, hurtType: H.PHYSICS,
  },
  {
    ...talent, id: 3211, name: t('追风', 'Chasing wind'), icon: 'running-ninja.jade', desc: t('普攻后40%概率再次攻击，造成50%物理伤害', 'After its normal attack, 40% chance to strike again for 50% physical damage'),
    triggerType: G.ATTACK_TRIGGER, effectType: E.ATTACK, targetType: T.LAST_ATTACK, value: 5000, hurtType: H.PHYSICS, chance: 4000,
  },
  {
    ...talent, id: 3212, name: t('乘势', 'Momentum'), icon: 'fast-forward-button.jade', desc: t('每有25怒气，伤害提高4%，至多16%', 'Deals 4% more for every 25 rage, up to 16%'),
    triggerType: G.CONDITION_MP, effectType: E.ATTR, targetType: T.SELF, ext: [{ key: 'harmIncr', value: 400, chance: 25 }], limit: { value: 4 },
  },

  {
    ...attackSkill, id: 3301, name: t('风壁', 'Wall of wind'), icon: 'wind-hole.jade',
    desc: t('对一路敌人造成{v}物理伤害，前排队友获得灵动2回合', 'Deals {v} physical damage to a lane of enemies; its own front row is nimble for 2 rounds'),
    targetType: T.ENEMY_HORIZONTAL, value: 19500, hurtType: H.PHYSICS,
    buffs: [{ id: 53, targetType: T.FRONT }],
  },
  {
    ...talent, id: 3311, name: t('回旋', 'Turning blade'), icon: 'boomerang.jade', desc: t('受击时35%概率反击，造成60%物理伤害', 'When hit, 35% chance to strike back for 60% physical damage'),
    triggerType: G.ATTACKED, effectType: E.ATTACK, targetType: T.ENMITY, value: 6000, hurtType: H.PHYSICS, chance: 3500,
  },
  {
    ...talent, id: 3312, name: t('随风', 'Leaf in the wind'), icon: 'feather.jade', desc: t('生命首次低于40%时获得卸力3回合', 'Yields to heavy blows for 3 rounds when first below 40% health'),
    triggerType: G.HP_LOWER, triggerParam: 4000, effectType: E.HARM_DECR, targetType: T.SELF, effectCount: 1,
    buffs: [{ id: 38, targetType: T.SELF }],
  },

  {
    ...healingSkill, id: 3401, name: t('御风', 'Tailwind'), icon: 'paper-windmill.jade',
    desc: t('为生命最低的2名队友恢复攻击{v}的生命，攻击最高的2名队友怒气增加20', 'Heals the 2 weakest allies for {v} of its attack; the 2 strongest gain 20 rage'),
    targetType: T.HP_LOWEST, targetCount: 2, value: 12000,
    extTarget: [{ key: 'mp', value: 20, targetType: T.ATTACK_HIGHEST, targetCount: 2 }],
  },
  {
    ...talent, id: 3411, name: t('顺风', 'Fair wind'), icon: 'windsock.jade', desc: t('单数回合开始时，随机2名队友怒气增加10', 'At the start of odd rounds 2 random allies gain 10 rage'),
    triggerType: G.SINGULAR_START, effectType: E.MP, targetType: T.SELF, effectCount: COUNTED,
    extTarget: [{ key: 'mp', value: 10, targetType: T.RANDOM, targetCount: 2 }],
  },
  {
    ...talent, id: 3412, name: t('风语', 'Whispers'), icon: 'windchimes.jade', desc: t('己方闪避时，为一名随机队友恢复攻击25%的生命', 'When its side dodges, a random ally regains 25% of its attack'),
    triggerType: G.CAMP_MISSING, effectType: E.TREAT, targetType: T.RANDOM, value: 2500,
  },
]); // prettier-ignore
