/** The columns of a cultivation realm's row that cap the player's upgrades. */
export const ELvLimitKey = {
  COMPASS: 'compassRate',
  SHEN_QI: 'shenQiLimit',
  CARD: 'cardLimit',
  LING_BAO: 'lingBaoLimit',
} as const;
export type ELvLimitKey = (typeof ELvLimitKey)[keyof typeof ELvLimitKey];

/** The sources of cultivation bonuses. */
export enum EXiuLianAddType {
  JM = 1,
  WORLD_AVG = 2,
  XIAN_SHU = 3,
  NPC = 4,
  BATTLE_PASS = 5,
  XIAN_SHU_VALUE = 6,
}
/** The sources that add a flat amount instead of a percentage. */
export const XIU_LIAN_VALUE_TYPES: readonly EXiuLianAddType[] = [EXiuLianAddType.XIAN_SHU_VALUE];
