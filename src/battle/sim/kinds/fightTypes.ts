/** A battle's kind and sub-kind. Tables and the server name them by number. */

/** The battle types. Each has its formation and rules in FIGHT_TYPE_PARA. */
export enum EFightType {
  ZY = 1, // resource dungeon
  XIN_MO = 2, // inner-demon challenge
  CAMP_TOWER = 3, // camp tower
  QIU_XIAN = 4, // roguelike run
  WORLD_EVENT = 5, // world event challenge
  LI_LIAN = 6, // arena (trial ground)
  MEI_SHAN = 7, // Meishan duel
  FMT = 8, // demon-sealing platform of a city
  TASK = 9, // task challenge
  XKRQ = 10, // void invasion (world boss or player)
  JZFY = 11, // nine-province seal
  JM_DC = 12, // alliance training ground
  FU_LING = 13, // spirit-binding altar
  DONG_TIAN = 14, // spirit vein building
  WU_TA = 15, // witch tower building
  MAINLINE = 16, // main-line building
  BU_ZHOU_SHAN = 17, // Buzhou mountain
  YFYK = 18, // jade mine
  DYZS = 19, // flood taming event
  WAR = 20, // alliance war
  SYXS = 21, // divine shadow event
  XSRQ = 22, // evil god invasion
  SHEN_KA_CHAPTER = 23, // god-card activity chapter
  SHEN_KA_TRIAL = 24, // god-card activity endless trial
  SYMY_EVENT = 25, // abyss event battle
  SYMY_ASSIST = 26, // abyss assist battle
  GUILD_BATTLE = 27, // sect guild battle
  SI_LING_TOWER = 28, // four-spirit towers
  TSRQ = 29, // Taisui invasion
  YT = 30, // demon tower
  QIE_CUO = 31, // sparring with another player
  XDZD = 32, // cross-server tournament
  JZJX = 33, // JZJX ladder
  XLDC = 34, // XLDC ladder
}

/** Battles that the client sets up by itself. */
export enum EFightTypeExt {
  NONE = 0,
  TEST = -1,
  RECORD = -2, // a stored battle, replayed
  FIRST_FIGHT = -3,
  PREVIEW = -4, // a formation preview
}

/** Selects a battle's row in GLOBAL_BATTLE_OVER, which sets its background, speed, skipping and background play. */
export enum EFightSubType {
  NONE = 0,
  ZY_XS = 1,
  ZY_LS = 2,
  ZY_HF = 3,
  ZY_TEMP1 = 4,
  ZY_TEMP2 = 5,
  XIN_MO = 6,
  CAMP_TOWER = 7,
  QIU_XIAN = 8,
  WORLD_EVENT = 9,
  LI_LIAN = 10,
  ZHU_LU = 11,
  BA_HUANG = 12,
  JIU_ZHOU = 13,
  SI_LING_FENG = 14,
  SI_LING_HUO = 15,
  SI_LING_SHUI = 16,
  SI_LING_TU = 17,
  MEI_SHAN = 18,
  FMT = 19,
  XKRQ_BOSS = 20,
  XKRQ_PVP = 21,
  JZFY = 22,
  JM_DC = 23,
  DONG_TIAN = 24,
  MAINLINE = 25,
  WU_TA = 26,
  FU_LING = 27,
  BU_ZHOU_SHAN = 28,
  YUN_FU_YU_KUANG = 29,
  DA_YU_ZHI_SHUI = 30,
  ZM_WAR = 31,
  SYSX = 32,
  FIRST = 33,
  XSRQ = 34,
  SHEN_KA_CHAPTER = 35,
  SHEN_KA_TRIAL = 36,
  SHEN_YUAN_MO_YU = 37,
  JMDF = 38,
  IPLINK_TSRQ = 39,
  IPLINK_YAO_TA = 40,
  QIECUO = 41,
  XDZD = 42,
  JZJX = 43,
}

export const FIGHT_SUB_TYPE_PVP: readonly EFightSubType[] = [];

export enum ECampTowerType {
  YIN = 1,
  YANG = 2,
  WIND = 3,
  FIRE = 4,
  WATER = 5,
  SOIL = 6,
  NORMAL = 7,
  YT = 8,
}

export enum EResFuBenTypeName {
  FU_BEN1 = 1,
  FU_BEN2 = 2,
  FU_BEN3 = 3,
  FU_BEN4 = 4,
  FU_BEN5 = 5,
}

export enum EWorldBuildingType {
  DONG_TIAN = 1,
  WU_TA = 2,
  MAINLINE = 3,
  TRANSMISSION = 4,
}

export enum EGouYuType {
  YIN = 1,
  YANG = 2,
}

/**
 * Formation kinds in which trial cards may fight: the main formation, the camp tower, the divine shadow, the evil god's
 * invasion and the god-card trial.
 */
export const ALLOW_TRYOUT_FORMATION_TYPES: readonly number[] = [1, 5, 21, 22, 24];
