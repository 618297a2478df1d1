// The race of a new server: nine kinds of growth take turns, and each has its ranking, its gifts and its packs.
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { EKFCBType } from '../normal/normalData';
import type { RankTaskRow } from '../tables/activityRows';

declare module '../tables/activityRows' {
  interface RankTaskRow {
    txtDesc: number;
    reward: number;
    /** Where the player raises the value. */
    link: number;
  }
  interface StarGiftRow {
    /** The RECHARGE row of the paid gift. */
    pay: number;
    /** GLOBAL_REWARD ids. */
    commonReward: number;
    payReward: number;
  }
}
declare module '../tables/parameterAccessor' {
  interface ActivityParams {
    /** The items of the cards that the star gifts can be chosen for. */
    starGiftChooseShenMo?: number[][];
    /** The STAR_GIFT row whose paid gift holds the chosen card, and how many of it. */
    starGiftSpecial?: [gift: number, num: number][];
  }
}

export interface XFCBConfig {
  /** The place of the kind's names in the lists of titles and of score columns. */
  index: number;
  rankType: ERankingType;
  /** The TXT_LOG row of the mail that pays for the places. */
  reward: number;
}

const RANKINGS: Record<EKFCBType, ERankingType> = {
  [EKFCBType.CARD]: ERankingType.KFCB_CARD,
  [EKFCBType.WEAPON]: ERankingType.KFCB_WEAPON,
  [EKFCBType.GU_YU]: ERankingType.KFCB_GU_YU,
  [EKFCBType.XI_RANG]: ERankingType.KFCB_XI_RANG,
  [EKFCBType.SHEN_QI]: ERankingType.KFCB_SHEN_QI,
  [EKFCBType.XIAN_SHU]: ERankingType.KFCB_XIAN_SHU,
  [EKFCBType.LING_BAO]: ERankingType.KFCB_LING_BAO,
  [EKFCBType.FA_QI]: ERankingType.KFCB_FA_QI,
  [EKFCBType.GOU_YU]: ERankingType.KFCB_GOU_YU,
};

export const XFCBConfigInfo: Partial<Record<number, XFCBConfig>> = Object.fromEntries(
  Object.entries(RANKINGS).map(([kind, rankType]) => [
    kind,
    { index: Number(kind) - 1, rankType, reward: 2_604_000 + Number(kind) },
  ]),
);

/** The limited gifts of a kind, the easiest first. */
export const giftsOf = (kind: number): RankTaskRow[] =>
  rowsOf(EXlsName.RANK_TASK).filter(({ rankId }) => rankId === kind);

export const RACE_LINK = 8606;
