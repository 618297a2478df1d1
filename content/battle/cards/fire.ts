import { EHurtType as H } from '@/battle/sim/terms/buffTerms';
import { EEffectType as E, ESourceKey as K, ETargetType as T, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import { t } from '../../table';
import { attackSkill, COUNTED, skills, talent } from '../define';

/** Fire: the whole field burns. */
export default skills([
  {
    ...attackSkill, id: 4101, name: t('焚心', 'Heartfire'), icon: 'burning-passion.ember',
    desc: t('对全体敌人造成{v}法术伤害，45%概率使其灼烧2回合', 'Deals {v} magic damage to all enemies; 45% chance to burn each for 2 rounds'),
    targetType: T.ENEMY, value: 11000, hurtType: H.MAGIC,
    buffs: [{ id: 11, targetType: T.PARENT, chance: 4500 }],
  },
  {
    ...talent, id: 4111, name: t('灼目', 'Scorched eyes'), icon: 'burning-eye.ember', desc: t('施放神通后，致盲一名受击者2回合', 'After its skill, one target is blinded for 2 rounds'),
    triggerType: G.SKILL_TRIGGER, effectType: E.ATTR, targetType: T.SELF, effectCount: COUNTED,
    buffs: [{ id: 46, targetType: T.LAST_ATTACK }],
  },
  {
    ...talent, id: 4112, name: t('烈性', 'Hot blood'), icon: 'flaming-trident.ember', desc: t('神通伤害提高10%', 'Its skill deals 10% more'),
    triggerType: G.CONDITION_SKILL, effectType: E.ATTR, targetType: T.SELF, ext: [{ key: 'harmIncr', value: 1000 }],
  },

  {
    ...attackSkill, id: 4201, name: t('燎原', 'Prairie fire'), icon: 'wildfires.ember',
    desc: t('对全体敌人造成{v}法术伤害', 'Deals {v} magic damage to all enemies'),
    targetType: T.ENEMY, value: 15000, hurtType: H.MAGIC,
  },
  {
    ...talent, id: 4211, name: t('余烬', 'Embers'), icon: 'campfire.ember', desc: t('己方每击杀一名敌人，攻击提高6%，至多6次', 'Each kill by its side raises its attack by 6%, up to 6 times'),
    triggerType: G.ENEMY_DEATH, effectType: E.ATTR, targetType: T.SELF, ext: [{ key: 'attackPer', value: 600 }], effectCount: 6,
  },
  {
    ...talent, id: 4212, name: t('火海', 'Sea of fire'), icon: 'fire-wave.ember', desc: t('攻击多名目标时伤害提高12%', 'Deals 12% more when it strikes several targets'),
    triggerType: G.MULTI_TARGET, effectType: E.ATTR, targetType: T.SELF, ext: [{ key: 'harmIncr', value: 1200 }],
  },

  {
    ...attackSkill, id: 4301, name: t('炎甲', 'Flame armour'), icon: 'fire-shield.ember',
    desc: t('对前排敌人造成{v}物理伤害，自身获得反震和坚守2回合', 'Deals {v} physical damage to the enemy front row; reflects damage and stands fast for 2 rounds'),
    targetType: T.ENEMY_FRONT, value: 17000, hurtType: H.PHYSICS,
    buffs: [{ id: 35, targetType: T.SELF }, { id: 52, targetType: T.SELF }],
  },
  {
    ...talent, id: 4311, name: t('反噬', 'Burnt fingers'), icon: 'burning-embers.ember', desc: t('受到普攻时，50%概率使攻击者灼烧2回合', 'When struck normally, 50% chance to burn the attacker for 2 rounds'),
    triggerType: G.ATTACKED_TRIGGER, effectType: E.BURN, targetType: T.SELF, chance: 5000, effectCount: COUNTED,
    buffs: [{ id: 11, targetType: T.ENMITY }],
  },
  {
    ...talent, id: 4312, name: t('浴火重生', 'Phoenix'), icon: 'flame-spin.ember', desc: t('首次阵亡时复活，恢复30%生命', 'Rises again once with 30% of its health'),
    triggerType: G.KILLED, effectType: E.REVIVAL, targetType: T.SELF, key: K.HP_MAX, value: 3000, effectCount: 1,
  },

  {
    ...attackSkill, id: 4401, name: t('薪火相传', 'Torchbearer'), icon: 'primitive-torch.ember',
    desc: t('对后排敌人造成{v}法术伤害，攻击最高的2名队友获得战意2回合', 'Deals {v} magic damage to the enemy back row; the 2 strongest allies gain battle spirit for 2 rounds'),
    targetType: T.ENEMY_BACK, value: 13500, hurtType: H.MAGIC,
    buffs: [{ id: 51, targetType: T.ATTACK_HIGHEST, targetCount: 2 }],
  },
  {
    ...talent, id: 4411, name: t('传薪', 'Passed on'), icon: 'candle-flame.ember', desc: t('队友阵亡时，全体怒气增加15，至多3次', 'When an ally falls, all others gain 15 rage, up to 3 times'),
    triggerType: G.DEATH, effectType: E.MP, targetType: T.SELF, effectCount: 3,
    extTarget: [{ key: 'mp', value: 15, targetType: T.CAMP }],
  },
  {
    ...talent, id: 4412, name: t('星火', 'Spark'), icon: 'sparkles.ember', desc: t('施放神通后，为生命最低的队友恢复攻击80%的生命', 'After its skill, the weakest ally regains 80% of its attack'),
    triggerType: G.SKILL_TRIGGER, effectType: E.TREAT, targetType: T.HP_LOWEST, value: 8000,
  },
]); // prettier-ignore
