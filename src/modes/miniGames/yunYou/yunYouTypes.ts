import type { Goods } from '@/config/tables';
import type { Walk } from '../board/boardRows';
import type { FlipRecord } from '../fanPai/fanPaiTypes';

declare module '@/activities/activityTypes' {
  interface ActivityData {
    yunYou?: YunYouRecord;
  }
}

/** The player's walk over the roaming board. */
export interface YunYouRecord extends Walk {
  /** The board: a `rounds` of YUN_YOU_REWARD_NEW. */
  mapId?: number;
  /** GLOBAL_REWARD rows of boards that the player has crossed. */
  reward?: number[];
  /** When other goods are laid out. */
  refreshTs?: number;
  /** The card flip of a stone, with what each of its boxes holds. */
  miniGame?: { data?: FlipRecord; prize?: Goods[] };
  /** The challenge, with the games begun since the last refresh. */
  normalGame?: { fightNum?: number; data?: FlipRecord };
}

declare module '@/config/tables' {
  interface GlobalParams {
    /** What fills the empty step slots. */
    yunYouEvaluateSpend: Goods[];
    /** How many challenges may be begun before the next refresh, and what each of their boxes holds. */
    yunYouChallenge: number;
    yunYouChallengeReward: Goods[];
  }
}
