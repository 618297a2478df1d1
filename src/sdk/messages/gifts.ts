export enum EGiftType {
  NORMAL = 1,
  DAILY = 2,
  WEEKLY = 3,
  MONTHLY = 4,
}

/** How often a gift can be bought: the cell `limitType` of a purchase. */
export enum EGiftLimitType {
  NONE = 0,
  DAILY = 1,
  MONTHLY = 2,
  PERPETUAL = 3,
  ACTIVITY = 4,
  WEEKLY = 5,
}
