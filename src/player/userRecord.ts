import type { EGender } from '@/core/constants/gameCodes';

/** Members of the player's own record. */
export const EUserDataType = {
  UID: 'uid',
  CHANNEL_ID: 'channelId',
  NAME: 'name',
  GENDER: 'gender',
  LV: 'lv',
  /** Row of the head icons. */
  ICON: 'icon',
  /** Changes of name that cost nothing. */
  FREE_CHANGE: 'freeChange',
  DECLARATION: 'declaration',
  CREATE_TS: 'createTs',
  MODEL: 'model',
  XIAN_SHI: 'xianShi',
  XIAN_YU: 'xianYu',
  /** Cultivation. */
  XIU_WEI: 'xiuWei',
  HU_FA_EXP: 'huFaExp',
  /** Friendship, for which friends' cards are drawn. */
  YOU_QING: 'youQing',
  CARD_RESOLVE_COIN: 'cardResolveCoin',
  GONG_FA_BI: 'gongFaBi',
  QIU_XIAN_BI: 'qiuXianBi',
  YUN_YOU_BI: 'yunYouBi',
  /** Tallies of the jade mines. */
  YUN_FU_LU: 'yunFuLu',
  JING_LI: 'jingLi',
  /** Virtue, for the compass's talents. */
  GONG_DE: 'gongDe',
  SHEN_TONG_DIAN: 'shenTongDian',
  /** Soul stones, for the resonance of cards. */
  HUN_SHI: 'hunShi',
  /** Merit, for the sect's magic. */
  GONG_XUN: 'gongXun',
  YOULI: 'youLi',
  XIN_YUAN_BI: 'xinYuanBi',
  HEADICONFRAME: 'headIconFrame',
  BUBBLEFRAME: 'bubbleFrame',
  CLOTHES: 'clothes',
  PLAT: 'plat',
  GENDERFREECHANGE: 'genderFreeChange',
  SERVEROPENFEN: 'serverOpenFen',
} as const;
export type EUserDataType = (typeof EUserDataType)[keyof typeof EUserDataType];

type Worn = 'headIconFrame' | 'bubbleFrame';
type Text = 'uid' | 'name' | 'declaration' | 'channelId';

/** The player's own record, as the server keeps it. */
export type UserInfo = Record<Exclude<EUserDataType, Worn | Text | 'gender' | 'model'>, number> & {
  uid: string;
  name: string;
  declaration: string;
  channelId?: string;
  gender: EGender;
  /** How the player's figure looks in battles. */
  model?: object;
  headIconFrame?: { id: number };
  bubbleFrame?: { id: number };
  /** Combat power, of all and of the player's figure alone. */
  ce: number;
  roleCe?: number;
  /** Time spent online before this login. */
  onlineMs?: number;
  loginTs?: number;
};

/** Members that lists of goods name by an item's id. */
export const UserDataId: Partial<Record<EUserDataType, number>> = { xiuWei: 203 };

/** The limits that a new realm can raise, in the order in which they are announced. */
export const UP_GRADE_UNLOCK_KEYS = ['cardLimit', 'shenQiLimit', 'lingBaoLimit'] as const;
