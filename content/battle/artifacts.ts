import { EHurtType as H } from '@/battle/sim/terms/buffTerms';
import { EEffectType as E, ETargetType as T, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import { EXlsName } from '@/config/xlsName';
import { skillFactor, TOP_STAR } from '../growth/stars';
import { range } from '../numbers';
import { t } from '../table';
import { skills } from './define';

/**
 * The role uses one of these each round, whatever their trigger says. The role has no rage, so none is spent.
 * Each icon has the colour of its artifact's quality.
 */
const artifact = {
  triggerType: G.PASSIVE as const,
  features: t('神器', 'Artifact'),
  ce: 600,
  growth: {
    table: EXlsName.SHEN_QI_SKILL_LV,
    by: 'starUnlock' as const,
    steps: range(1, TOP_STAR).map((star): [number, number] => [star, skillFactor(star)]),
  },
};

export default skills([
  {
    ...artifact, id: 9101, name: t('飞剑', 'Flying sword'), icon: 'sword-brandish.azure', effectType: E.ATTACK, targetType: T.ENEMY_RANDOM, value: 12000, hurtType: H.PHYSICS,
    desc: t('对随机一名敌人造成{v}物理伤害', 'Deals {v} physical damage to a random enemy'),
  },
  {
    ...artifact, id: 9102, name: t('玄冰珠', 'Pearl of dark ice'), icon: 'frozen-orb.violet', effectType: E.ATTACK, targetType: T.ENEMY_FRONT, value: 6000, hurtType: H.MAGIC,
    desc: t('对前排敌人造成{v}法术伤害，15%概率使其眩晕1次行动', 'Deals {v} magic damage to the enemy front row; 15% chance to stun each for 1 turn'),
    buffs: [{ id: 1, targetType: T.PARENT, chance: 1500 }], subBuff: 1,
  },
  {
    ...artifact, id: 9103, name: t('九龙神火罩', 'Nine dragons of fire'), icon: 'lantern-flame.ember', effectType: E.ATTACK, targetType: T.ENEMY, value: 4500, hurtType: H.MAGIC,
    desc: t('对全体敌人造成{v}法术伤害，30%概率使其灼烧2回合', 'Deals {v} magic damage to all enemies; 30% chance to burn each for 2 rounds'),
    buffs: [{ id: 11, targetType: T.PARENT, chance: 3000 }], subBuff: 11,
  },
  {
    ...artifact, id: 9104, name: t('玉净瓶', 'Vase of pure jade'), icon: 'amphora.gold', effectType: E.TREAT, targetType: T.HP_LOWEST, targetCount: 2, value: 9000,
    desc: t('为生命最低的2名队友恢复{v}攻击的生命', 'Heals the 2 weakest allies for {v} of its attack'),
  },
  {
    ...artifact, id: 9105, name: t('混元伞', 'Parasol of the void'), icon: 'umbrella.violet', effectType: E.TREAT, targetType: T.FRONT, value: 3000,
    desc: t('为前排队友恢复{v}攻击的生命，并获得庇佑1回合', 'Heals its own front row for {v} of its attack and blesses it for 1 round'),
    buffs: [{ id: 55, targetType: T.FRONT, effectCount: 1 }], subBuff: 55,
  },
  {
    ...artifact, id: 9106, name: t('打神鞭', 'Whip of the gods'), icon: 'whip.gold', effectType: E.ATTACK, targetType: T.ENEMY_ATTACK_HIGHEST, value: 9000, hurtType: H.PHYSICS,
    desc: t('对攻击最高的敌人造成{v}物理伤害，并使其虚弱2回合', 'Deals {v} physical damage to the strongest enemy and weakens it for 2 rounds'),
    buffs: [{ id: 44, targetType: T.PARENT }], subBuff: 44,
  },
  {
    ...artifact, id: 9107, name: t('照妖镜', 'Demon mirror'), icon: 'mirror-mirror.violet', effectType: E.ATTACK, targetType: T.ENEMY_RANDOM, targetCount: 2, value: 6500, hurtType: H.MAGIC,
    desc: t('对随机2名敌人造成{v}法术伤害，并使其易伤2回合', 'Deals {v} magic damage to 2 random enemies and exposes them for 2 rounds'),
    buffs: [{ id: 45, targetType: T.PARENT }], subBuff: 45,
  },
  {
    ...artifact, id: 9108, name: t('乾坤圈', 'Ring of heaven and earth'), icon: 'ring.gold', effectType: E.ATTACK, targetType: T.ENEMY_BACK, value: 6000, hurtType: H.PHYSICS,
    desc: t('对后排敌人造成{v}物理伤害', 'Deals {v} physical damage to the enemy back row'),
  },
  {
    ...artifact, id: 9109, name: t('招魂幡', 'Banner of souls'), icon: 'flying-flag.azure', effectType: E.ATTACK, targetType: T.ENEMY_HP_LOWEST, value: 11000, hurtType: H.MAGIC,
    desc: t('对生命最低的敌人造成{v}法术伤害，并使其禁疗2回合', 'Deals {v} magic damage to the weakest enemy and withers it for 2 rounds'),
    buffs: [{ id: 41, targetType: T.PARENT }], subBuff: 41,
  },
  {
    ...artifact, id: 9110, name: t('定风珠', 'Pearl that calms winds'), icon: 'pearl-necklace.ember', effectType: E.CLEAR_BUFF, targetType: T.CAMP, value: [[-2, 1]],
    desc: t('清除全体队友各1个减益', 'Removes one debuff from every ally'),
  },
]); // prettier-ignore
