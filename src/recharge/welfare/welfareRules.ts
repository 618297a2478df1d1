// The welfare screens and the realm share these rules.
import '@/activities/tables/activityAccessor';
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { isSubscribed } from '../rechargeRules';
import type { RechargeData } from '../rechargeTypes';
import type { DailySign, SubscriptionRow } from './fuLiTypes';

export const signedDays = ({ day, signNum }: DailySign): number => day + Math.min(signNum, 1);
export const signRewardsOf = ({ id }: DailySign): Goods[] =>
  gxls.getter.getByIdAndName(EXlsName.DAILY_SIGN, id)?.reward ?? [];
export const doubleSignPoint = (): number => gxls.getter.getGlobalParamById('doubleSignPayMulti') ?? 0;

/** The terms on sale. The first row has the contents of all. */
export const subscriptionTerms = (): SubscriptionRow[] => getConfigByFilter(EXlsName.SUBSCRIPTION_CARD, () => true);
export const subscriptionHead = (): Goods[] =>
  gxls.getter.getByIdAndName(EXlsName.RECHARGE_PARA, 'subscriptionHead')?.content ?? [];

export const shakeLimit = (): number => gxls.getter.getGlobalParamById('yuShuLimit') ?? 0;
export const shakeCost = (made: number, count: number): Goods[] =>
  gxls.getter.getYuShuSpend(made, count).map(({ id, num }) => [id, num]);

/** The money tree's payout for a player. The bonuses are parts of 10000. */
export interface TreeTerms {
  item: number;
  base: number;
  vipBonus: number;
  subscriptionBonus: number;
  milestones: [reward: number, shakes: number][];
}

export function treeTermsOf(level: number, recharge: Partial<RechargeData>, now: number): TreeTerms {
  const row = gxls.getter.getYuShuInfo(level || 1);
  const [item = 0, base = 0] = row?.item[0] ?? [];
  return {
    item,
    base,
    vipBonus: gxls.getter.getByIdAndName(EXlsName.VIP_BASE, recharge.vip?.lv ?? 0)?.langXuanIncrease ?? 0,
    subscriptionBonus: isSubscribed(recharge.subscriptionCard, now)
      ? (subscriptionTerms()[0]?.langXuanIncrease ?? 0)
      : 0,
    milestones: row?.phasedRewards.filter(([reward]) => reward) ?? [],
  };
}

/** The gain of one shake with the multiplier `rate`, and what a subscription adds to it. */
export function shakeGain(
  { base, vipBonus, subscriptionBonus }: Pick<TreeTerms, 'base' | 'vipBonus' | 'subscriptionBonus'>,
  rate: number,
): { gain: number; extra: number } {
  return {
    gain: base * rate + Math.ceil((base * vipBonus) / 10000),
    extra: Math.ceil((base * subscriptionBonus) / 10000),
  };
}
