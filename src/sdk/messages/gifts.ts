export enum EGiftType {
  NORMAL = 1,
  DAILY = 2,
  WEEKLY = 3,
  MONTHLY = 4,
}
