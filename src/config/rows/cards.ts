import type { Goods } from '../tables';

/** The cards of the game and how they grow. */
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
  /** What a saint card's chosen camp adds. */
  campBuff?: [camp: number, skill: number][];
  /** Of the normal attack, the big skill, the level talents and the star talents. */
  skillsIcon: string[];

  /** The card that may be spent in its place when it rises a star. */
  assignCard: number;
  /** The item it is composed of. */
  cardFragment: number;
  /** For reading its biography, step by step. */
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
  /** The career, in short and in a sentence. */
  career: string;
  career2: string;
  desc: string;
  headDesc1?: string;
}

export interface CardLevelRow {
  id: number;
  /** By how much each base attribute is multiplied, in parts of 10000. */
  attr: AttributeCell;
  levelSpend?: Goods[];
  /** Also due on levels that end in a breakthrough. */
  breakSpend?: Goods[];
}

/** Cards to spend: [rule, number, star], the rule being 1 the same card, 2 its material card, 3 its camp, 4 any. */
export type CardSpend = [rule: number, num: number, star: number];

export interface CardStarRow {
  id: number;
  attrRate: number;
  /** Colour of the card's ground. */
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
  /** The skills that the potential of this star can be; the first is the default. */
  cardPotential?: [skill: number][];
}

/** What a team's camps or qualities give it. */
export interface CampEffectRow {
  id: number;
  /** The camp, or 8 for any; of the rows of a type only the best counts. */
  type: number;
  icon: number;
  /** In place of camps: the cards of these qualities are counted together. */
  quality?: number[];
  /** So many camps must have … */
  campCount: number;
  /** … so many cards each. */
  cardCount: number;
  skillBuff: number;
}

/** How much an attribute adds to combat power, in parts of 10000; by attribute key. */
export interface PowerRow {
  id: string;
  para: number;
  score: number;
}
