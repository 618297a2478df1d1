/** Routes of pushes. */
export const ERoute = {
  NOTIFY_SYS: 'sys',
  NOTIFY_STRUCTURE: 'structure',
  NOTIFY_REFRESH: 'periodRefresh',
  NOTIFY_MAIL: 'mail',
  NOTIFY_PAY: 'pay',
  CHAT: 'chat',
  MARQUEE: 'marquee',
  NOTIFY_FRIEND: 'friend',
  NOTIFY_JM: 'jm',
  NOTIFY_RANKING: 'ranking',
  NOTIFY_SYMY: 'symy',
  NOTIFY_LOG: 'log',
  NOTIFY_XLS_CONFIG: 'xlsConfig',
  NOTIFY_WMZB: 'wmzb',
  NOTIFY_XLDC: 'xldc',
} as const;
export type ERoute = (typeof ERoute)[keyof typeof ERoute];

/** The keys of push members that carry changed player state. */
export const ENotifyStructure = {
  ADDITIONAL: 'additional',
  ARENA: 'arena',
  ACTIVITY: 'activity',
  BAG: 'bag',
  BUFF: 'buff',
  USER_INFO: 'userInfo',
  CARD: 'card',
  MAIL: 'mail',
  WORLD: 'world',
  POINT: 'point',
  GUILD_POINT: 'guildPoint',
  TASK: 'task',
  SHOP: 'shop',
  FU_BEN: 'fuBen',
  GUIDE: 'guide',
  RANKING: 'ranking',
  SHEN_QI: 'shenQi',
  LING_BAO: 'lingBao',
  FRIEND: 'friend',
  MAKE: 'make',
  USER_GLOBAL: 'userGlobal',
  RECHARGE: 'recharge',
  JM: 'jm',
  XIAN_SHU: 'xianShu',
  MOUNTAIN: 'mountain',
  EXTERNAL: 'external',
  XDZD: 'xdzd',
} as const;
export type ENotifyStructure = (typeof ENotifyStructure)[keyof typeof ENotifyStructure];

/** The keys of push members that carry a daily or weekly reset. */
export const ENotifyRefresh = {
  ACTIVITY: 'refreshActivity',
  FU_BEN: 'refreshFuBen',
  POINT: 'refreshPoint',
  RANKING: 'refreshRanking',
  SHOP: 'refreshShop',
  CARD: 'refreshCard',
  TASK: 'refreshTask',
  RECHARGE: 'refreshRecharge',
} as const;
export type ENotifyRefresh = (typeof ENotifyRefresh)[keyof typeof ENotifyRefresh];

/** Keys of template data. */
export const ETempStructure = {
  TEMP: 'temp',
  DC: 'tempDc',
  ACTIVITY_POINT: 'activityPoint',
  ACTIVITY: 'tempActivity',
} as const;
export type ETempStructure = (typeof ETempStructure)[keyof typeof ETempStructure];

/** Requests and replies too frequent for the log. */
export const LOGIGNORE: readonly string[] = ['world.worldHandler.setCurPos', 'main.userHandler.calcXiuLian'];
