import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import type { HuntRecord } from '@/modes/miniGames/hunt/huntTypes';
import type { YunYouRecord } from '@/modes/miniGames/yunYou/yunYouTypes';
import type { ServerPoints } from '@/shell/points/pointData';

export enum EBlessingType {
  NONE = 0,
  MIDDLE_BLESSING = 1,
  BIG_BLESSING = 2,
}

/** The two round-based draws. */
export enum DrawType {
  crazy = 0,
  limit = 1,
}

export enum ESXSLTaskType {
  DAILY = 1,
  WEEKLY = 2,
  MONTHLY = 3,
}

/** The growth system that the current new-server ranking compares. */
export enum EKFCBType {
  CARD = 1,
  WEAPON = 2,
  GU_YU = 3,
  XI_RANG = 4,
  SHEN_QI = 5,
  XIAN_SHU = 6,
  LING_BAO = 7,
  FA_QI = 8,
  GOU_YU = 9,
}

/** The parts of the `kfcb` record, in the order of `EKFCBType`. */
export const KFCB_PARTS = [
  'card',
  'weapon',
  'guYu',
  'xiRang',
  'shenQi',
  'xianShu',
  'lingBao',
  'faQi',
  'gouYu',
] as const;
export type KfcbParts = Record<(typeof KFCB_PARTS)[number], Claims & { num?: number }>;

export interface Claims {
  receivedIds?: number[];
}

/** An activity's own counts for its tasks, and which of those are claimed. */
export interface TaskLine extends Claims {
  keyValue?: Record<string, number>;
  curLv?: number;
}

export interface WishRecord {
  /** The item of the chosen wish. */
  id?: number;
  /** Draws counted towards the guarantee. */
  curNum?: number;
  /** Today's free draws and those paid with jade, and when they return. */
  free?: number;
  buy?: number;
  refreshTs?: number;
  /** The jigsaw's tasks, its uncovered pieces and its claimed stages. */
  pinTu?: TaskLine & { pieces?: number[]; rankIds?: number[] };
}

export interface PointTasks {
  task?: Claims;
  point?: ServerPoints;
}

export interface Blessing extends Claims {
  id?: number;
  /** An entry's `num` is 0 once it is drawn. */
  items?: { id: number; num: number; weight: number }[];
  active?: number;
  freeEndTs?: number;
  num?: number;
  refreshSpend?: number;
}

export interface ElementDraw {
  round: number;
  wind: number[];
  fire: number[];
  water: number[];
  soil: number[];
}

export interface SyxsData {
  endTs: number;
  /** The time of the last challenge. */
  fightTs: number;
  maxHarm: number;
  dailyMaxHarm: number;
  receivedIds: number[];
  claimReceivedIds: number[];
  isClaim: boolean;
  gift: number[];
}

/** A free and a paid track of rewards. */
export interface Tracks {
  payed?: boolean;
  freeIds?: number[];
  payedIds?: number[];
}

/** An offer that expires at `refreshTs`; `id` is its CONDITION_GIFT row. */
export interface ConditionGift {
  id: number;
  refreshTs?: number;
}

export type ExchangeLine = 'dispatch' | 'huanJing' | 'lxys' | 'shenYou';

/** The player's record of each normal activity. Other systems, such as welfare, add their keys by declaration merging. */
export interface NormalActivityData {
  yunYou?: YunYouRecord;
  xb?: HuntRecord;
  xinYuan?: WishRecord;
  sxsl?: Tracks & { daily?: TaskLine; weekly?: TaskLine; monthly?: TaskLine; jf?: number; buyCount?: number };
  syxs?: Partial<SyxsData>;
  turntable?: Claims & { endTs?: number; num?: number };
  qmsy?: Tracks & { endTs?: number };
  lunHuiDian?: PointTasks & { count?: number };
  yunShi?: PointTasks & { stage?: Claims; totalCount?: number; leftCount?: number; luckIds?: Record<string, number> };
  /** `free` and `currency` count today's draws; `curNum` counts towards the guaranteed reward. */
  drawXiRang?: { free?: number; currency?: number; curNum?: number; upList?: number[] };
  /** `records` tells how many of each limited gift the server has given out. Only queries bring it. */
  kfcb?: Partial<KfcbParts> & {
    star?: { cardId?: number; star?: number };
    records?: { id?: number; num?: number }[];
  };
  crazyDraw?: Partial<ElementDraw>;
  limitDraw?: Partial<ElementDraw>;
  sevenLogin?: Claims & { day?: number };
  onlineReward?: Claims;
  starPray?: Partial<Record<EBlessingType, Blessing>>;
  xshd?: Partial<Record<ExchangeLine, TaskLine>>;
  guildBattle?: PointTasks & {
    count?: number;
    lastTs?: number;
    jf?: number;
    winCount?: number;
    challengeCount?: number;
    /** The run against the matched sect: what is left of energy and health, who has fallen, and the buffs. */
    energy?: number;
    hpPer?: number;
    died?: string[];
    idx?: number[];
  };
  conditionGift?: { conditionGiftInfos?: ConditionGift[] };
  /** Today's summons, and the gifts claimed for them. */
  infiniteCall?: Claims & { num?: number };
  /** `rewards` tells whether the stage's first and second reward are claimed. */
  serverGift?: { id?: number; rewards?: boolean[]; remainingRewards?: GoodsItem[]; daily?: number };
}

/** Adds ids to a list of claims. The server's push may have brought them already. */
export const withIds = (claimed: readonly number[] = [], ids: readonly number[] = []): number[] => [
  ...new Set([...claimed, ...ids]),
];
