import type { AttributeCell } from './cards';

/** The tables of computer-controlled enemies. */
declare module '../tables' {
  interface Tables {
    globalMonster: MonsterRow;
    monsterTeam: MonsterTeamRow;
    monsterLevel: MonsterLevelRow;
    txtMonster: { id: number; name: string };
    globalAttr: { id: number; attr: AttributeCell };
    globalSkill: { id: number; skill: number[] };
  }
}

/** An enemy unit, based on a card. */
export interface MonsterRow {
  id: number;
  card: number;
  txtmonster: number;
  /** The monster's own level and star, which override the team's. */
  lv?: number;
  star?: number;
  /** Scales of base attributes, in parts of 10000. */
  attr?: AttributeCell;
}

export interface MonsterTeamRow {
  id: number;
  /** -1 follows the player's level. */
  lv: number;
  star: number;
  /** Scale of all attributes, in parts of 10000. */
  rate: number;
  /** Monsters by position 1 to 6, 0 for an empty one; each at most once. */
  cards: number[];
  /** Extra attributes and skills for single positions: [position, row of GLOBAL_ATTR or GLOBAL_SKILL]. */
  attr?: [position: number, id: number][];
  skill?: [position: number, id: number][];
  bossId: number;
  isBoss?: 1;
  /** The card whose figure stands for the team on a map. */
  showId?: number;
}

/** The level, star and difficulty of teams that follow the player's level. */
export interface MonsterLevelRow {
  id: number;
  level: number;
  star: number;
  hard: number;
}
