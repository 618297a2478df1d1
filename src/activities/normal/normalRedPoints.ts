import { EMgr, EXlsName, getServerOpenDay, gmgr, gxls, hasEnoughSpends, rowsOf } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { goodsOnSale } from '@/items/shop/shopTerms';
import { EShopId, EShopItemLimitType, EShopType } from '@/items/shop/shopTypes';
import type { RechargeRow } from '@/recharge/rechargeRows';
import { uiLink } from '@/shell/links/uiLink';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { addRedPointRules, addTimedRedPointRules } from '@/shell/redPoints/redPointRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import type { Rotation } from '../activityTypes';
import { activityNormal } from './activityNormal';
import * as rules from './claimRules';
import type { PointTasks } from './normalData';
import { getPointTaskProgress } from './taskLines';

const LUN_HUI_LINK = 3163;
const YUN_SHI_TASK_LINK = 3168;
const YUN_SHI_SHOP_LINK = 3169;

interface GiftWeek {
  firstDay: number;
  closeDay: number;
  taskType: ETaskType;
  chests?: readonly (readonly number[])[];
  shopId: EShopId;
}

/** Whether a week of the new-server gift has a finished task, an earned chest or a free good. */
function hasWeekGift({ firstDay, closeDay, taskType, chests = [], shopId }: GiftWeek): boolean {
  const today = getServerOpenDay(serverOpenTs());
  if (today < firstDay || today > closeDay) return false;
  const tasks = gmgr.get(EMgr.REN_WU);
  const dayOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.TASK_TABLE, id)?.day ?? 0;
  if (tasks.getRWItems(taskType).some(({ id, status }) => status === EReceiveStatus.FINISHED && dayOf(id) <= today))
    return true;
  if (chests.some(([needed]) => needed <= tasks.getHuoYueVal(taskType) && !tasks.getRankIds(taskType).includes(needed)))
    return true;
  const shop = gmgr.get(EMgr.SHANG_HUI).getShopItem(EShopType.ACTIVITY, shopId);
  return goodsOnSale(shop).some(({ row }) => {
    const [, day = 0] = row.limit?.find(([kind]) => kind === EShopItemLimitType.SERVER_DAY) ?? [];
    const bought = shop.buyItems?.find(({ id }) => id === row.id)?.num ?? 0;
    return !row.price && bought < (row.maxNum ?? 0) && firstDay <= day && day <= today;
  });
}

const hasPointTask = (link: number, rotationId: number, record: PointTasks | undefined) =>
  uiLink.checkLink(link) &&
  rowsOf(EXlsName.MINI_ACT_POINT_TASK).some(
    ({ id, type, point, para }) =>
      type === rotationId && getPointTaskProgress(record, point) >= para && !record?.task?.receivedIds?.includes(id),
  );

const isFree = ({ money, xianYu }: RechargeRow) => !money && !xianYu;
const isPayable = ({ money, xianYu }: RechargeRow) => (xianYu ? hasEnoughSpends(xianYu, false) : !money);

/** Whether a shop of fortunes or of the hall has such a pack left. */
function hasPack(link: number, { id }: Rotation, isWanted: (pack: RechargeRow) => boolean): boolean {
  if (!id || !uiLink.checkLink(link)) return false;
  return rowsOf(EXlsName.MINI_ACT_RECHARGE).some(({ type, rechargeId }) => {
    const pack = type === id && gxls.getter.getByIdAndName(EXlsName.RECHARGE, rechargeId);
    if (!pack || gmgr.get(EMgr.CHONG_ZHI).getRecordInfoByPayId(rechargeId).num >= (pack.limit ?? 0)) return false;
    return isWanted(pack);
  });
}

addRedPointRules({
  lyNewSeverGift_seven() {
    const { sevenDayCloseTime: closeDay = 7, sevenDayProgressReward: chests } = gxls.getter.getActivityParam();
    return hasWeekGift({ firstDay: 1, closeDay, chests, taskType: ETaskType.SEVEN_DAY, shopId: EShopId.HD2 });
  },
  lyNewSeverGift_fourteen() {
    const { fourteenDayCloseTime: closeDay = 14, fourteenDayProgressReward: chests } = gxls.getter.getActivityParam();
    return hasWeekGift({ firstDay: 8, closeDay, chests, taskType: ETaskType.FOURTEEN_DAY, shopId: EShopId.HD3 });
  },
  lyLunHuiDianMain_gift: () =>
    hasPointTask(LUN_HUI_LINK, gmgr.get(EMgr.ACTIVITY).getLunHuiDianRotateInfo().id, activityNormal.getLunHuiDian()),
  lyDFMain_lyYunShiMain_task: () =>
    hasPointTask(YUN_SHI_TASK_LINK, gmgr.get(EMgr.ACTIVITY).getYunShiRotateInfo().id, activityNormal.getYunShi()),
  lyDFMain_lyYunShiMain_shop: () =>
    hasPack(YUN_SHI_SHOP_LINK, gmgr.get(EMgr.ACTIVITY).getYunShiRotateInfo(), isPayable),
  lyLunHuiDianMain_shop: () => hasPack(LUN_HUI_LINK, gmgr.get(EMgr.ACTIVITY).getLunHuiDianRotateInfo(), isFree),
  lyWJMain_lyActivityQMSY: rules.refreshQMSYRedPoint,
  lyXSSevenLogin: rules.refreshSevenLogin,
  lyXSCrazyDraw: rules.refreshCrazyDraw,
  lyDFMain_lyActivities_pfActivitiesFuYuan_lyXSCrazyDraw: rules.refreshCrazyDraw,
  lyDFMain_lyActivities_pfActivitiesFuYuan_lyActivitySXSL: rules.refreshSXSLRedPoint,
  lyActivityXFCB_pfXinFuTeHui: rules.refreshKFCBDiscountsRedPoint,
  lyActivityXFCB_pfXianShiShengXing: rules.refreshKFCBStarRedPoint,
  lyActivityXFCB_pfXianLiangFuLi: rules.refreshKFCBXianLiangFuliRedPoint,
  lyActivitySYXSEnter: () =>
    rules.refreshSYXSRedPointChallengeTask() || rules.refreshSYXSClaimTask() || rules.refreshSYXSDrawLotsRedPoints(),
});

addTimedRedPointRules({ lyXSOnlineReward: rules.refreshOnlineReward });
