import { EHurtType as H } from '@/battle/sim/terms/buffTerms';
import { ETargetType as T } from '@/battle/sim/terms/effectTerms';
import { attackSkill, healingSkill, skills } from '../battle/define';
import { t } from '../table';

const BURN = 11, REFLECT = 35, BLIND = 46, SPIRIT = 51, STAND_FAST = 52; // prettier-ignore

/** The big skills of the cards that share their camp and career with another. Each has its card's id. */
export default skills([
  {
    ...attackSkill, id: 1202, name: t('勾魂索', 'Soul chain'), icon: 'crossed-chains.violet',
    desc: t('对后排敌人造成{v}物理伤害，并恢复伤害25%的生命', 'Deals {v} physical damage to the enemy back row and regains 25% of it'),
    targetType: T.ENEMY_BACK, value: 16000, hurtType: H.PHYSICS, bloodRate: 2500,
  },
  {
    ...attackSkill, id: 1302, name: t('鬼门关', 'Gate of ghosts'), icon: 'gate.violet',
    desc: t('对前排敌人造成{v}物理伤害，自身坚守2回合', 'Deals {v} physical damage to the enemy front row and stands fast for 2 rounds'),
    targetType: T.ENEMY_FRONT, value: 15000, hurtType: H.PHYSICS, buffs: [{ id: STAND_FAST, targetType: T.SELF }],
  },
  {
    ...attackSkill, id: 2102, name: t('照妖镜', 'Mirror flash'), icon: 'mirror-mirror.gold',
    desc: t('对后排敌人造成{v}法术伤害，50%概率致盲2回合', 'Deals {v} magic damage to the enemy back row; 50% chance to blind each for 2 rounds'),
    targetType: T.ENEMY_BACK, value: 13000, hurtType: H.MAGIC, buffs: [{ id: BLIND, targetType: T.PARENT, chance: 5000 }],
  },
  {
    ...attackSkill, id: 2202, name: t('破晓', 'Daybreak'), icon: 'sunrise.gold',
    desc: t('对前排敌人造成{v}法术伤害，自身获得战意2回合', 'Deals {v} magic damage to the enemy front row and gains battle spirit for 2 rounds'),
    targetType: T.ENEMY_FRONT, value: 17500, hurtType: H.MAGIC, buffs: [{ id: SPIRIT, targetType: T.SELF }],
  },
  {
    ...attackSkill, id: 3202, name: t('扶摇', 'Whirlwind ascent'), icon: 'whirlwind.jade',
    desc: t('对全体敌人造成{v}物理伤害', 'Deals {v} physical damage to all enemies'),
    targetType: T.ENEMY, value: 14500, hurtType: H.PHYSICS,
  },
  {
    ...healingSkill, id: 3402, name: t('梦回', 'Waking dream'), icon: 'butterfly-flower.jade',
    desc: t('为生命最低的3名队友恢复攻击{v}的生命', 'The 3 weakest allies regain {v} of its attack'),
    targetType: T.HP_LOWEST, targetCount: 3, value: 16000,
  },
  {
    ...attackSkill, id: 4202, name: t('吞火', 'Swallowed fire'), icon: 'fire-dash.ember',
    desc: t('对前排敌人造成{v}物理伤害，60%概率使其灼烧2回合', 'Deals {v} physical damage to the enemy front row; 60% chance to burn each for 2 rounds'),
    targetType: T.ENEMY_FRONT, value: 16000, hurtType: H.PHYSICS, buffs: [{ id: BURN, targetType: T.PARENT, chance: 6000 }],
  },
  {
    ...healingSkill, id: 4402, name: t('人间烟火', 'Warm hearth'), icon: 'fire-bowl.ember',
    desc: t('为生命最低的2名队友恢复攻击{v}的生命，并赋予战意2回合', 'The 2 weakest allies regain {v} of its attack and gain battle spirit for 2 rounds'),
    targetType: T.HP_LOWEST, targetCount: 2, value: 15000, buffs: [{ id: SPIRIT, targetType: T.PARENT }],
  },
  {
    ...attackSkill, id: 5202, name: t('九首噬', 'Nine bites'), icon: 'fangs.azure',
    desc: t('对全体敌人造成{v}法术伤害，并恢复伤害15%的生命', 'Deals {v} magic damage to all enemies and regains 15% of it'),
    targetType: T.ENEMY, value: 12500, hurtType: H.MAGIC, bloodRate: 1500,
  },
  {
    ...attackSkill, id: 5302, name: t('横行', 'Sidelong charge'), icon: 'crab-claw.azure',
    desc: t('对前排敌人造成{v}物理伤害，自身获得反震2回合', 'Deals {v} physical damage to the enemy front row and reflects damage for 2 rounds'),
    targetType: T.ENEMY_FRONT, value: 15500, hurtType: H.PHYSICS, buffs: [{ id: REFLECT, targetType: T.SELF }],
  },
  {
    ...attackSkill, id: 6202, name: t('逐日', 'Chasing the sun'), icon: 'quake-stomp.gold',
    desc: t('对前排敌人造成{v}物理伤害', 'Deals {v} physical damage to the enemy front row'),
    targetType: T.ENEMY_FRONT, value: 22000, hurtType: H.PHYSICS,
  },
  {
    ...healingSkill, id: 6402, name: t('一方平安', 'Peace on the land'), icon: 'wheat.gold',
    desc: t('为生命最低的2名队友恢复攻击{v}的生命，并使其坚守2回合', 'The 2 weakest allies regain {v} of its attack and stand fast for 2 rounds'),
    targetType: T.HP_LOWEST, targetCount: 2, value: 16000, buffs: [{ id: STAND_FAST, targetType: T.PARENT }],
  },
  {
    ...attackSkill, id: 7202, name: t('开天', 'Parting the heavens'), icon: 'axe-swing.gold',
    desc: t('对全体敌人造成{v}物理伤害，自身获得战意2回合', 'Deals {v} physical damage to all enemies and gains battle spirit for 2 rounds'),
    targetType: T.ENEMY, value: 16000, hurtType: H.PHYSICS, buffs: [{ id: SPIRIT, targetType: T.SELF }],
  },
  {
    ...healingSkill, id: 7402, name: t('尝百草', 'A hundred herbs'), icon: 'herbs-bundle.jade',
    desc: t('为全体队友恢复攻击{v}的生命', 'All allies regain {v} of its attack'),
    targetType: T.CAMP, value: 13000,
  },
]); // prettier-ignore
