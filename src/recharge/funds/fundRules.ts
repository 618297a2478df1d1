// The two funds: bought once, they pay one reward a day.
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { daysBetween } from '@/core/time/days';
import type { Fund } from '../rechargeTypes';

/** Each value is also the id of the fund's default WELFARE_FUND row. */
export enum EFundType {
  TH = 1,
  HH = 2,
}

/** The day that a fund has reached: 1 on the day of the purchase, and 0 before. */
export const fundDayOf = ({ startTs }: Fund, now: number): number => (startTs ? daysBetween(startTs, now) + 1 : 0);

/** The days whose reward can be claimed. They stay claimable after the fund's end. */
export function dueFundDays(fund: Fund | undefined, type: EFundType, now: number): number[] {
  if (!fund?.payed) return [];
  const rewards = gxls.getter.getByIdAndName(EXlsName.WELFARE_FUND, fund.id ?? type)?.reward ?? [];
  const reached = rewards.slice(0, fundDayOf(fund, now)).map((_, index) => index + 1);
  return reached.filter((day) => !fund.receiveDays?.includes(day));
}
