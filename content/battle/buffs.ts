import type { BuffRow } from '@/battle/sim/rows/skillRows';
import { EEffectType as E, ESourceKey, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import { EXlsName } from '@/config/xlsName';
import { languagesOf, t, table } from '../table';
import { colourNumbers } from './describe';

type Without<Row, Cells extends PropertyKey> = Row extends unknown ? Omit<Row, Cells> : never;
type BuffContent = Without<BuffRow, 'txtBuff' | 'txtGroupBuff'> & { name: string; desc: string; icon: string };

/** Clear levels: a clearing skill of level 1 or -1 reaches the light ones only, one of 2 or -2 all. */
const BOON = 1;
const GREAT_BOON = 2;
const HARM = -1;
const GREAT_HARM = -2;

const list: BuffContent[] = [
  // Control: counts its holder's turns
  { id: 1, name: t('眩晕', 'Stunned'), desc: t('无法行动', 'Cannot act'), icon: 'knocked-out-stars', effectType: E.DIZZINESS, chance: 10000, effectCount: 1, clearLevel: GREAT_HARM },
  { id: 2, name: t('禁锢', 'Rooted'), desc: t('无法普攻', 'Cannot use its normal attack'), icon: 'root-tip', effectType: E.TRAMMEL, chance: 10000, effectCount: 1, clearLevel: HARM },
  { id: 3, name: t('沉默', 'Silenced'), desc: t('无法施放神通', 'Cannot use its skill'), icon: 'silence', effectType: E.SILENT, chance: 10000, effectCount: 2, clearLevel: HARM },
  { id: 4, name: t('混乱', 'Confused'), desc: t('无法施放神通，且攻击己方', 'Cannot use its skill and attacks its own side'), icon: 'star-swirl', effectType: E.CONFUSION, chance: 10000, effectCount: 1, clearLevel: GREAT_HARM },
  { id: 5, name: t('放逐', 'Exiled'), desc: t('无法行动，也不受任何状态影响', 'Cannot act, and no effect reaches it'), icon: 'portal', effectType: E.EXILE, chance: 10000, effectCount: 1, clearLevel: GREAT_HARM },

  // Damage over time: counts its runs
  { id: 11, name: t('灼烧', 'Burning'), desc: t('每回合损失施放者攻击30%的生命', "Loses 30% of the caster's attack each round"), icon: 'flame.cinnabar', effectType: E.BURN, triggerType: G.ROUND_START, ext: [{ key: 'attack', value: -3000 }], chance: 10000, effectCount: 2, clearLevel: HARM, duplicateCount: 3 },
  { id: 12, name: t('中毒', 'Poisoned'), desc: t('每回合损失施放者攻击20%的生命', "Loses 20% of the caster's attack each round"), icon: 'poison-bottle.jade', effectType: E.POISON, triggerType: G.ROUND_START, ext: [{ key: 'attack', value: -2000 }], chance: 10000, effectCount: 3, clearLevel: HARM, duplicateCount: 3 },
  { id: 13, name: t('天谴印', 'Mark of wrath'), desc: t('下个双数回合损失施放者攻击90%的生命', "In the next even round it loses 90% of the caster's attack"), icon: 'burning-eye.ember', effectType: E.HARM_MARK, triggerType: G.DUAL_START, ext: [{ key: 'attack', value: -9000 }], chance: 10000, effectCount: 1, clearLevel: HARM },

  // Healing over time
  { id: 21, name: t('回春', 'Renewal'), desc: t('每回合恢复施放者攻击35%的生命', "Regains 35% of the caster's attack each round"), icon: 'healing.jade', effectType: E.TREAT, triggerType: G.ROUND_START, value: 3500, effectCount: 2, clearLevel: BOON },
  { id: 22, name: t('血契', 'Blood pact'), desc: t('下回合恢复此次伤害的20%', 'Regains 20% of the damage dealt in the next round'), icon: 'bleeding-heart.cinnabar', effectType: E.TREAT, triggerType: G.ROUND_START, key: ESourceKey.HARM, value: 2000, effectCount: 1, clearLevel: BOON },

  // Protection
  { id: 31, name: t('护盾', 'Shield'), desc: t('吸收相当于施放者生命10%的伤害', "Absorbs damage worth 10% of the caster's hit points"), icon: 'magic-shield.azure', effectType: E.SHIELD, ext: [{ key: 'hp', value: 1000 }], effectCount: 2, clearLevel: BOON },
  { id: 32, name: t('金身', 'Golden body'), desc: t('免疫伤害', 'Takes no damage'), icon: 'metal-golem-head.gold', effectType: E.NON_HARM, effectCount: 1, clearLevel: GREAT_BOON },
  { id: 33, name: t('无畏', 'Fearless'), desc: t('免疫控制', 'Cannot be controlled'), icon: 'lion', effectType: E.COURAGE, effectCount: 2, clearLevel: BOON },
  { id: 34, name: t('不屈', 'Unbending'), desc: t('受致命伤害时保留1点生命', 'Keeps 1 hit point under a deadly blow'), icon: 'pine-tree.jade', effectType: E.UNBENDING, effectCount: 2, clearLevel: GREAT_BOON },
  { id: 35, name: t('反震', 'Reflection'), desc: t('将所受伤害的20%反弹给攻击者', 'Returns 20% of the damage it takes'), icon: 'shield-reflect', effectType: E.REFLECT, value: 2000, effectCount: 2, clearLevel: BOON },
  { id: 36, name: t('同命', 'Shared fate'), desc: t('与同命者分担伤害', 'Shares damage with all who have it'), icon: 'linked-rings.gold', effectType: E.GUARD, effectCount: 2, clearLevel: BOON },
  { id: 37, name: t('无敌', 'Invincible'), desc: t('免疫伤害和控制', 'Takes no damage and cannot be controlled'), icon: 'aura.gold', effectType: E.INVINCIBLE, effectCount: 1, clearLevel: GREAT_BOON },
  { id: 38, name: t('卸力', 'Yielding'), desc: t('单次伤害超过生命25%的部分减半', 'Halves what a blow takes beyond 25% of its hit points'), icon: 'feather', effectType: E.HARM_DECR, triggerType: G.ALTER_ATTACK_HP_PER, triggerParam: 2500, value: 0.5, effectCount: 3, clearLevel: BOON },
  { id: 39, name: t('铁壁', 'Iron wall'), desc: t('单次伤害不超过施放者生命的12%', "No blow takes more than 12% of the caster's hit points"), icon: 'stone-wall', effectType: E.HARM_DECR, key: ESourceKey.HP_MAX, value: 1200, effectCount: 2, clearLevel: BOON },

  // Attributes and marks that harm
  { id: 41, name: t('禁疗', 'Withered'), desc: t('无法被治疗', 'Cannot be healed'), icon: 'dead-wood', effectType: E.NON_TREAT, effectCount: 2, clearLevel: HARM },
  { id: 42, name: t('封元', 'Sealed'), desc: t('怒气不变', 'Its rage does not change'), icon: 'padlock', effectType: E.NON_MP, effectCount: 1, clearLevel: HARM },
  { id: 43, name: t('破甲', 'Sundered'), desc: t('物防与法防降低30%', 'Its defences are 30% lower'), icon: 'cracked-shield', effectType: E.ATTR, ext: [{ key: 'defPer', value: -3000 }, { key: 'mDefPer', value: -3000 }], effectCount: 2, clearLevel: HARM },
  { id: 44, name: t('虚弱', 'Weakened'), desc: t('攻击降低20%', 'Its attack is 20% lower'), icon: 'broken-arrow', effectType: E.ATTR, ext: [{ key: 'attackPer', value: -2000 }], effectCount: 2, clearLevel: HARM },
  { id: 45, name: t('易伤', 'Exposed'), desc: t('所受伤害提高15%', 'Takes 15% more damage'), icon: 'targeted', effectType: E.ATTR, ext: [{ key: 'harmDecr', value: -1500 }], effectCount: 2, clearLevel: HARM },
  { id: 46, name: t('致盲', 'Blinded'), desc: t('命中降低25%', 'Misses 25% more often'), icon: 'blindfold', effectType: E.ATTR, ext: [{ key: 'hitPer', value: -2500 }], effectCount: 2, clearLevel: HARM },
  { id: 47, name: t('锁链', 'Chained'), desc: t('神通对其伤害提高10%', 'Skills deal 10% more to it'), icon: 'crossed-chains', effectType: E.CHAIN, triggerType: G.CONDITION_SKILL, ext: [{ key: 'skillDecr', value: -1000 }], effectCount: 2, clearLevel: HARM },

  // Attributes and marks that help
  { id: 51, name: t('战意', 'Battle spirit'), desc: t('攻击提高20%', 'Its attack is 20% higher'), icon: 'crossed-swords.gold', effectType: E.ATTR, ext: [{ key: 'attackPer', value: 2000 }], effectCount: 2, clearLevel: BOON },
  { id: 52, name: t('坚守', 'Steadfast'), desc: t('物防与法防提高30%', 'Its defences are 30% higher'), icon: 'checked-shield', effectType: E.ATTR, ext: [{ key: 'defPer', value: 3000 }, { key: 'mDefPer', value: 3000 }], effectCount: 2, clearLevel: BOON },
  { id: 53, name: t('灵动', 'Nimble'), desc: t('闪避提高20%', 'Dodges 20% more often'), icon: 'running-ninja', effectType: E.ATTR, ext: [{ key: 'missPer', value: 2000 }], effectCount: 2, clearLevel: BOON },
  { id: 54, name: t('锐目', 'Keen eye'), desc: t('暴击提高25%', 'Hits critically 25% more often'), icon: 'eagle-head', effectType: E.ATTR, ext: [{ key: 'criticalPer', value: 2500 }], effectCount: 2, clearLevel: BOON },
  { id: 55, name: t('庇佑', 'Blessed'), desc: t('所受伤害降低15%', 'Takes 15% less damage'), icon: 'prayer', effectType: E.ATTR, ext: [{ key: 'harmDecr', value: 1500 }], effectCount: 2, clearLevel: BOON },
  { id: 56, name: t('同仇', 'In company'), desc: t('每有一名存活队友，攻击提高4%', 'Its attack is 4% higher for each living ally'), icon: 'team-idea', effectType: E.ACTIVE_ATTR, ext: [{ key: 'attackPer', value: 400 }], clearLevel: GREAT_BOON },
  { id: 57, name: t('同心', 'One heart'), desc: t('对生命低于50%的目标伤害提高20%', 'Deals 20% more to targets below 50% hit points'), icon: 'hearts', effectType: E.CONCENTRIC, triggerType: G.CONDITION_HP_LOWER, triggerParam: 5000, ext: [{ key: 'harmIncr', value: 2000 }], effectCount: 2, clearLevel: BOON },
  { id: 58, name: t('噬魂', 'Soul hunger'), desc: t('目标每有一种减益，伤害提高5%', 'Deals 5% more for each harm on the target'), icon: 'ghost', effectType: E.SOUL_EATER, triggerType: G.CONDITION_DEBUFF, ext: [{ key: 'harmIncr', value: 500 }], limit: { value: 5 }, effectCount: 3, clearLevel: BOON },
];

/** What a buff does, for the skills that place it. */
export const buffNotes: ReadonlyMap<number, string> = new Map(
  list.map(({ id, name, desc }) => {
    const [names, descs] = [languagesOf(name)!, languagesOf(colourNumbers(desc))!];
    return [id, t(`${names[0]}：${descs[0]}`, `${names[1]}: ${descs[1]}`)];
  }),
);

export default [
  table(
    EXlsName.BUFF_BASE,
    list.map(({ name: _name, desc: _desc, ...row }) => ({ ...row, txtBuff: row.id, txtGroupBuff: row.id })) as BuffRow[],
    { txtBuff: EXlsName.TXT_BUFF, txtGroupBuff: EXlsName.TXT_BUFF },
  ),
  table(
    EXlsName.TXT_BUFF,
    list.map(({ id, name, desc }) => ({ id, name, _desc: colourNumbers(desc), show: name })),
  ),
];
