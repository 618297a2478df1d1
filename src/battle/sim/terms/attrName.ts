/** The attributes that a battle reads. */
const BATTLE_ATTR = {
  // The four primary attributes, then their percentage parts
  ATTACK: 'attack', // base damage, and what attack-ordered targeting compares
  HP: 'hp', // maximum hit points; in a skill's own entries a change of current hit points
  DEF: 'def', // defence against PHYSICS damage
  M_DEF: 'mDef', // defence against MAGIC damage
  ATTACK_PER: 'attackPer', // percentage part of attack
  HP_PER: 'hpPer', // percentage part of hit points
  DEF_PER: 'defPer', // percentage part of defence
  M_DEF_PER: 'mDefPer', // percentage part of magic defence

  // Rates, damage terms, control, healing and camps, all in parts of 10000
  HIT_PER: 'hitPer', // attacker's hit bonus
  MISS_PER: 'missPer', // defender's dodge
  CRITICAL_PER: 'criticalPer', // attacker's critical chance bonus
  TENACITY_PER: 'tenacityPer', // defender's critical resistance
  CRITICAL_INCR: 'criticalIncr', // attacker's critical damage
  CRITICAL_DECR: 'criticalDecr', // defender's critical damage reduction
  HARM_INCR: 'harmIncr', // attacker's damage increase
  HARM_DECR: 'harmDecr', // defender's damage reduction
  PVP_INCR: 'pvpIncr', // PvP damage increase, read from the defender
  PVP_DECR: 'pvpDecr', // PvP damage reduction, read from the defender
  DIZZINESS_INCR: 'dizzinessIncr', // caster's dizziness chance increase
  DIZZINESS_DECR: 'dizzinessDecr', // target's dizziness resistance
  TRAMMEL_INCR: 'trammelIncr', // caster's trammel chance increase
  TRAMMEL_DECR: 'trammelDecr', // target's trammel resistance
  SILENT_INCR: 'silentIncr', // caster's silence chance increase
  SILENT_DECR: 'silentDecr', // target's silence resistance
  TREAT_INCR: 'treatIncr', // healer's healing increase
  TREATED_INCR: 'treatedIncr', // healed actor's healing increase
  MP: 'mp', // base and starting rage; in a skill's own entries a change of current rage
  SHIELD_INCR: 'shieldIncr', // the actor's own shield amount at the start of the battle
  SKILL_INCR: 'skillIncr', // attacker's skill damage increase
  DEF_DECR: 'defDecr', // defender's PHYSICS damage reduction
  M_DEF_DECR: 'mDefDecr', // defender's MAGIC damage reduction
  SKILL_DECR: 'skillDecr', // defender's skill damage reduction
  NORMAL_DECR: 'normalDecr', // defender's normal attack damage reduction
  NORMAL_INCR: 'normalIncr', // attacker's normal attack damage increase
  POISON_DECR: 'poisonDecr', // target's poison resistance
  BURN_DECR: 'burnDecr', // target's burn resistance
  DEF_INCR: 'defIncr', // attacker's PHYSICS damage increase
  M_DEF_INCR: 'mDefIncr', // attacker's MAGIC damage increase
  SKILL_SCALE_INCR: 'skillScaleIncr', // scale increase of SKILL-triggered attacks
  NORMAL_SCALE_INCR: 'normalScaleIncr', // scale increase of every other attack
  SCALE_INCR: 'scaleIncr', // scale increase of all attacks
  HARM_SOIL_INCR: 'harmSoilIncr', // attacker's increase against SOIL
  HARM_SOIL_DECR: 'harmSoilDecr', // SOIL defender's reduction
  HARM_WATER_INCR: 'harmWaterIncr', // attacker's increase against WATER
  HARM_WATER_DECR: 'harmWaterDecr', // WATER defender's reduction
  HARM_FIRE_INCR: 'harmFireIncr', // attacker's increase against FIRE
  HARM_FIRE_DECR: 'harmFireDecr', // FIRE defender's reduction
  HARM_WIND_INCR: 'harmWindIncr', // attacker's increase against WIND (and against YIN and YANG)
  HARM_WIND_DECR: 'harmWindDecr', // WIND (and YIN and YANG) defender's reduction
} as const;
/** An attribute that counts in battle. */
export type BattleAttr = (typeof BATTLE_ATTR)[keyof typeof BATTLE_ATTR];
export const battleAttrs: readonly BattleAttr[] = Object.values(BATTLE_ATTR);

/** Every attribute key: of cards, roles, battle actors, skill entries and the attribute displays. */
export const EAttrName = {
  ...BATTLE_ATTR,

  // Currencies, points and counters, which share this vocabulary but mean nothing in a battle
  XIAN_SHI: 'xianShi',
  XIAN_YU: 'xianYu',
  XIU_WEI: 'xiuWei',
  HU_FA_EXP: 'huFaExp',
  ACTIVE_VALUE: 'activeValue',
  YOU_LI: 'youLi',
  YOU_QING: 'youQing',
  CARD_RESOLVE_COIN: 'cardResolveCoin',
  YUN_YOU_BI: 'yunYouBi',
  SHENG_WANG: 'shengWang',
  GONG_XUN: 'gongXun',
  BUILD_VALUE: 'buildValue',
  SHEN_TONG_DIAN: 'shenTongDian',
  JING_LI: 'jingLi',
  GONG_DE: 'gongDe',
  YAO_CAO: 'yaoCao',
  KUANG_SHI: 'kuangShi',
  QIU_XIAN_BI: 'qiuXianBi',
  HUN_SHI: 'hunShi',
  GU_HUN: 'guHun',
  YU_FU: 'yuFu',
  YUN_FU_LU: 'yunFuLu',
  LEI_FU_LU: 'leiFuLu',
  ZHONG_FU_LU: 'zhongFuLu',
  JIANG_FU_LU: 'jiangFuLu',
  HAO_FU_LU: 'haoFuLu',
  YI_FU_LU: 'yiFuLu',
  XUAN_FU_LU: 'xuanFuLu',
  QING_FU_LU: 'qingFuLu',
  SHANG_FU_LU: 'shangFuLu',
  ZHOU_EXPLORE: 'zhouExplore',
  STAR_LANTERN: 'starLantern',
  BU_ZHOU_YU: 'buZhouYu',
  YU_ZI: 'yuZi',
  YU_SUI: 'yuSui',
  XIN_YUAN_BI: 'xinYuanBi',
  TIAN_ZUN_JI_FEN: 'tianZunJiFen',
  DA_YU_ZHI_SHUI: 'daYuZhiShui',
  JIU_ZHOU_FAN: 'jiuZhouFan',
  HUAN_YU_SHI: 'huanYuShi',
  HUO_WANG_LIN: 'huoWangLin',
  BI_BO_YAN: 'biBoYan',
  ZHAN_ZHEN_QUAN: 'zhanZhenQuan',
  PENG_LAI: 'pengLai',
  SI_LING: 'siLing',
  JING_CAI_FU: 'jingCaiFu',
  XUN_BAO_BI: 'xunBaoBi',
  TIAN_TI_FEN: 'tianTiFen',
  XIONG_LI_FEN: 'xiongLiFen',
  XIE_SHEN_BI: 'xieShenBi',
  ACTIVE_VALUE_WEEK: 'activeValueWeek',
  XI_RANG_FEN: 'xiRangFen',
  SERVER_OPEN_FEN: 'serverOpenFen',
  MY_FEN: 'myFen',
  MY_HIGH_FEN: 'myHighFen',
  BATTLE_BI: 'battleBi',
  DRAGON_TOKEN: 'dragonToken',

  // Keys that rows may name and no battle step reads
  CONFUSION_DECR: 'confusionDecr',
  CONFUSION_INCR: 'confusionIncr',
  TENACITY: 'tenacity',
  CRITICAL_CHANCE: 'criticalChance',
  MISS_RATE: 'missRate',
  HIT_RATE: 'hitRate',
  YUN_TIE: 'yunTie',
  HARM_WOOD_DECR: 'harmWoodDecr',
  HARM_GOLD_DECR: 'harmGoldDecr',
  HARM_WOOD_INCR: 'harmWoodIncr',
  HARM_GOLD_INCR: 'harmGoldIncr',
} as const;
export type EAttrName = (typeof EAttrName)[keyof typeof EAttrName];

/** Attribute key to value. An absent key is 0; a key that ends in "Per" is in parts of 10000. */
export type AttrMap = { [key in EAttrName]?: number };

/** Percentages that the attribute sums apply to a card's base attributes as multipliers instead of adding them. */
export const CARD_BASE_ATTR_PER: readonly EAttrName[] = [
  EAttrName.ATTACK_PER,
  EAttrName.HP_PER,
  EAttrName.DEF_PER,
  EAttrName.M_DEF_PER,
];
