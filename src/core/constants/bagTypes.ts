import { camelCase } from '../text/camelCase';

/** The bag category of an item. Currencies have type 0 and are in no bag. */
export enum EBagType {
  PROP = 1,
  EQUIPMENT = 2,
  MATERIAL = 3,
  JADE = 4,
  FRAGMENT = 5,
  GONG_FA = 6,
  SQ_FRAGMENT = 7,
  TD_CARD = 8,
  LB_FRAGMENT = 9,
  WEAPON = 10,
  OTHER = 11,
  CARD = 12,
  FA_QI = 13,
  XI_RANG = 14,
  GOU_YU = 15,
  ACTIVITY = 16,
  NEI_DAN = 17,
}

/** The key of a bag type in the player's bag record, such as "neiDan" for NEI_DAN. */
export const bagKeyOf = (type: EBagType): string => camelCase(EBagType[type] ?? '');
