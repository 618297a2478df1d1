// A pass of an activity: every day opens a tier with a free and a paid reward. The client and the realm share the rules.
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { daysBetween } from '@/core/time/days';
import { type EPassTierState, getTaskState, isClaimable } from '@/recharge/passes/passRules';
import type { BattlePassRewardRow } from '@/recharge/rechargeRows';
import { EPayStatus } from '@/recharge/rechargeTypes';
import type { TemplatePass } from '../template/templateTypes';

/** The day of an activity. The one on which it begins is the first. */
export const activityDay = (startTs: number, now: number): number => daysBetween(startTs, now) + 1;

/** The tiers with these ids, in their order. */
export const tiersOfDayPass = (ids: readonly number[]): BattlePassRewardRow[] =>
  ids.flatMap((id) => gxls.getter.getByIdAndName(EXlsName.BATTLE_PASS_REWARD, id) ?? []);

/** A tier's state on a day; its `para` is the day from which it can be claimed. */
export function dayTierState(
  { id, para }: Pick<BattlePassRewardRow, 'id' | 'para'>,
  { isPay, freeReceivedIds = [], payReceivedIds = [] }: TemplatePass,
  day: number,
): EPassTierState {
  const common = { status: EPayStatus.BUY, receivedIds: freeReceivedIds };
  const pay = { status: isPay ? EPayStatus.BUY : EPayStatus.NONE, receivedIds: payReceivedIds };
  return getTaskState({}, { common, pay }, id, para <= day);
}

export const isDayPassDue = (
  tiers: readonly Pick<BattlePassRewardRow, 'id' | 'para'>[],
  token: TemplatePass,
  day: number,
): boolean => tiers.some((tier) => isClaimable(dayTierState(tier, token, day), !!token.isPay));
