// The card duel's tables, and the records that its rules work on. A cell is counted row by row from the top left.

declare module '@/config/tables' {
  interface Tables {
    tidemarkCard: DuelCardRow;
    tidemarkCardSkill: DuelSkillRow;
    tidemarkCardAiGroup: DuellistRow;
    txtTidemarkCard: { id: number; name: string; desc: string };
  }
}

/** The link with which the collection and all duels open. */
export const DUELS = 8903;

/** A card. Its id is also its item's id. */
export interface DuelCardRow {
  id: number;
  /** A `CAMPTYPE`. */
  camp: number;
  /** The numbers on its sides: up, left, down, right. */
  figure: number[];
  skill?: number[];
  icon: string;
  quality: number;
}

export type DuelTrigger =
  /** A card is placed beside the owner. Runs before "enter1". */
  | 'enter11'
  | 'enter1'
  /** The owner was placed and has not fought yet. */
  | 'attackBefore0'
  /** The owner has beaten cards, which have not changed sides yet. */
  | 'attackAfter0'
  /** The owner has been beaten. */
  | 'attackAfter1'
  /** Never runs. The owner's defence looks for dodges and armour. */
  | 'defense'
  /** The owner has turned cards. */
  | 'successful0'
  /** The owner has been turned. */
  | 'successful1'
  /** Everything that follows from the owner's attack is done. */
  | 'attackEnd'
  /** The owner is about to leave the board. */
  | 'removed'
  | 'roundStart'
  | 'roundEnd';

export enum EDuelEffect {
  /** Refills played places of the hand from the pool. */
  CHANGE_HOLD = 1,
  /** Beats each neighbour that has any side weaker than the owner's. */
  WEAKEST_SIDE = 2,
  /** Attacks the card that enters. */
  COUNTER = 3,
  /** Escapes with a probability. */
  DODGE = 4,
  /** Escapes a number of times. */
  ARMOR = 5,
  /** Fights again. */
  LIAN_JI = 6,
  /** Raises some of the own hand's cards, or all. */
  RAISE_SOME = 7,
  RAISE_ALL = 8,
  /** Lowers some of the other hand's cards, or all. */
  LOWER_SOME = 9,
  LOWER_ALL = 10,
  REMOVE_SELF = 11,
  REMOVE_BEATEN = 12,
  /** Attacks over a distance. */
  LONG_RANGE = 13,
  /** Changes places with a neighbour of the other side and fights. */
  SWAP = 14,
  /** The cards that were just turned fight. */
  JIAN_TA = 15,
  /** Moves to a free cell and fights. */
  MOVE = 16,
  LOWER_NEIGHBOURS = 17,
  /** Lowers the card that enters. */
  LOWER_ENTERING = 18,
}

export enum EDuelSkillType {
  /** The skill is lost when its card changes sides. */
  LOST_BY_TURNING = 1,
  /** It runs once in a resolution. */
  ONCE = 2,
  /** It runs once and is used up. */
  CONSUMED = 3,
}

export interface DuelSkillRow {
  id: number;
  trigger: DuelTrigger;
  effect: EDuelEffect;
  /** The effect's parameter: an amount, a count or a probability. */
  num?: number | [[count: number, amount: number]];
  type?: EDuelSkillType[];
  txtTidemarkCard: number;
}

/** Somebody to play against. */
export interface DuellistRow {
  id: number;
  /** Its hand, in the order in which it is played. */
  cardOwn: [number[]];
  /** The cards from which a hand change refills it. */
  cardTotal?: [number[]];
  /** The cards that it gives away, one after a duel, in this order. */
  prizes?: number[];
}

export type DuelSkill = Partial<DuelSkillRow> & {
  /** A hidden skill never runs and is not drawn. */
  hide: boolean;
};

/** One card in a duel. */
export interface DuelCard {
  _id: number;
  /** The screen's node for this card. */
  nodeKey: number;
  nums: number[];
  cardInfo: Partial<DuelCardRow>;
  /** Lies unplayed in a hand. */
  isIdle: boolean;
  /** Belongs to the player. */
  isSelf: boolean;
  skillData: {
    skillDs: DuelSkill[];
    /** The charges that are left of each armour. */
    armors?: { skillIdx: number; num: number }[];
    /** It has beaten a neighbour by its weakest side, which takes the place of its ordinary fight. */
    attackOnce?: boolean;
  };
}

/** Cards by cell, or by place in a hand. */
export type DuelCards = Record<number, DuelCard>;

export interface DuelTable {
  cardDatas: DuelCards;
  selfCardDs: DuelCards;
  enemyCardDs: DuelCards;
  /** The ids from which hand changes draw. */
  selfCardPool: number[];
  enemyCardPool: number[];
}

/** What the rules work on. They change all of it. */
export interface DuelState extends DuelTable {
  /** The card that was just placed. */
  s_id?: number;
  COL: number;
  roundData?: RoundData;
}

/** What lasts for one resolution. */
export interface RoundData {
  /** The skills that may run once and have. */
  once: [cardId: number, skillIdx: number][];
  /** The cards that an attacker has just beaten, while its "attackAfter0" runs. */
  attack_id0: Record<number, number[]>;
  /** The cards that it has turned or removed, while its "successful0" runs. */
  attack_id: Record<number, number[]>;
  /** How many skills have run. */
  runs: number;
}

/** A card as it was when it changed; without `cardD` the cell became empty. */
export interface DuelChange {
  /** A cell, or a place in a hand. Without it the card is found by its `_id`. */
  idx?: number;
  cardD?: DuelCard;
}

export type DuelEntry =
  | { isFight: true; tIdx: number; startNumIdx: number; tNumIdx: number }
  | { isFlip: true; tIdx: number; changeList: DuelChange[] }
  | { isMiss: true; tIdx: number; changeList: DuelChange[] }
  | { isChangeHold: true; isSelf: boolean; changeList: DuelChange[] }
  | { isAddHoldNum: true; isSelf: boolean; changeList: DuelChange[]; num: number }
  | { isAddNum: true; tIdx: number; num: number; changeList: DuelChange[] }
  | { isRemove: true; changeList: DuelChange[]; extraFightList: DuelAction[] }
  | { isChangeIdx: true; newIdx: number; changeList: DuelChange[]; afterFightList: DuelAction[] }
  | { isMoveIdx: true; newIdx: number; changeList: DuelChange[]; afterFightList: DuelAction[] }
  | { isLianJi: true; afterFightList: DuelAction[] }
  | { isJianTa: true; afterFightList: DuelAction[] };

/** One thing that happened, to be played on the screen. */
export interface DuelAction {
  /** The cell of the card that acts; -1 for the loss of skills. */
  idx: number;
  /** The skill that acts; -1 for an ordinary fight and for a card that turns. */
  skillIdx: number;
  eList: DuelEntry[];
  /** The skill is used up. */
  isRemoveSkill?: boolean;
  /** The skills that cards have lost by turning. */
  removeSkills?: [cardId: number, skillIdx: number][];
}
