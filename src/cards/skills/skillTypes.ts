import type { CardGrade } from './cardSkills';

/** The kinds of skill that "lySkillDetail" explains. */
export enum ESkillDetailType {
  PLAIN = 0,
  /** An artifact's skill with its star levels, and at its current level only. */
  ARTIFACT = 1,
  ARTIFACT_NOW = 2,
  /** A card's skill with what is still to come. */
  CARD = 3,
  CAMP_BUFF = 4,
  /** A card's skill as it is, for previews of monsters. */
  CARD_NOW = 5,
  FA_QI = 6,
}

/** A card's four skill icons: normal attack, big skill, level talents and star talents. */
export const SKILL_KEYS = ['lv-1', 'lv-2', '$lv', '$star'] as const;

export enum ESMSkillType {
  NONE = 0,
  SKILL = 1,
  LV = 2,
  STAR = 3,
}

export interface SkillDetailExt {
  /** For a card skill, this is one of `SKILL_KEYS` and `opation` is the card. */
  typeStr?: string;
  opation?: CardGrade;
  /** The id, star and level of an artifact or a magic tool. */
  id?: number;
  star?: number;
  lv?: number;
  /** The card and slot of a magic tool. `showType` 1 hides the buttons. */
  cardUid?: string;
  idx?: number;
  showType?: number;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `id` is a row of TXT_SKILL. */
    lySkillDetail: { type?: ESkillDetailType; id?: number; ext?: SkillDetailExt };
  }
}
