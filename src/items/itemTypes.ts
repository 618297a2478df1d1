/** How good an item is, as all grades of the game are counted. */
export { QUALITY as ITEM_QUALITY } from '@/core/constants/quality';

/** The effect of using an item. */
export enum EBagUseType {
  EXCHANGE = 1,
  RANDOM_GIFT = 2,
  SPECIAL_GIFT = 3,
  JUMP = 4,
  DAN_YAO = 5,
  RANDOM_CARD = 6,
  ITEM_FRAGMENT = 7,
  XIU_LIAN = 8,
  ITEM_MIX = 9,
  GOU_YU = 10,
  TITLE = 11,
  ONLYSHOW = 12,
  BUBBLE_FRAME = 13,
  HEAD_ICON_FRAME = 14,
  CLOTHES = 15,
  PLAT = 16,
  PAY_XIU_WEI_DAN = 17,
  VIP_JF = 19,
  SHEN_YOU_PROMOTE = 20,
}

/** Where the details of an item are asked for, which decides what can be done with it there. */
export enum ITEM_DETAIL_TYPE {
  COMMON = 1,
  BAG = 2,
  SMEQUIP = 3,
  SMFUBAO = 4,
  SMGONGFA = 5,
  SHENQI = 6,
  STRONGLIAN = 7,
  LINGBAO = 8,
  Mix = 9,
  HUNQI = 10,
  XIRANG = 11,
  GOUYU = 12,
  ZMWAR = 13,
  SELFNUM = 14,
  EQUIPEDNEIDAN = 15,
}

/** The kind of content in a box that opens with a choice. */
export enum ITEM_BOX_TYPE {
  WEAPON = 1,
  CARD = 2,
  CARD_PIECE = 3,
}

/** Stands for "no source" where an item's sources are shown. */
export const NO_SOURCES_ID = 999999;
