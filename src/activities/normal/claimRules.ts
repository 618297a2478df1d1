// Whether a normal activity has something to claim. Screens, red dots and pop-ups share these rules.
import { EMgr, EXlsName, gd, getDayStartTime, getNumById, gmgr, gxls, rowsOf } from '@/game';
import { addDays } from '@/core/time/days';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { uiLink } from '@/shell/links/uiLink';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { pointMgr } from '@/shell/points/pointMgr';
import type { ListRecord } from '@/social/tasks/records/taskLists';
import { ETaskType } from '@/social/tasks/taskTypes';
import { type ConditionRow } from '../tables/activityRows';
import { sticks } from '../bossEvent/bossEventRules';
import { prayCost } from '../prayer/prayRules';
import { GIFT_ACTIVITY } from '../opening/serverGift/serverGiftRules';
import { isInBand, trialLevel } from '../trial/trialRules';
import { activityNormal } from './activityNormal';
import { EBlessingType, ESXSLTaskType, type Tracks } from './normalData';
import { SXSL_LINK } from './normalDots';

/**
 * A missing row counts as not met, so a draw round that has no row in its table shows nothing to
 * claim.
 */
const isMet = (row: ConditionRow | undefined) => !!row && pointMgr.check(row.point, row.para);
/**
 * The free track counts for everyone, the paid one only after payment. With id 3 in freeIds and
 * nothing in payedIds, the result is false while payed is false and true once it is set.
 */
const isUnclaimed = ({ payed, freeIds = [], payedIds = [] }: Tracks, id: number) =>
  !freeIds.includes(id) || (!!payed && !payedIds.includes(id));
/**
 * The last moment still counts as inside. A missing setting means 0 days.
 */
const isWithinFirstDays = (days = 0) => gd.sysTs <= addDays(serverOpenTs(), days);
const rechargeRowOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.RECHARGE, id);

// --- Star pray

/** The dot is for ten prayers at once. */
const TEN = 10;

/**
 * There are two separate reasons for the dot: an activity level that is reached but not claimed,
 * or enough of the item for ten prayers at once. The first is tested first and needs no price.
 */
function canPray(type: EBlessingType): boolean {
  const row = gxls.getter.getByIdAndName(EXlsName.STAR_PRAY, type);
  const { active = 0, receivedIds = [] } = activityNormal.getBlessingDataByType(type) ?? {};
  if (row?.activeLevel.some(([, level]) => active >= level && !receivedIds.includes(level))) return true;
  const { xingXiuDiscount } = gmgr.get(EMgr.CHONG_ZHI).getVipPrivilegeByKey(['xingXiuDiscount']);
  const [item = 0, num = 0] = prayCost(type, TEN, xingXiuDiscount) ?? [];
  // Without a known price, item and num are both 0, and a comparison of amounts alone could pass.
  // Testing item first rules that out.
  return !!item && getNumById(item) >= num;
}
export const refreshMiddleBlessingRedPoint = (): boolean => canPray(EBlessingType.MIDDLE_BLESSING);
export const refreshBigBlessingRedPoint = (): boolean => canPray(EBlessingType.BIG_BLESSING);

// --- The first days of a server

export function refreshKFCBDiscountsRedPoint(): boolean {
  const rankId = activityNormal.getkfcbInfo().id;
  const claimed = gmgr.get(EMgr.CHONG_ZHI).getRechargeKFCBData().discounts?.pay ?? [];
  return rowsOf(EXlsName.DISCOUNTS_GIFT).some((row) => {
    const pack = row.rankId === rankId && rechargeRowOf(row.pay);
    // Only packs that cost neither money nor xianYu count, so a pack on sale never lights the dot.
    // A row of another ranking, or one whose RECHARGE row is missing, makes pack falsy and drops
    // out.
    return !!pack && !pack.money && !pack.xianYu && !claimed.some(({ id }) => id === row.id);
  });
}

export function refreshKFCBStarRedPoint(): boolean {
  // The star gifts run until their own starEndTs, apart from the ranking's endTs.
  if (activityNormal.getkfcbInfo().starEndTs < gd.sysTs) return false;
  const claimed = gmgr.get(EMgr.CHONG_ZHI).getRechargeKFCBData().star?.free ?? [];
  const { star } = activityNormal.getXFCBStarData();
  return rowsOf(EXlsName.STAR_GIFT).some((row) => star >= row.star && !claimed.some(({ id }) => id === row.id));
}

export function refreshKFCBXianLiangFuliRedPoint(): boolean {
  const { id: current, records } = activityNormal.getkfcbInfo();
  const { num, receivedIds } = activityNormal.getCurKFCBActivity();
  return rowsOf(EXlsName.RANK_TASK).some(({ id, rankId, para, limit }) => {
    // The gifts are limited for the whole server. With a limit of 50 and 50 given out, the dot
    // stays off even for a player who has reached para. A task without a record counts as 0 given
    // out.
    const givenOut = records.find((record) => record.id === id)?.num ?? 0;
    return rankId === current && num >= para && !receivedIds.includes(id) && givenOut < limit;
  });
}

/** Whether the gifts of the server's first days can still be claimed. */
export const isServerGiftOpen = (): boolean => isWithinFirstDays(gxls.getter.getActivityParam().serverGiftContinue);

export function refreshNewGift(): boolean {
  const { id, rewards: [first, second] = [], remainingRewards = [] } = activityNormal.getServerGift() ?? {};
  if (!isServerGiftOpen()) return false;
  if (!gxls.getter.getByIdAndName(EXlsName.SERVER_GIFT, id)) return false;
  const isActive = gmgr.get(EMgr.REN_WU).getHuoYueVal(ETaskType.DAILY) >= GIFT_ACTIVITY;
  // The first reward is open at once, the second only with enough daily activity, and remaining
  // rewards need no activity at all. A record without a rewards list counts both as unclaimed.
  return !first || (!second && isActive) || remainingRewards.length > 0;
}

export function refreshSevenLogin(): boolean {
  const { day, receivedIds } = activityNormal.sevenLogin();
  // Compares counts, not particular days, and caps the day at 7. On day 3 with 2 claims there is
  // one left; on day 9 with 7 claims there is none, as 7 < 7 fails.
  return receivedIds.length < Math.min(day, 7);
}

export const refreshCrazyDraw = (): boolean =>
  isMet(gxls.getter.getByIdAndName(EXlsName.CRAZY_DRAW, activityNormal.crazyDraw().round));

export const refreshLimitDraw = (): boolean =>
  isWithinFirstDays(gxls.getter.getActivityParam().limitDrawContinue) &&
  isMet(gxls.getter.getByIdAndName(EXlsName.LIMIT_DRAW, activityNormal.limitDraw().round));

export function refreshOnlineReward(): boolean {
  const { receivedIds } = activityNormal.onlineReward();
  // The minutes keep their fraction, so 570,000 ms is 9.5 and doesn't yet reach a reward set at
  // 10.
  const minutes = gmgr.get(EMgr.USER).onlineMs / 60_000;
  return rowsOf(EXlsName.ONLINE_REWARD).some(({ id, time }) => time <= minutes && !receivedIds.includes(id));
}

export function refreshQMSYRedPoint(): boolean {
  const data = activityNormal.getQMSYData();
  if (gd.sysTs >= data.endTs || !uiLink.check('lyActivityQMSY')) return false;
  return rowsOf(EXlsName.QUAN_MIN_SHEN_YOU).some((row) => isMet(row) && isUnclaimed(data, row.id));
}

/** Whether one of the offer's packs can still be bought. */
export function checkHasConditionGiftOne(id: number): boolean {
  const packs = gxls.getter.xlxItem2Array(gxls.getter.getByIdAndName(EXlsName.CONDITION_GIFT, id)?.pay);
  // One pack below its limit is enough. A pack bought once with a limit of 1 is used up, and one
  // without a RECHARGE row has a limit of 0 and can't count.
  return packs.some(
    (pack) => gmgr.get(EMgr.CHONG_ZHI).getRecordInfoByPayId(pack).num < (rechargeRowOf(pack)?.limit ?? 0),
  );
}

/**
 * The time is tested again here because an expired offer stays in the list until
 * refreshConditionGift next filters it.
 */
export const checkHasConditionGift = (): boolean =>
  activityNormal
    .getConditionGift()
    .some(({ id, refreshTs = 0 }) => refreshTs > gd.sysTs && checkHasConditionGiftOne(id));

// --- The monthly trial

export function refreshSXSLRewardsRedPoints(): boolean {
  const data = activityNormal.getSXSLData();
  if (!data || !uiLink.checkLink(SXSL_LINK)) return false;
  // Both sides go through trialLevel, so levels are compared and not the raw points.
  return rowsOf(EXlsName.SXSL_REWARD).some(
    ({ id, para }) => trialLevel(data.jf) >= trialLevel(para) && isUnclaimed(data, id),
  );
}

/** The tasks of a cycle that are meant for the player's level; none in the trial's last days, when they are closed. */
export function trialTasksOf(cycle: ESXSLTaskType): ListRecord[] {
  if (gmgr.get(EMgr.ACTIVITY).getSXSLRotateInfo().monthlyEndTs <= gd.sysTs) return [];
  const { curLv } = activityNormal.getSXSLTaskByType(cycle);
  return gmgr
    .get(EMgr.REN_WU)
    .getRWItems(ETaskType.SXSL)
    .filter(({ taskType, levelType = 0 }) => taskType === cycle && isInBand({ levelType }, curLv));
}

export const refreshSXSLTasksRedPointsByType = (cycle: ESXSLTaskType): boolean =>
  trialTasksOf(cycle).some(({ status }) => status === EReceiveStatus.FINISHED);

export const refreshSXSLTasksRedPoints = (): boolean =>
  [ESXSLTaskType.DAILY, ESXSLTaskType.WEEKLY, ESXSLTaskType.MONTHLY].some(refreshSXSLTasksRedPointsByType);

export const refreshSXSLRedPoint = (): boolean => refreshSXSLRewardsRedPoints() || refreshSXSLTasksRedPoints();

// --- The boss event

export function refreshSYXSRedPointChallengeTask(): boolean {
  const { dailyMaxHarm, maxHarm, receivedIds, fightTs } = activityNormal.getSYXSData();
  // The day's best harm may still be that of an earlier day, so type 1 tasks also need a challenge
  // today. After 5000 harm yesterday, a type 1 task of 3000 is not claimable, while one of another
  // type is, by maxHarm.
  const foughtToday = getDayStartTime(fightTs) === getDayStartTime(gd.sysTs);
  return rowsOf(EXlsName.SYXS_TASK).some(
    ({ id, type, para }) =>
      !receivedIds.includes(id) && (type === 1 ? foughtToday && dailyMaxHarm >= para : maxHarm >= para),
  );
}

export function refreshSYXSClaimTask(): boolean {
  const { claimReceivedIds, isClaim } = activityNormal.getSYXSData();
  const rows = rowsOf(EXlsName.SYXS_CLAIM);
  if (rows.some((row) => isMet(row) && !claimReceivedIds.includes(row.id))) return true;
  // Once all rows are met there is one more claim, tracked by isClaim. The length test is needed
  // because every() is true for an empty table.
  return rows.length > 0 && rows.every(isMet) && !isClaim;
}

export function refreshSYXSDrawLotsRedPoints(): boolean {
  const { endTs, num } = activityNormal.getTurnTableData();
  // The price depends on how many sticks are drawn already. A price of 0 is a free draw and needs
  // no item, and after the last stick there is nothing left to draw.
  const cost = activityNormal.getSpendDataByNum(num);
  return gd.sysTs < endTs && num < sticks().length && (!cost.num || getNumById(cost.id) >= cost.num);
}
