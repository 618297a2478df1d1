// The gifts of a server's first two weeks, for the client, the realm and the content.
import { ETaskType } from '@/social/tasks/taskTypes';
import { EShopId } from '@/core/constants/shops';

export const FORTNIGHT = 14;

export const weeks = [
  { firstDay: 1, taskType: ETaskType.SEVEN_DAY, shopId: EShopId.HD2, chests: 'sevenDayProgressReward' },
  { firstDay: 8, taskType: ETaskType.FOURTEEN_DAY, shopId: EShopId.HD3, chests: 'fourteenDayProgressReward' },
] as const;

export type GiftWeek = (typeof weeks)[number];
