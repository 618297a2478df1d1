import type { EFormationAssistType } from '../cardTypes';

/** Where a formation is for; the number of its row in FORMATION_TYPE. */
export enum EFormationType {
  /** The main one, whose power is the player's. */
  DEFAULT = 1,
  PVP = 2,
  XIN_MO = 3,
  /** The cards on the player's profile. */
  SHOW = 4,
  CAMP_TOWER = 5,
  QIU_XIAN = 6,
  FMT = 7,
  DONG_TIAN = 8,
  WU_TA = 9,
  BU_ZHOU_SHAN = 10,
  YFYK = 11,
  DYZS = 12,
  /** The groups of the sect war. */
  WAR1 = 13,
  WAR2 = 14,
  WAR3 = 15,
  WAR4 = 16,
  WAR5 = 17,
  WAR6 = 18,
  WAR7 = 19,
  WAR8 = 20,
  SYXS = 21,
  XSRQ = 22,
  SHEN_KA_CHAPTER = 23,
  SHEN_KA_TRIAL = 24,
  XDZD = 25,
  XLDC1 = 26,
  XLDC2 = 27,
  XLDC3 = 28,
}

export enum EFORMATIONSHOWTYPE {
  NORMAL = 0,
  /** The formation screen shows the kinds as tabs. */
  PEIZHIQI = 1,
}

export const formationWarKey = 'war';

/** Places of a team. Where a kind has several teams, the second one stands on 7 to 12, and so on. */
export const FormationLength = 6;

export interface FormationEntry {
  position: number;
  uniqueId: string;
  /** Whose card it is; the player's own when absent. */
  type?: EFormationAssistType;
  /** The card's id, where a mode needs it. */
  id?: number;
}

/** All formations, by kind. */
export type CardFormation = Record<string, FormationEntry[]>;

declare module '../cardData' {
  interface CardData {
    cardFormation?: CardFormation;
  }
}

declare module '@/config/tables' {
  interface Tables {
    formationType: FormationTypeRow;
  }
}

export interface FormationTypeRow {
  id: EFormationType;
  /** The id of the formation's name in TXT_DESC. */
  txtDesc: number;
  txt?: string;
  /** Listed in the strip of formations. */
  inContent?: 1;
  /** Places that stay empty. */
  blockPosition?: number[];
  /** One when absent. */
  teamNum?: number;
}

export const FormationProto = {
  SET: 'main.cardHandler.setFormation',
} as const;

export const FormationEvent = {
  /** A formation is saved; with its kind. */
  SET: 'main-cardHandler-setFormation',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [FormationEvent.SET]: EFormationType;
  }
}
