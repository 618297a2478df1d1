/** The edition that the client was built for, which selects the platform adapter. */
export enum EPublishType {
  TEST = -1,
  OFFICIAL = 0,
  OVER_SEA_TW = 1,
  WEB_KVT = 2,
  LARSU = 3,
  WX_GAME = 4,
  ALIPAY = 5,
  HUAWEI_QUICK = 6,
}
