/** What the pages of point tasks and of packs (`src/activities/kit`) show for a part of a template activity. */
import { EMgr, EXlsName, getTxt, gmgr, goodsOf, isItemsEnough, receiveStatus, sprintf } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { rechargeRow } from '@/recharge/rechargeRules';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { pointMgr } from '@/shell/points/pointMgr';
import type { Pack } from '../kit/packs';
import type { PointTask } from '../kit/pointTasks';
import type { TemplatePointTaskRow } from '../tables/activityRows';
import { contentsOf, partRow, pointTasksIn, pointValueIn } from './templateRules';

const records = () => gmgr.get(EMgr.TEMPLATEACTIVITY);

/** A task without a point counts the draws from the activity's pool. */
function progressOf(activityId: number, { point }: TemplatePointTaskRow): number {
  const info = records().getActivityInfoByActivityId(activityId);
  return point ? pointValueIn(info, point) : (info.lottery?.count ?? 0);
}

/** What a task asks for. */
export function taskTextOf({ txtDesc, point, para }: TemplatePointTaskRow): string {
  const text = getTxt(EXlsName.TXT_DESC, txtDesc, 'desc');
  return text ? sprintf(text, para) : pointMgr.getPointTxtByType(point, para);
}

/** The tasks of a part that the player claims. */
export function tasksOfPart(activityId: number, subId: number): PointTask[] {
  const received = records().getReceivedIdsPointTask(activityId);
  return pointTasksIn(partRow(subId)).map((task) => {
    const { id, para, point, itemReward, link } = task;
    const cur = progressOf(activityId, task);
    return {
      id,
      cur,
      total: para,
      status: receiveStatus(cur, para, received.includes(id)),
      text: taskTextOf(task),
      rewards: goodsOf(itemReward),
      link: link ?? pointMgr.linkOf(point),
    };
  });
}

/** For red dots: whether a task of the part can be claimed. */
export const hasTaskToClaim = (activityId: number, subId: number): boolean =>
  tasksOfPart(activityId, subId).some(({ status }) => status === EReceiveStatus.FINISHED);

/** The packs of a part. They are bought for the activity, which counts them itself. */
export const packsOfPart = (activityId: number, subId: number): Pack[] =>
  contentsOf(partRow(subId))
    .map((pay) => ({ pay, giftId: activityId, bought: records().getRecordInfoByPayId(activityId, pay).num }))
    .sort((a, b) => (rechargeRow(a.pay)?.money ?? 0) - (rechargeRow(b.pay)?.money ?? 0));

/** For red dots: whether the part has a pack that the player can have without money, or even for nothing. */
export const hasFreePack = (activityId: number, subId: number, forNothing = false): boolean =>
  packsOfPart(activityId, subId).some(({ pay, bought = 0 }) => {
    const { money, xianYu = [], limitType = ELimitTimeType.NONE, limit = 1 } = rechargeRow(pay) ?? { money: 1 };
    if (money || (forNothing && xianYu.length)) return false;
    return isItemsEnough(xianYu) && (limitType === ELimitTimeType.NONE || bought < limit);
  });
