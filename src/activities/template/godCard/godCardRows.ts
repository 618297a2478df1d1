import type { Goods } from '@/config/tables';

declare module '@/activities/tables/parameterAccessor' {
  interface ShenKaChallengeParams {
    /** The price of one wish and of ten, in items and in jade, and how many wishes a day jade can pay for. */
    spend?: Goods[];
    xianYuSpend?: Goods[];
    max?: number;
    /** Fights of the trial in a day, and its monster team. */
    fightMax?: number;
    fightBoss?: number;
  }
}

declare module '@/config/tables' {
  interface Tables {
    shenKaChallengeChapter: ShenKaChapterRow;
    shenKaChallengeFight: ShenKaFightRow;
    perfectChange: PerfectChangeRow;
  }
}

/** A fight on the path. The ids count on from 1 without a gap, three to a chapter. */
export interface ShenKaChapterRow {
  id: number;
  shenKaChallengeId: number;
  chapter: number;
  level: number;
  levelReward: number;
  monsterTeam: number;
  /** The cards that the player is lent, by card id. */
  playerTeam: number[];
  /** Those of them that must fight. */
  regularCard?: number[];
  /** The chapter's box, on the last fight of a chapter. */
  reward?: number;
  /** Describes the box. */
  txtDesc?: number;
  /** The day of the activity on which the chapter opens, on its first fight. */
  time?: number;
  /** A skill that the player's side fights under. It favours some of the lent cards. */
  law: number;
}

/** A score that raises the assistance of the trial, with the reward for reaching it. The ids count on. */
export interface ShenKaFightRow {
  id: number;
  shenKaChallengeId: number;
  /** The damage of one fight. */
  score: number;
  reward: number;
}

/** The price of turning a card of this many stars into another; the id is the star. */
export interface PerfectChangeRow {
  id: number;
  displaceSpend: Goods;
  /** How many five-star copies of the new card it takes. */
  cardSpend: number;
}
