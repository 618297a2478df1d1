/** The distribution channels that adapters report with each login. Native apps may report others. */
export const ESDKType = {
  CORVANE: 'CORVANE',
  XIAOMI: 'XIAOMI',
  HUAWEI: 'HUAWEI',
  OPPO: 'OPPO',
  VIVO: 'VIVO',
  BAIDU: 'BAIDU',
  UC: 'UC',
  YYB: 'YYB',
  MEIZU: 'MEIZU',
  LENOVO: 'LENOVO',
  OSTREL: 'OSTREL',
  M4399: 'M4399',
  BILIBILI: 'BILIBILI',
  SOGOU: 'SOGOU',
  SAMSUNG: 'SAMSUNG',
  GOOGLE: 'GOOGLE',
  IOS: 'IOS',
  WEB: 'web',
  WEB_KVT: 'WEB_KVT',
  LARSU: 'larsu',
  AI_WEI_YOU: 'aiweiyou',
  BAI_DU_WEB: 'baiduweb',
  XOstrelM_H5: 'xOstrelmh5',
  QI_DIAN: 'qidian',
  X_4399: 'x4399',
  WX_GAME: 'WX_GAME',
  WX_GAME_IOS: 'WX_GAME_IOS',
  HUA_WEI_QUICK: 'HUA_WEI_QUICK',
  OPPO_QUICK: 'OPPO_QUICK',
  VIVO_QUICK: 'VIVO_QUICK',
  XIAO_MI_QUICK: 'XIAO_MI_QUICK',
  ZFB: 'ZFB',
} as const;
export type ESDKType = (typeof ESDKType)[keyof typeof ESDKType];

export const OfficialPath: readonly string[] = [ESDKType.OPPO, ESDKType.VIVO, ESDKType.WEB, ESDKType.IOS];

/** The login provider, which decides how the account service verifies the token. */
export enum ELoginType {
  WEB = 1,
  SDK = 2,
  YL_SDK = 3,
  BC_SDK = 4,
  WX_GAME = 5,
  KVT_SDK = 6,
  HW_QUICK = 7,
  DY = 8,
  ZFB = 9,
  OPPO = 10,
  VIVO = 11,
  XIAO_MI = 12,
  /** The overseas editions. */
  TSZ = 13,
}

export const EAccountPlatform = { WEB: 'web', IOS: 'ios', ANDROID: 'android' } as const;
export type EAccountPlatform = (typeof EAccountPlatform)[keyof typeof EAccountPlatform];
