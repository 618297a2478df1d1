/** Screens and buttons whose use is counted. The analytics services know them by these numbers. */
export enum EClickType {
  FUND_HH = 1,
  DAILY_RECHARGE = 2,
  SERVER_GIFT = 3,
  SYXS = 4,
  XIN_YUAN = 5,
  KFCB = 6,
  DISCOUNTS_GIFT = 7,
  FIRST_RECHARGE = 8,
  TIDEMARK = 9,
  GUILD_BATTLE = 10,
  SYMY = 11,
  CRAZY_DRAW = 12,
  LIMIT_DRAW = 13,
  JU_QING = 14,
}
