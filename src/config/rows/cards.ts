import type { Goods } from '../tables';

/** The tables of cards and their upgrades. */
declare module '../tables' {
  interface Tables {
    cardBase: CardRow;
    txtCard: CardTextRow;
    cardLevel: CardLevelRow;
    cardStarNew: CardStarRow;
    cardArray: CampEffectRow;
    powerCalculate: PowerRow;
  }
}

/** Pairs of attribute id and value. */
export type AttributeCell = [attribute: number, value: number][];

export interface CardRow {
  id: number;
  txtCard: number;
  /** 1 yin, 2 yang, 3 wind, 4 fire, 5 water, 6 soil, 7 saint. */
  cardCamp: number;
  /** 1 control, 2 attack, 3 defence, 4 support. */
  career: number;
  /** 1 earth, 2 heaven, 3 god, 4 saint. */
  quality: number;
  attr: AttributeCell;
  initialMp: number;
  initialStar: number;
  initialLevel: number;
  maxStar: number;

  /** Skills: the normal attack, the big skill, and those that level and star unlock. */
  normal: number;
  skill: number;
  fit?: number;
  lvTalent?: number[];
  lvTalentUnlock?: number[];
  starTalent?: number[];
  starTalentUnlock?: number[];
  /** The extra skill that a saint card gains from its chosen camp. */
  campBuff?: [camp: number, skill: number][];
  /** Icons of the normal attack, the big skill, the level talents and the star talents. */
  skillsIcon: string[];

  /** The card that may be spent instead of a copy in a star upgrade. */
  assignCard: number;
  /** The fragment item that the card is composed from. */
  cardFragment: number;
  /** Rewards for reading the card's biography, one per step. */
  cardReward?: Goods[];

  cardModel: string;
  cardSprite: string;
  cardHead: string;
  cardHalf: string;
  cardHeadCircle: string;
  offPositon: [position: [x: number, y: number]];
  offScale: [scale: [x: number, y: number]];
  /** Voice clips: when drawn, when looked at, and in battle. */
  cv1?: string;
  cv2?: string;
  cv3?: string;
}

export interface CardTextRow {
  id: number;
  name: string;
  cardTitle: string;
  /** The career's short name; the next field describes it in a sentence. */
  career: string;
  career2: string;
  desc: string;
  headDesc1?: string;
}

export interface CardLevelRow {
  id: number;
  /** The multiplier of each base attribute, in parts of 10000. */
  attr: AttributeCell;
  levelSpend?: Goods[];
  /** An extra cost on levels that end in a breakthrough. */
  breakSpend?: Goods[];
}

/** Cards to spend: [rule, number, star], the rule being 1 the same card, 2 its material card, 3 its camp, 4 any. */
export type CardSpend = [rule: number, num: number, star: number];

export interface CardStarRow {
  id: number;
  attrRate: number;
  /** The quality that sets the card's background colour. */
  quality: number;
  starAttr1: AttributeCell;
  starAttr2: AttributeCell;
  starAttr3: AttributeCell;
  starAttr4: AttributeCell;
  starClass1?: CardSpend[];
  starClass2?: CardSpend[];
  starClass3?: CardSpend[];
  starClass4?: CardSpend[];
  starItem1?: Goods[];
  starItem2?: Goods[];
  starItem3?: Goods[];
  starItem4?: Goods[];
  starClassSpend?: Goods[];
  starCondition?: [point: number, value: number][];
  maxStarClass: number;
  /** The skills that can be chosen as this star's potential. The first is the default. */
  cardPotential?: [skill: number][];
}

/** A team bonus for its mix of camps or qualities. */
export interface CampEffectRow {
  id: number;
  /** The camp, or 8 for any. Only the best matching row of each type applies. */
  type: number;
  icon: number;
  /** If set, cards of these qualities are counted together instead of by camp. */
  quality?: number[];
  /** The number of camps that must each have `cardCount` cards. */
  campCount: number;
  /** The number of cards required from each camp. */
  cardCount: number;
  skillBuff: number;
}

/** How much an attribute adds to combat power, in parts of 10000; by attribute key. */
export interface PowerRow {
  id: string;
  para: number;
  score: number;
}
