import type { RangeEntry } from '@/config/accessors/goodsAccessor';
import type { Goods } from '@/config/tables';

type Bounds = [[lower: number, upper: number]];

/** The rows of ARENA_PARA. */
export interface ArenaParams {
  /** Free challenges and purchasable tickets a day. */
  liLianChallCount: number;
  liLianChallBuy: number;
  liLianChallPrice: Goods[];
  /** What one purchase gives, and one challenge costs. */
  liLianItemSpend: Goods[];
  /** The server day from which the arena goes across servers. */
  liLianKuaFuTime: number;
  /** What a duel pays. */
  liLianWinReward: Goods[];
  liLianLoseReward: Goods[];
  /** The hour of the daily reward. */
  liLianRewardTime: number;
  /** The gains between which an opponent's card is blue; above it is gold, below green. */
  purpleAddLimit: Bounds;
  liLianAttackAdd: number;
  winAddLimit: Bounds;
  liLianAttackReduce: number;
  loseReduceLimit: Bounds;

  xldcAttackAdd: number;
  xldcWinAddLimit: Bounds;
  xldcDefenseReduce: number;
  xldcLoseReduceLimit: Bounds;
  /** Free challenges and purchasable tickets a day. */
  xldcChallCount: number;
  xldcChallBuy: number;
  xldcChallPrice: Goods[];
  xldcChallItem: Goods[];
  xldcItemSpend: Goods[];
  /** Everybody's first score. */
  xldcScore: number;
  /** How many of a rival's teams are hidden, up to each rank. */
  xldcRankHiding: [rank: number, hiddenTeams: number][];
  /** The chests by fights, and the tasks by victories. */
  xldcSessionRewards: RangeEntry[];
  xldcWinTimeRewards: RangeEntry[];

  /** The levels by which a challenger may raise a seat. */
  meiShanAdd: number[];
  /** What it pays to take a seat. */
  meiShanWinReward: Goods[];
}

/** A seat on Mount Mei. */
export interface SeatRow {
  id: number;
  /** The title that comes with it. */
  name: number;
  /** The guardian's team. */
  monster: number;
  /** The worst rank in the arena that may challenge it. */
  condition: number;
  /** What each level adds to the team's rate. */
  attrAdd: number;
}

/** The rows of XDZD_PARA. */
export interface XdzdParams {
  /** The two contest days of a week; Monday is 1. */
  xdzdOpenDay: [[first: number, second: number]];
  /** When the first round starts. */
  xdzdOpenTime: [[hour: number, minute: number]];
  /** The seconds of a round's stages: getting ready, bets, fight. */
  xdzdStageTime: [seconds: number[]];
  /** Points for a victory, and everybody's first score. */
  xdzdVictoryPoints: number;
  xdzdInitialRatio: number;
  /** The free coins at the start of a contest. */
  xdzdGuessingFreeNumber: number;
  /** What a won bet pays, as a multiple of the stake. */
  xdzdGuessingNumber: number;
  /** The coin's item id. */
  xdzdGuessingRedPacketItem: number;
  /** The coins of a round's red packet, and for how many seconds of the bets it lies there. */
  xdzdGuessingRedPacket: number;
  xdzdGuessingRedPacketTime: number;
  /** What the coins that are left at the end are exchanged for. */
  xdzdGuessingRewards: Goods[];
  /** The number of contestants, and whether stand-ins fill the places. */
  xdzdContactsNumber: number;
  xdzdRobot: number;
  /** The items that the announcement shows. */
  xdzdRewardPreview: [items: number[]];
}

declare module '@/config/tables' {
  interface Tables {
    arenaPara: { id: keyof ArenaParams; content: unknown };
    /** The chests of a season, by the battles they take. */
    arenaReward: { id: number; num: number; reward: Goods[] };
    meiShanBase: SeatRow;
    xdzdPara: { id: keyof XdzdParams; content: unknown };
  }
}
