// Prices and conditions that the client shows and the realm applies.
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { addDays, daysBetween, getDayStartTime, getWeekStartTime } from '@/core/time/days';
import type { PerkOptions } from '@/battle/attributes/growthOptions';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import type { DailyDealRow, RechargeRow, ShopItemRow } from './rechargeRows';
import {
  ELimitTimeType,
  EPayStatus,
  EShopItemType,
  type MonthCard,
  type Privilege,
  type PurchaseRecords,
  type RechargeData,
} from './rechargeTypes';

/** The pack whose first purchase of a day is cheaper. */
export const DAILY_DISCOUNT = { id: 4402, first: 18, later: 30 } as const;
/** These rows of the discount shop sell at a hundredth of their `money`. */
const DISCOUNT_SHOP = { first: 40101, last: 40109 } as const;
/** The voucher that events give away. It is spent before the one that money buys. */
export const GIFT_VOUCHER = 2243;

export const rechargeRow = (id: number | undefined): RechargeRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.RECHARGE, id);

/** The money that the row costs this player now. */
export function priceOf({ id, money = 0 }: RechargeRow, record: PurchaseRecords): number {
  if (id === DAILY_DISCOUNT.id) return record[id] ? DAILY_DISCOUNT.later : DAILY_DISCOUNT.first;
  return id >= DISCOUNT_SHOP.first && id <= DISCOUNT_SHOP.last ? Math.ceil(money / 100) : Number(money);
}

/** The voucher item, and how many vouchers of either kind pay for an amount of money. */
export function vouchersFor(money: number): Goods {
  const [item = 0, perUnit = 1, moneyPerUnit = 1] = gxls.getter.getGlobalParamById('cashCoupon')?.[0] ?? [];
  return [item, Math.ceil(money / moneyPerUnit) * perUnit];
}

/** When a limit of this kind renews next; -1 for never. */
export function renewalOf(limitType: ELimitTimeType | undefined, now: number): number {
  if (limitType === ELimitTimeType.DAY) return addDays(getDayStartTime(now), 1);
  if (limitType === ELimitTimeType.WEEK) return addDays(getWeekStartTime(now), 7);
  if (limitType !== ELimitTimeType.MONTH) return -1;
  const date = new Date(now);
  return new Date(date.getFullYear(), date.getMonth() + 1).getTime();
}

/** How many times over the first purchase of a currency pack gives its goods; 1 for any other purchase. */
export function firstPurchaseMultiple({ id, type }: ShopItemRow, gift: RechargeData['gift']): number {
  if (type !== EShopItemType.XIAN_YU || gift?.xianYu.includes(id)) return 1;
  const multiples = gxls.getter.getByIdAndName(EXlsName.RECHARGE_PARA, 'xianYuMultiple')?.content;
  return multiples?.find(([giftId]) => giftId === id)?.[1] ?? 1;
}

export const vipLevelOf = (points: number): number =>
  getConfigByFilter(EXlsName.VIP_BASE, (row) => row.vipIntegral <= points).at(-1)?.id ?? 0;

export const isRunning = (privilege: Pick<Privilege, 'endTs'> | undefined, now: number): boolean =>
  !!privilege && (privilege.endTs === 0 || privilege.endTs >= now);

export function isSubscribed({ payed, endTs = 0 }: RechargeData['subscriptionCard'] = {}, now: number): boolean {
  return !!payed && (endTs === -1 || endTs > now);
}

/** The point that counts all money ever recharged. */
export const payMultiPoint = (): number => gxls.getter.getPointType(EPointKey.PAY_MULTI, EPointCycleType.FOREVER);

/** UNFINISHED while the card doesn't run, RECEIVED once today's reward is claimed. */
export function monthCardStatus(
  card: Pick<MonthCard, 'endTs' | 'receivedTs'> | undefined,
  now: number,
): EReceiveStatus {
  if (!card || now >= card.endTs) return EReceiveStatus.UNFINISHED;
  return daysBetween(card.receivedTs, now) ? EReceiveStatus.FINISHED : EReceiveStatus.RECEIVED;
}

/** The VIP month card runs for as long as any month card does. */
export function vipMonthCardStatus({ monthCard = {}, vip }: Partial<RechargeData>, now: number): EReceiveStatus {
  const endTs = Math.max(0, ...Object.values(monthCard).map((card) => card?.endTs ?? 0));
  return monthCardStatus({ endTs, receivedTs: vip?.receivedTs ?? 0 }, now);
}

/** A bundle is on sale until one of its paid deals has been bought by itself. */
export function isDealOpen({ id, contain = [] }: DailyDealRow, receivedIds: readonly number[]): boolean {
  const isPaid = (deal: number) => !!gxls.getter.getByIdAndName(EXlsName.DAILY_DEAL, deal)?.price;
  return ![id, ...contain.filter(isPaid)].some((deal) => receivedIds.includes(deal));
}

export const firstChargeTiers = (): number[] =>
  Object.keys(gxls.getter.getTempConfigByName(EXlsName.TEMP_FIRST_CHARGE) ?? {}).map(Number);

/**
 * The day of a first-charge tier whose reward is due: 1 on the day the tier was reached, and 0 before. The count waits
 * at a reward that wasn't claimed, so a missed day loses nothing.
 */
export function firstChargeDay(tier: number, data: RechargeData['firstCharge'], now: number): number {
  const startTs = data?.startTs[tier];
  if (!startTs) return 0;
  const rows = gxls.getter.getTempByIdAndName(EXlsName.TEMP_FIRST_CHARGE, tier) ?? [];
  const next = rows.find(({ id }) => !data.receivedIds.includes(id));
  return Math.min(daysBetween(startTs, now) + 1, next?.day ?? Infinity);
}

/**
 * Extracts from the recharge data the options that perk functions take, as in `getShenYouFreeNum(gxls.getter,
 * options)`.
 */
export function perkOptionsOf({ vip, privilege, battlePass = {} }: Partial<RechargeData>): PerkOptions {
  const bought = Object.entries(battlePass).filter(([, pass]) => pass?.pay?.status === EPayStatus.BUY);
  return { vip: vip?.lv ?? 0, recharge: { privilege, battlePass: bought.map(([id]) => ({ id: Number(id) })) } };
}
