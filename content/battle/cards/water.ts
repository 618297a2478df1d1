import { EHurtType as H } from '@/battle/sim/terms/buffTerms';
import { EEffectType as E, ESourceKey as K, ETargetType as T, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import { t } from '../../table';
import { attackSkill, COUNTED, healingSkill, skills, talent } from '../define';

/** Water: ice that holds, tides that reach the back row, rain that heals. */
export default skills([
  {
    ...attackSkill, id: 5101, name: t('寒冰封禁', 'Ice prison'), icon: 'frozen-body.azure',
    desc: t('对一路敌人造成{v}法术伤害，45%概率使其眩晕1次行动', 'Deals {v} magic damage to a lane of enemies; 45% chance to stun each for 1 turn'),
    targetType: T.ENEMY_HORIZONTAL, value: 21000, hurtType: H.MAGIC,
    buffs: [{ id: 1, targetType: T.PARENT, chance: 4500 }],
  },
  {
    ...talent, id: 5111, name: t('寒意', 'Chill'), icon: 'snowflake-1.azure', desc: t('敌方普攻时，15%概率使攻击最高的敌人虚弱2回合', 'When an enemy strikes normally, 15% chance to weaken the strongest enemy for 2 rounds'),
    triggerType: G.ENEMY_CAMP_NORMAL, effectType: E.ATTR, targetType: T.SELF, chance: 1500, effectCount: COUNTED,
    buffs: [{ id: 44, targetType: T.ENEMY_ATTACK_HIGHEST }],
  },
  {
    ...talent, id: 5112, name: t('冰封气海', 'Frozen breath'), icon: 'ice-cube.azure', desc: t('战斗开始时，敌方输出型神魔封元1回合', 'The rage of enemy attackers is sealed for the first round'),
    triggerType: G.START, effectType: E.NON_MP, targetType: T.SELF, effectCount: 1,
    buffs: [{ id: 42, targetType: T.ENEMY_CAREER, targetExt: 2 }],
  },

  {
    ...attackSkill, id: 5201, name: t('沧海怒涛', 'Raging tide'), icon: 'big-wave.azure',
    desc: t('对后排敌人造成{v}法术伤害', 'Deals {v} magic damage to the enemy back row'),
    targetType: T.ENEMY_BACK, value: 22000, hurtType: H.MAGIC,
  },
  {
    ...talent, id: 5211, name: t('暗流', 'Undertow'), icon: 'waves.azure', desc: t('神通每有一击未暴击，所有受击者便再受12%伤害', 'For each hit of its skill that is not critical, all who were struck take another 12% of their damage'),
    triggerType: G.SKILL_NON_CRITICAL, effectType: E.EXT_ATTACK, targetType: T.PARENT, key: K.HARM, value: 1200,
  },
  {
    ...talent, id: 5212, name: t('溃堤', 'Broken dam'), icon: 'water-splash.azure', desc: t('对生命低于40%的目标伤害提高25%', 'Deals 25% more to targets below 40% health'),
    triggerType: G.CONDITION_HP_LOWER, triggerParam: 4000, effectType: E.ATTR, targetType: T.SELF, ext: [{ key: 'harmIncr', value: 2500 }],
  },

  {
    ...attackSkill, id: 5301, name: t('玄水罩', 'Dark water'), icon: 'ice-shield.azure',
    desc: t('对前排敌人造成{v}物理伤害，前排队友同命2回合', 'Deals {v} physical damage to the enemy front row; its own front row shares its fate for 2 rounds'),
    targetType: T.ENEMY_FRONT, value: 16000, hurtType: H.PHYSICS,
    buffs: [{ id: 36, targetType: T.FRONT }],
  },
  {
    ...talent, id: 5311, name: t('润泽', 'Moisture'), icon: 'water-drop.azure', desc: t('每回合结束时恢复已损失生命的10%', 'Regains 10% of its lost health at the end of each round'),
    triggerType: G.ROUND_END, effectType: E.TREAT, targetType: T.SELF, key: K.HP_LOSE, value: 1000,
  },
  {
    ...talent, id: 5312, name: t('潮盾', 'Tidal shield'), icon: 'wave-crest.azure', desc: t('第4回合开始时，全体队友获得护盾2回合', 'Shields all allies for 2 rounds at the start of round 4'),
    triggerType: G.ROUND_X, triggerParam: 4, effectType: E.SHIELD, targetType: T.SELF, effectCount: 1,
    buffs: [{ id: 31, targetType: T.CAMP }],
  },

  {
    ...healingSkill, id: 5401, name: t('甘霖', 'Sweet rain'), icon: 'raining.azure',
    desc: t('为全体队友恢复攻击{v}的生命，生命最低的队友回春2回合', 'Heals all allies for {v} of its attack; the weakest renews for 2 rounds'),
    targetType: T.CAMP, value: 7500,
    buffs: [{ id: 21, targetType: T.HP_LOWEST }],
  },
  {
    ...talent, id: 5411, name: t('涤荡', 'Rinse'), icon: 'water-fountain.azure', desc: t('双数回合开始时，清除全体队友各1个减益', 'At the start of even rounds, removes one debuff from every ally'),
    triggerType: G.DUAL_START, effectType: E.CLEAR_BUFF, targetType: T.CAMP, value: [[-1, 1]],
  },
  {
    ...talent, id: 5412, name: t('汐愈', 'Turning tide'), icon: 'droplets.azure', desc: t('全队生命首次低于40%时，全体恢复攻击120%的生命', 'When its side first falls below 40% health, all regain 120% of its attack'),
    triggerType: G.CAMP_HP_LOWER, triggerParam: 4000, effectType: E.TREAT, targetType: T.CAMP, value: 12000, effectCount: 1,
  },
]); // prettier-ignore
