// The states of a pass's tiers, which the pages show and the realm pays by.
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { BattlePassRewardRow, BattlePassRow } from '../rechargeRows';
import { type BattlePass, EPayStatus } from '../rechargeTypes';

export enum EPassTierState {
  UNFINISHED,
  /** Reached, but neither track is open. */
  FINISHED,
  /** The free reward can be claimed; the paid track is not bought. */
  COMMON,
  /** The free reward is claimed. The paid one can be claimed, or waits for the purchase. */
  PAY,
  /** Both rewards can be claimed. */
  NOCOMMON,
  RECEIVED,
}

const { UNFINISHED, FINISHED, COMMON, PAY, NOCOMMON, RECEIVED } = EPassTierState;

export const rewardsOfPass = (passId: number): BattlePassRewardRow[] =>
  getConfigByFilter(EXlsName.BATTLE_PASS_REWARD, (row) => row.passId === passId);

export function getTaskState(
  pass: Pick<BattlePassRow, 'common'>,
  { common, pay }: BattlePass,
  tierId: number,
  isReached: boolean,
): EPassTierState {
  if (!isReached) return UNFINISHED;
  const hasFreeReward = common?.receivedIds.includes(tierId);
  if (pay?.status === EPayStatus.BUY)
    return pay.receivedIds.includes(tierId) ? RECEIVED : hasFreeReward ? PAY : NOCOMMON;
  if (pass.common && common?.status !== EPayStatus.BUY) return FINISHED;
  return hasFreeReward ? PAY : COMMON;
}

export const isFreeDue = (state: EPassTierState): boolean => state === COMMON || state === NOCOMMON;
export const isPaidDue = (state: EPassTierState, isBought: boolean): boolean =>
  isBought && (state === PAY || state === NOCOMMON);
export const isClaimable = (state: EPassTierState, isBought: boolean): boolean =>
  isFreeDue(state) || isPaidDue(state, isBought);
