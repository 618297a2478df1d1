import { EHurtType as H } from '@/battle/sim/terms/buffTerms';
import { EEffectType as E, ESourceKey as K, ETargetType as T, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import { t } from '../../table';
import { attackSkill, COUNTED, healingSkill, skills, talent } from '../define';

/** Yin: souls, poison and what the dead leave behind. */
export default skills([
  {
    ...attackSkill, id: 1101, name: t('勾魂锁链', 'Soul chains'), icon: 'crossed-chains.violet',
    desc: t('对随机3名敌人造成{v}法术伤害，40%概率使其沉默2次行动', 'Deals {v} magic damage to 3 random enemies; 40% chance to silence each for 2 turns'),
    targetType: T.ENEMY_RANDOM, targetCount: 3, value: 19500, hurtType: H.MAGIC,
    buffs: [{ id: 3, targetType: T.PARENT, chance: 4000 }],
  },
  {
    ...talent, id: 1111, name: t('夺元', 'Drain'), icon: 'brain-leak.violet', desc: t('施放神通后，使一名受击者怒气减少20', 'After its skill, one target loses 20 rage'),
    triggerType: G.SKILL_TRIGGER, effectType: E.MP, targetType: T.LAST_ATTACK, effectCount: COUNTED,
    extTarget: [{ key: 'mp', value: -20, targetType: T.PARENT }],
  },
  {
    ...talent, id: 1112, name: t('幽噬', 'Gnawing dark'), icon: 'evil-moon.violet', desc: t('目标每有一种减益，伤害提高6%，至多30%', 'Deals 6% more for each debuff on the target, up to 30%'),
    triggerType: G.CONDITION_DEBUFF, effectType: E.ATTR, targetType: T.SELF, ext: [{ key: 'harmIncr', value: 600 }], limit: { value: 5 },
  },

  {
    ...attackSkill, id: 1201, name: t('噬魂夺魄', 'Soul feast'), icon: 'ghost.violet',
    desc: t('对生命最低的敌人造成{v}法术伤害，并吸取伤害的30%', 'Deals {v} magic damage to the weakest enemy and regains 30% of it'),
    targetType: T.ENEMY_HP_LOWEST, value: 34000, hurtType: H.MAGIC, bloodRate: 3000,
  },
  {
    ...talent, id: 1211, name: t('亡者之力', 'Strength of the dead'), icon: 'skull-crossed-bones', desc: t('每次击杀，攻击提高10%，至多5次', 'Each kill raises its attack by 10%, up to 5 times'),
    triggerType: G.KILL, effectType: E.ATTR, targetType: T.SELF, ext: [{ key: 'attackPer', value: 1000 }], effectCount: 5,
  },
  {
    ...talent, id: 1212, name: t('追魂', 'Relentless'), icon: 'shadow-grasp', desc: t('暴击后追加30%伤害', 'A critical hit is followed by 30% of its damage'),
    triggerType: G.CRITICAL, effectType: E.EXT_ATTACK, targetType: T.PARENT, key: K.CRITICAL_HARM, value: 3000, limit: { key: K.ATTACK, value: -10000 },
  },

  {
    ...attackSkill, id: 1301, name: t('百鬼护身', 'Ghost guard'), icon: 'spectre.violet',
    desc: t('对前排敌人造成{v}法术伤害，自身获得反震2回合', 'Deals {v} magic damage to the enemy front row and reflects damage for 2 rounds'),
    targetType: T.ENEMY_FRONT, value: 17000, hurtType: H.MAGIC,
    buffs: [{ id: 35, targetType: T.SELF }],
  },
  {
    ...talent, id: 1311, name: t('怨毒', 'Spite'), icon: 'poison-cloud.jade', desc: t('阵亡时使所有敌人中毒3回合', 'When killed, it poisons all enemies for 3 rounds'),
    triggerType: G.KILLED, effectType: E.POISON, targetType: T.SELF, effectCount: 1,
    buffs: [{ id: 12, targetType: T.ENEMY }],
  },
  {
    ...talent, id: 1312, name: t('鬼甲', 'Spectral armour'), icon: 'spiked-armor', desc: t('生命首次低于50%时获得护盾', 'Gains a shield when first below 50% health'),
    triggerType: G.HP_LOWER, triggerParam: 5000, effectType: E.SHIELD, targetType: T.SELF, effectCount: 1,
    buffs: [{ id: 31, targetType: T.SELF, ext: [{ key: 'hp', value: 2500 }] }],
  },

  {
    ...healingSkill, id: 1401, name: t('黄泉引渡', 'Ferry of souls'), icon: 'boat-fishing.jade',
    desc: t('为生命最低的2名队友恢复攻击{v}的生命，攻击最高的队友获得噬魂3回合', 'Heals the 2 weakest allies for {v} of its attack; the strongest ally gains soul hunger for 3 rounds'),
    targetType: T.HP_LOWEST, targetCount: 2, value: 15000,
    buffs: [{ id: 58, targetType: T.ATTACK_HIGHEST }],
  },
  {
    ...talent, id: 1411, name: t('还魂', 'Called back'), icon: 'raise-zombie', desc: t('首名队友阵亡时将其复活，恢复施放者生命上限的25%', "Revives the first ally to fall with 25% of its own full health"),
    triggerType: G.DEATH, effectType: E.REVIVAL, targetType: T.DIED, key: K.HP_MAX, value: 2500, effectCount: 1,
  },
  {
    ...talent, id: 1412, name: t('魂归', 'Soul harvest'), icon: 'candle-flame.jade', desc: t('己方击杀敌人时，为生命最低的队友恢复攻击50%的生命', "Whenever its side kills, the weakest ally regains 50% of its attack"),
    triggerType: G.ENEMY_DEATH, effectType: E.TREAT, targetType: T.HP_LOWEST, value: 5000,
  },
]); // prettier-ignore
