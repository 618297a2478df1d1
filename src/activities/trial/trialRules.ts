// The monthly trial's rules, which the client and the realm share.
import type { RangeEntry } from '@/config/accessors/goodsAccessor';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { TrialTaskRow } from '@/social/tasks/taskRows';

declare module '../tables/parameterAccessor' {
  interface SxslParams {
    /** The item and its amount that buy one point. */
    sxslBuyItem: Goods[];
    /** How many points can be bought in one trial. */
    sxslBuyItemLimit: number;
    /** The RECHARGE row that opens the paid track. */
    sxslPay: number;
  }
}
declare module '../tables/activityRows' {
  interface SxslRewardRow {
    commonReward: number;
    payReward: number;
  }
}

/** The item that stands for the trial's points in rewards. It never lies in the bag. */
export const TRIAL_POINT = 237;

/** The most points that one purchase can bring. */
export const MOST_POINTS_AT_ONCE = 100;

/** The tasks' bands, each with the highest player level to which it applies. */
export const LEVEL_BANDS: RangeEntry[] = [
  [1, 69],
  [2, 999],
];

const perLevel = () => gxls.getter.getSxslPara().sxslLevelNum ?? 1;

/** The points up to the last level. Further ones earn nothing. */
export const pointsToGo = (points = 0): number =>
  Math.max(0, ...rowsOf(EXlsName.SXSL_REWARD).map(({ para }) => para - points));

export const trialLevel = (points = 0): number => Math.floor(points / perLevel());

/** The points of the level that is under way, and how many it needs. */
export const levelProgress = (points = 0): { cur: number; total: number } => ({
  cur: points % perLevel(),
  total: perLevel(),
});

/** A player who was at level `lv` when the day, week or trial began has the tasks of that level's band until it ends. */
export const isInBand = ({ levelType }: Pick<TrialTaskRow, 'levelType'>, lv = 1): boolean =>
  gxls.getter.getItemByRange(gxls.getter.getSxslPara().sxslLevelType, Math.max(1, lv))?.[0] === levelType;

export const rewardOfTask = ({ expNum }: Pick<TrialTaskRow, 'expNum'>): Goods[] => [[TRIAL_POINT, expNum]];
