export enum EAccountStatus {
  CANCELED = 0,
  NORMAL = 1,
  FREEZE = 2,
}
