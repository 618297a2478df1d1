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
  /** On trial: it mirrors the growth of an own card for a while. */
  TRYOUT = 2,
}

/** What a card gives back. */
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
