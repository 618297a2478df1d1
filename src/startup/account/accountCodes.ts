/** State of an account. */
export enum EAccountStatus {
  CANCELED = 0,
  NORMAL = 1,
  FREEZE = 2,
}

/** Cells of a realm's row that limit what the player may raise. */
export const ELvLimitKey = {
  COMPASS: 'compassRate',
  SHEN_QI: 'shenQiLimit',
  CARD: 'cardLimit',
  LING_BAO: 'lingBaoLimit',
} as const;
export type ELvLimitKey = (typeof ELvLimitKey)[keyof typeof ELvLimitKey];

/** Where additional cultivation comes from. */
export enum EXiuLianAddType {
  JM = 1,
  WORLD_AVG = 2,
  XIAN_SHU = 3,
  NPC = 4,
  BATTLE_PASS = 5,
  XIAN_SHU_VALUE = 6,
}
/** Those that add a number instead of a share. */
export const XIU_LIAN_VALUE_TYPES: readonly EXiuLianAddType[] = [EXiuLianAddType.XIAN_SHU_VALUE];
