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

/** By the rotation's id, from 1. */
export const exchangeThemes: Partial<Record<number, Theme>> = {
  1: {
    line: 'shenYou',
    point: EPointKey.SHEN_YOU_NUM,
    shopId: EShopId.XSHD1,
    task: ETaskType.XSHD_SHEN_YOU,
    page: 3080,
    pageBar: 70,
    tasks: 3084,
    tasksBar: 74,
    shop: 3088,
    ranking: 2056,
    rankingType: ERankingType.XSHD_SHEN_YOU,
    mail: ELogId.MAIL_XSHD_SHEN_YOU,
  },
  2: {
    line: 'lxys',
    point: EPointKey.LXYS_NUM,
    shopId: EShopId.XSHD2,
    task: ETaskType.XSHD_LXYS,
    page: 3081,
    pageBar: 71,
    tasks: 3085,
    tasksBar: 75,
    shop: 3089,
    ranking: 2057,
    rankingType: ERankingType.XSHD_LXYS,
    mail: ELogId.MAIL_XSHD_LXYS,
  },
  3: {
    line: 'dispatch',
    point: EPointKey.DISPATCH_TASK_NUM,
    shopId: EShopId.XSHD3,
    task: ETaskType.XSHD_DISPATCH,
    page: 3082,
    pageBar: 72,
    tasks: 3086,
    tasksBar: 76,
    shop: 3090,
    ranking: 2058,
    rankingType: ERankingType.XSHD_DISPATCH,
    mail: ELogId.MAIL_XSHD_DISPATCH,
  },
  4: {
    line: 'huanJing',
    point: EPointKey.RESOURCE,
    shopId: EShopId.XSHD4,
    task: ETaskType.XSHD_HUAN_JING,
    page: 3083,
    pageBar: 73,
    tasks: 3087,
    tasksBar: 77,
    shop: 3091,
    ranking: 2059,
    rankingType: ERankingType.XSHD_HUAN_JING,
    mail: ELogId.MAIL_XSHD_HUAN_JING,
  },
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
