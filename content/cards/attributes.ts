/*
 * Keeps one list of attributes and derives two tables from it: one ties an id to a key and a name,
 * the other gives the power that a point is worth. A lookup leads back from a key to its id. Since
 * they read the same tuples, a new attribute gets its id, name and weight in one place, and its id
 * and key must be unique: the lookup stops at the first match and gives 0 for a key that isn't
 * listed. Whether an attribute counts as a percentage is decided apart from the tuples, by a short
 * list of exceptions.
 */
import { EAttrName as Attr } from '@/battle/sim/terms/attrName';
import type { AttributeRow } from '@/config/rows/shared';
import { EXlsName } from '@/config/xlsName';
import { t, table } from '../table';

/** Power for each point of the attribute; percentages count in hundredths of a percent. */
type Weight = number;

/** Tables and items name attributes by these ids. */
const attributes: [id: number, key: string, name: string, power: Weight][] = [
  [1, Attr.ATTACK, t('攻击', 'Attack'), 2],
  [2, Attr.HP, t('生命', 'Health'), 0.2],
  [3, Attr.DEF, t('物防', 'Defence'), 1.2],
  [4, Attr.M_DEF, t('法防', 'Magic defence'), 1.2],
  [5, Attr.ATTACK_PER, t('攻击加成', 'Attack bonus'), 0],
  [6, Attr.HP_PER, t('生命加成', 'Health bonus'), 0],
  [7, Attr.DEF_PER, t('物防加成', 'Defence bonus'), 0],
  [8, Attr.M_DEF_PER, t('法防加成', 'Magic defence bonus'), 0],
  [9, Attr.HIT_PER, t('命中', 'Accuracy'), 0.5],
  [10, Attr.MISS_PER, t('闪避', 'Dodge'), 0.5],
  [11, Attr.CRITICAL_PER, t('暴击', 'Critical chance'), 0.5],
  [12, Attr.TENACITY_PER, t('韧性', 'Tenacity'), 0.5],
  [13, Attr.CRITICAL_INCR, t('暴伤', 'Critical damage'), 0.4],
  [14, Attr.CRITICAL_DECR, t('暴伤减免', 'Critical resistance'), 0.4],
  [15, Attr.HARM_INCR, t('伤害加成', 'Damage'), 0.8],
  [16, Attr.HARM_DECR, t('伤害减免', 'Damage reduction'), 0.8],
  [17, Attr.PVP_INCR, t('对战增伤', 'Duel damage'), 0.4],
  [18, Attr.PVP_DECR, t('对战减伤', 'Duel resistance'), 0.4],
  [19, Attr.DIZZINESS_INCR, t('眩晕几率', 'Stun chance'), 0.3],
  [20, Attr.DIZZINESS_DECR, t('眩晕抗性', 'Stun resistance'), 0.3],
  [21, Attr.TRAMMEL_INCR, t('禁锢几率', 'Root chance'), 0.3],
  [22, Attr.TRAMMEL_DECR, t('禁锢抗性', 'Root resistance'), 0.3],
  [23, Attr.SILENT_INCR, t('沉默几率', 'Silence chance'), 0.3],
  [24, Attr.SILENT_DECR, t('沉默抗性', 'Silence resistance'), 0.3],
  [25, Attr.TREAT_INCR, t('治疗加成', 'Healing'), 0.4],
  [26, Attr.TREATED_INCR, t('受疗加成', 'Healing received'), 0.4],
  [27, Attr.MP, t('怒气', 'Rage'), 0],
  [28, Attr.SHIELD_INCR, t('护盾', 'Shield'), 0.2],
  [29, Attr.SKILL_INCR, t('神通增伤', 'Skill damage'), 0.5],
  [30, Attr.DEF_DECR, t('物理减伤', 'Physical resistance'), 0.5],
  [31, Attr.M_DEF_DECR, t('法术减伤', 'Magic resistance'), 0.5],
  [32, Attr.SKILL_DECR, t('神通减伤', 'Skill resistance'), 0.5],
  [33, Attr.NORMAL_DECR, t('普攻减伤', 'Attack resistance'), 0.5],
  [34, Attr.NORMAL_INCR, t('普攻增伤', 'Attack damage'), 0.5],
  [35, Attr.POISON_DECR, t('中毒抗性', 'Poison resistance'), 0.3],
  [36, Attr.BURN_DECR, t('灼烧抗性', 'Burn resistance'), 0.3],
  [37, Attr.DEF_INCR, t('物理增伤', 'Physical damage'), 0.5],
  [38, Attr.M_DEF_INCR, t('法术增伤', 'Magic damage'), 0.5],
  [39, Attr.SKILL_SCALE_INCR, t('神通倍率', 'Skill scale'), 0.5],
  [40, Attr.NORMAL_SCALE_INCR, t('普攻倍率', 'Attack scale'), 0.5],
  [41, Attr.SCALE_INCR, t('伤害倍率', 'Damage scale'), 0.6],
  [42, Attr.HARM_SOIL_INCR, t('克制地系', 'Against earth'), 0.2],
  [43, Attr.HARM_SOIL_DECR, t('地系受伤减免', 'Earth resistance'), 0.2],
  [44, Attr.HARM_WATER_INCR, t('克制水系', 'Against water'), 0.2],
  [45, Attr.HARM_WATER_DECR, t('水系受伤减免', 'Water resistance'), 0.2],
  [46, Attr.HARM_FIRE_INCR, t('克制火系', 'Against fire'), 0.2],
  [47, Attr.HARM_FIRE_DECR, t('火系受伤减免', 'Fire resistance'), 0.2],
  [48, Attr.HARM_WIND_INCR, t('克制风系', 'Against wind'), 0.2],
  [49, Attr.HARM_WIND_DECR, t('风系受伤减免', 'Wind resistance'), 0.2],
];

/**
 * Attributes that count in whole points. A key that is missing here is marked as a percentage, so
 * a new flat attribute must be added to this list too. The ending of a key is no guide:
 * SHIELD_INCR is flat, while TREAT_INCR is a percentage.
 */
const plain: string[] = [Attr.ATTACK, Attr.HP, Attr.DEF, Attr.M_DEF, Attr.MP, Attr.SHIELD_INCR];

/** The id by which tables name an attribute. */
export const attributeId = (key: string): number => attributes.find(([, other]) => other === key)?.[0] ?? 0;

/**
 * Spreading false adds nothing, so a flat attribute has no isPercent field at all instead of a 0.
 * HIT_PER (id 9) gets isPercent: 1, ATTACK (id 1) goes without.
 */
export default table(
  EXlsName.ID_TO_ATTR,
  attributes.map(([id, key, name]): AttributeRow => ({
    id,
    attr: key,
    name,
    ...(!plain.includes(key) && { isPercent: 1 }),
  })),
);

/**
 * Here id is the second slot of the tuple, so these rows are found by the attribute's key and not
 * by its number. Weights are stored times 10000: 2 for attack becomes 20000, 0.2 for health
 * becomes 2000. Attributes of weight 0, such as rage, still get a row.
 */
export const power = table(
  EXlsName.POWER_CALCULATE,
  attributes.map(([, id, , weight]) => ({ id, para: weight * 10000, score: weight * 10000 })),
);
