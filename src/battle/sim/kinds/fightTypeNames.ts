/*
 * Maps the numbers of battle types, towers, dungeons, buildings and signs to Chinese labels. Each
 * table is a Record over its whole enum, so a new enum member fails to compile until it has a
 * label here. The client-only types in EFightTypeExt, such as -1, have no label.
 */
import { ECampTowerType, EFightType, EGouYuType, EResFuBenTypeName, EWorldBuildingType } from './fightTypes';

/** Names for logs and records; screens have texts of their own. */

export const FIGHT_TYPE: Record<EFightType, string> = {
  [EFightType.ZY]: '资源副本',
  [EFightType.XIN_MO]: '心魔挑战副本',
  [EFightType.CAMP_TOWER]: '通天塔副本',
  [EFightType.QIU_XIAN]: '求仙之路',
  [EFightType.WORLD_EVENT]: '万界事件挑战',
  [EFightType.LI_LIAN]: '历练场挑战',
  [EFightType.MEI_SHAN]: '梅山斗法挑战',
  [EFightType.FMT]: '主城封魔台挑战',
  [EFightType.TASK]: '任务挑战',
  [EFightType.XKRQ]: '虚空入侵挑战',
  [EFightType.JZFY]: '九州封印',
  [EFightType.JM_DC]: '界盟道场',
  [EFightType.FU_LING]: '缚灵祭坛',
  [EFightType.DONG_TIAN]: '洞天',
  [EFightType.WU_TA]: '巫塔',
  [EFightType.MAINLINE]: '主线',
  [EFightType.BU_ZHOU_SHAN]: '不周山变',
  [EFightType.YFYK]: '云浮玉矿',
  [EFightType.DYZS]: '大禹治水',
  [EFightType.WAR]: '界盟战阵',
  [EFightType.SYXS]: '神影现世',
  [EFightType.XSRQ]: '邪神入侵',
  [EFightType.SHEN_KA_CHAPTER]: '神卡活动章节挑战',
  [EFightType.SHEN_KA_TRIAL]: '神卡活动无尽试炼',
  [EFightType.SYMY_EVENT]: '深渊魔域事件战斗',
  [EFightType.SYMY_ASSIST]: '深渊魔域协助战斗',
  [EFightType.GUILD_BATTLE]: '界盟斗法',
  [EFightType.SI_LING_TOWER]: '四灵塔副本',
  [EFightType.TSRQ]: '太岁入侵挑战',
  [EFightType.YT]: '妖塔',
  [EFightType.QIE_CUO]: '切磋',
  [EFightType.XDZD]: '仙道之巅',
  [EFightType.JZJX]: '决战九霄',
  [EFightType.XLDC]: '凶犁斗场',
};

/**
 * Keyed by tower type, not battle type: 3 is the wind tower here but the camp tower as a whole in
 * FIGHT_TYPE.
 */
export const CAMP_TOWER_TYPE: Record<ECampTowerType, string> = {
  [ECampTowerType.YIN]: '阴阵营塔',
  [ECampTowerType.YANG]: '阳阵营塔',
  [ECampTowerType.WIND]: '风阵营塔',
  [ECampTowerType.FIRE]: '火阵营塔',
  [ECampTowerType.WATER]: '水阵营塔',
  [ECampTowerType.SOIL]: '地阵营塔',
  [ECampTowerType.NORMAL]: '普通阵营塔',
  [ECampTowerType.YT]: '妖塔',
};

/**
 * These keys are not EFightSubType values, although both enums start counting at 1.
 */
export const FU_BEN_TYPE: Record<EResFuBenTypeName, string> = {
  [EResFuBenTypeName.FU_BEN1]: '仙石幻境副本',
  [EResFuBenTypeName.FU_BEN2]: '灵气幻境副本',
  [EResFuBenTypeName.FU_BEN3]: '神魔幻境副本',
  [EResFuBenTypeName.FU_BEN4]: '魂器幻境副本',
  [EResFuBenTypeName.FU_BEN5]: '玉符幻境副本',
};

/**
 * Some member names recur in EFightType with other numbers: DONG_TIAN is 1 here and 14 there.
 */
export const WORLD_BUILDING_TYPE: Record<EWorldBuildingType, string> = {
  [EWorldBuildingType.DONG_TIAN]: '洞天建筑',
  [EWorldBuildingType.WU_TA]: '巫塔建筑',
  [EWorldBuildingType.MAINLINE]: '主线建筑',
  [EWorldBuildingType.TRANSMISSION]: '传送阵建筑',
};

/**
 * Shares the numbers 1 and 2 with the yin and yang towers, but holds just the bare sign.
 */
export const GOU_YU_TYPE: Record<EGouYuType, string> = {
  [EGouYuType.YIN]: '阴',
  [EGouYuType.YANG]: '阳',
};
