/*
 * Lists the discount shop's fixed tasks and works out their progress and claims from the kept
 * record.
 */
import { activityNormal } from './activityNormal';

const TASKS = [
  { id: 1, text: '登录游戏(%s/%s)', maxProgress: 1 },
  { id: 2, text: '今日累计真实充值6元(%s/%s)', maxProgress: 6 },
  { id: 3, text: '今日活跃度达到100点(%s/%s)', maxProgress: 100 },
  { id: 4, text: '今日消费30仙王玉(%s/%s)', maxProgress: 30 },
  { id: 5, text: '今日累计真实充值100元(%s/%s)', maxProgress: 100 },
];

/**
 * Hands out copies, so a caller can fill in state and progress without changing TASKS.
 */
export const getDiscountShopTaskConfig = () => TASKS.map((task) => ({ ...task, state: 0, progress: 0 }));

export function onTaskDataHandle({ id, maxProgress }: { id: number; maxProgress: number }) {
  const { rechargePrice = 0, activeNum = 0, costNum = 0, taskIds = [] } = activityNormal.offers.discountShopInfo;
  // Converts hundredths into the unit of maxProgress: a rechargePrice of 600 becomes 6, which
  // fulfils task 2 but leaves task 5 at 6 of 100.
  const paid = rechargePrice / 100;
  const progress: Partial<Record<number, number>> = { 1: 1, 2: paid, 3: activeNum, 4: costNum, 5: paid };
  return { maxProgress, curVal: progress[id] ?? 0, received: taskIds.includes(id) };
}

/** Whether one of the discount shop's tasks can be claimed. */
export const onShowRedHandle = (): boolean =>
  TASKS.map(onTaskDataHandle).some(({ curVal, maxProgress, received }) => !received && curVal >= maxProgress);
