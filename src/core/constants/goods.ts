/** Item ids of currencies and resources. */
export enum EResourceId {
  XIAN_SHI = 201,
  XIAN_YU = 202,
  XIU_WEI = 203,
  LING_QI = 204,
  YOU_LI = 206,
  YOU_QING = 207,
  BUILD_ID = 212,
  GU_YU = 221,
  YU_ZI_ID = 234,
  COUPON_ID = 2226,
}

/** The kinds of cost in a table: the object's own fragments, an item, or the object's price times a factor. */
export enum ESpendType {
  SELF = 1,
  ITEM = 2,
  PRICE = 3,
}

/** How a draw is paid. */
export enum EDrawSpendType {
  FREE = 1,
  ITEM = 2,
  CURRENCY = 3,
}

/** The kind of a reward entry, which decides how it is drawn. */
export enum ESpecialRewardType {
  CARD = 1,
  SHEN_QI = 2,
  LING_BAO = 3,
  ITEM = 4,
}
