import type { Goods } from '@/config/tables';
import { ERankingType } from '@/core/constants/rankings';
import type { Profile } from '@/player/profile';

/** The rank in the own row of a player or sect that isn't on the list. */
export const NOT_RANKED = -1;

export interface RankRow {
  /** Counted from 1. */
  rank: number;
  /** Its meaning depends on the type: a power, a level, a floor, points. */
  score: number;
  userInfo?: Profile;
  /** Likes received, the card that card rankings show, and whatever else a mode adds. */
  data?: { like?: number; card?: { id: number; lv: number; star: number }; score?: number; [more: string]: unknown };
  /** The sect, in sect rankings. */
  jm?: { id: number; name: string; icon: number; sid: number; mengZhuName: string };
}

/** One page of one ranking. */
export interface RankBlock {
  type: ERankingType;
  ranking?: RankRow[];
  myRankData?: RankRow;
  myJmRankData?: RankRow;
  /** Set for a ranking that the server doesn't run. */
  isClosed?: boolean;
}

/** The player's own record of each ranking, by `rankingKeyOf`. */
export type OwnRankings = Record<
  string,
  {
    /** The players who got a like today. */
    likeList?: string[];
    /** The achievements whose reward has been claimed. */
    achieveIds?: number[];
  }
>;

/** The type's name in lower camel case, such as "mainTask"; empty for an unknown type. */
export const rankingKeyOf = (type: ERankingType): string =>
  (ERankingType[type] ?? '').toLowerCase().replaceAll(/_(.)/g, (_, letter: string) => letter.toUpperCase());

/** Rankings without likes. */
export const rankWithoutDianZan: readonly ERankingType[] = [
  ERankingType.JM_DC,
  ERankingType.XSHD_DISPATCH,
  ERankingType.XSHD_HUAN_JING,
  ERankingType.XSHD_LXYS,
  ERankingType.XSHD_SHEN_YOU,
  ERankingType.JZJX,
];

declare module '@/net/loginData' {
  interface LoginData {
    ranking: OwnRankings;
  }
}
declare module '@/config/tables' {
  interface GlobalParams {
    /** Likes that a player may give on one ranking in a day. */
    rankingLikeNum: number;
    rankingLikeReward: Goods[];
  }
}
