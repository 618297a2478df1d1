// The four themes of the limited exchange. Each is tied to a system, whose use its tasks and its ranking count.
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EShopId } from '@/core/constants/shops';
import { EPointKey } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import type { ExchangeLine } from '../normal/normalData';

/** A theme's tables. Its id is that of the rotation. */
export interface XshdRow {
  id: number;
  shopId: EShopId;
  /** The first list has the shop's highlights. */
  reward: number[][];
  /** The item that the shop takes. */
  propId: number;
  /** The model of the large figure on the page of tasks. */
  lihui: string;
  task: ETaskType;
}

declare module '@/config/tables' {
  interface Tables {
    xshd: XshdRow;
  }
}
declare module '../tables/parameterAccessor' {
  interface ActivityParams {
    /** What the themes grant: quick travels, cheaper dispatches in parts of 10000, and runs of resource dungeons. */
    xshdCommonFree?: number;
    xshdSeniorFree?: number;
    xshdTaskSpends?: number;
    resourcesCommonFree?: number;
    resourcesSeniorFree?: number;
  }
}

export interface Theme {
  /** The part of the player's record that belongs to it. */
  line: ExchangeLine;
  /** What its ranking counts. */
  point: EPointKey;
  shopId: EShopId;
  task: ETaskType;
  /** The links, and the money bars of the two pages. */
  page: number;
  pageBar: number;
  tasks: number;
  tasksBar: number;
  shop: number;
  ranking: number;
  rankingType: ERankingType;
  mail: ELogId;
}

const theme = (id: number, line: ExchangeLine, point: EPointKey, rankingType: ERankingType, mail: ELogId): Theme => ({
  line,
  point,
  rankingType,
  mail,
  shopId: EShopId.XSHD1 + id - 1,
  task: ETaskType.XSHD_SHEN_YOU + id - 1,
  page: 3079 + id,
  pageBar: 69 + id,
  tasks: 3083 + id,
  tasksBar: 73 + id,
  shop: 3087 + id,
  ranking: 2055 + id,
});

/** By the rotation's id, from 1. */
export const exchangeThemes: Partial<Record<number, Theme>> = {
  1: theme(1, 'shenYou', EPointKey.SHEN_YOU_NUM, ERankingType.XSHD_SHEN_YOU, ELogId.MAIL_XSHD_SHEN_YOU),
  2: theme(2, 'lxys', EPointKey.LXYS_NUM, ERankingType.XSHD_LXYS, ELogId.MAIL_XSHD_LXYS),
  3: theme(3, 'dispatch', EPointKey.DISPATCH_TASK_NUM, ERankingType.XSHD_DISPATCH, ELogId.MAIL_XSHD_DISPATCH),
  4: theme(4, 'huanJing', EPointKey.RESOURCE, ERankingType.XSHD_HUAN_JING, ELogId.MAIL_XSHD_HUAN_JING),
};

export interface RewardBand {
  /** The last rank, and the first one if the band covers several; else 0. */
  rank: number;
  preRank: number;
  reward: number;
}

/** The bands of a ranking mail, as its preview lists them. */
export function rewardBandsOf(
  pairs: readonly (readonly [reward: number, rank: number, ...rest: number[]])[],
): RewardBand[] {
  let first = 1;
  return pairs.flatMap(([reward, rank]) => {
    const preRank = rank > first ? first : 0;
    first = rank + 1;
    return rank && reward ? [{ rank, preRank, reward }] : [];
  });
}
