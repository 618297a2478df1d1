/*
 * Joins the tier rows of a pass with the player's record and points to give each tier its state,
 * and sums up paid rewards. After a claim, the same states decide which paid rewards to advertise
 * to a player without the paid track.
 */
import { EXlsName, type Goods, goodsOf, gui, gxls, type RewardItem, showRewardsByLY } from '@/game';
import { pointMgr } from '@/shell/points/pointMgr';
import type { BattlePassRewardRow, BattlePassRow } from '../rechargeRows';
import type { RechargeStore } from '../rechargeStore';
import { EPassTierState, getTaskState, rewardsOfPass } from './passRules';

export function tiersOf(data: RechargeStore, pass: BattlePassRow) {
  // A pass without a record counts as one with nothing bought or received.
  const record = data.getBattlePassInfoById(pass.id) ?? {};
  return rewardsOfPass(pass.id).map((tier) => ({
    ...tier,
    state: getTaskState(pass, record, tier.id, pointMgr.check(pass.point, tier.para)),
  }));
}

export const paidGoodsOf = (tiers: readonly BattlePassRewardRow[]): Goods[] =>
  gxls.getter.addXlsGoods(tiers.flatMap(({ payReward }) => goodsOf(payReward)));

/** Shows what a claim has paid. A player without the paid track is also shown what it would have added. */
export function showPassClaim(data: RechargeStore, passId = 0, reward: Partial<RewardItem>[] = []): void {
  const pass = gxls.getter.getByIdAndName(EXlsName.BATTLE_PASS, passId);
  if (!pass || data.getBattlePassStateById(passId)) return showRewardsByLY(reward);
  // Tiers whose free reward was claimed earlier count too, so the total covers the whole pass up
  // to now, not just this claim.
  const reached = tiersOf(data, pass).filter(({ state }) => state !== EPassTierState.UNFINISHED);
  gui.openLayer('lyBattlePassReward', {
    passId,
    payId: pass.pay,
    reward: reward.map(({ id = 0, num = 0, ...rest }) => ({ ...rest, id, num })),
    total: paidGoodsOf(reached).map(([id, num]) => ({ id, num })),
  });
}
