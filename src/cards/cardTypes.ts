/** Kinds of cards, as tables and the server number them. */

/** A card's camp; NONE stands for a saint that has not chosen one. */
export enum CAMPTYPE {
  NONE = 0,
  YIN = 1,
  YANG = 2,
  FENG = 3,
  HUO = 4,
  SHUI = 5,
  DI = 6,
  SHENG = 7,
}

export enum ECareerType {
  XUAN_SHU = 1, // control
  MAN_WU = 2, // damage
  TIE_JIA = 3, // defence
  FU_ZHU = 4, // support
}

/** Whose a card is. The card store keeps a map for each. */
export enum EFormationAssistType {
  SELF = 0,
  /** Lent by a mode. */
  ROBOT = 1,
  /** A trial card mirrors the growth of an owned card for a while. */
  TRYOUT = 2,
}

/** The kinds of refund that resetting a card gives. */
export enum ECardBackType {
  SELF_ID_FRAGMENT = 1,
  ITEM = 2,
  SELF_CAMP_FRAGMENT = 3,
  SELF_ID = 4,
}

/** Ways to move a card's stars to another. */
export enum EDisplaceStarType {
  NORMAL = 1,
  SHEN_KA = 2,
}

/** How noble a card is. */
export enum ECardQuality {
  DI = 1,
  TIAN = 2,
  SHEN = 3,
  SHENG = 4,
}

/** The careers by the names that the screens use. */
export const ECAREER = {
  KONGZHI: ECareerType.XUAN_SHU,
  SHUCHU: ECareerType.MAN_WU,
  FANGYU: ECareerType.TIE_JIA,
  FUZHU: ECareerType.FU_ZHU,
} as const;

/** The camp of each camp button; the first button shows all camps. */
export const CampBtnTypes: readonly CAMPTYPE[] = [
  CAMPTYPE.NONE,
  CAMPTYPE.DI,
  CAMPTYPE.SHUI,
  CAMPTYPE.HUO,
  CAMPTYPE.FENG,
  CAMPTYPE.YANG,
  CAMPTYPE.YIN,
  CAMPTYPE.SHENG,
];

/** The camps that a saint can choose to fight for. */
export const SUB_CAMPS: readonly CAMPTYPE[] = [CAMPTYPE.DI, CAMPTYPE.SHUI, CAMPTYPE.FENG, CAMPTYPE.HUO];

/** A card's gear slots: four for equipment, two for jades and one for the weapon. */
export enum CARDEQUIPTYPE {
  EQUIP1 = 1,
  EQUIP2 = 2,
  EQUIP3 = 3,
  EQUIP4 = 4,
  FUBAO1 = 5,
  FUBAO2 = 6,
  SHENQI = 7,
}

export const smCardXiRangPageNum = 8;

/** The kinds of card that a star-up or a composition accepts as material. */
export enum SMUPSTARSPENDCAP {
  SELF = 1,
  SELFMATERIAL = 2,
  SAMECAMP = 3,
  ANY = 4,
}

/** A material is an own card or a universal card item. */
export enum CARDTYPE {
  CARD = 1,
  ALLPOWERFUL = 2,
}

/** Card backgrounds, by the `quality` of the star's row. */
export enum SMCARDBG {
  GREY = 1,
  GREEN = 2,
  BLUE = 3,
  VIOLET = 4,
  ORANGE = 5,
  RED = 6,
  PRISM = 7,
}

/** The orders of `sortCard`. */
export enum ESMSORTTYPE {
  ASC,
  DESC,
  DESCAFTERWORK,
  ASCAFTERWORK2,
  DESCAFTERWORK2,
  DESCBAG,
}

/** The behaviour of a little card's "in formation" or "in resonance" badge. */
export enum SMLITTLECARDTYPE {
  /** It is hidden. */
  ONLYSHOW,
  CANSELECT,
  /** A tap on it explains why the card can't be chosen. */
  NOTSELECT,
}

/** The pages of the card screen. */
export enum SMMAINSELECTTYPE {
  SUIPIAN = 0,
  SHENMO = 1,
  ZHUANJI = 2,
}
