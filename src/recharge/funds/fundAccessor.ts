/*
 * Reads the configuration of the funds for the config getter: one method folds the FUND_PARA rows
 * into a single object, the other finds one day's reward in WELFARE_FUND.
 */
import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';

export interface FundParams {
  dayFund: Goods[];
  timeFund: number;
  timeFundCondition: number;
  timeFundReward: Goods[];
  fundDays: number;
  /** These two give each fund's worth in jade. */
  discountFund: number;
  luxuryFund: number;
  /** The goods that each fund's page shows at the top. */
  discountFundShow: Goods[];
  luxuryFundShow: Goods[];
}

export class Fund extends TableAccessor {
  /**
   * Each row becomes one field, with its id as the field's name and its content as the value. A
   * missing table gives an empty object, so callers need defaults.
   */
  getFundPara(): Partial<FundParams> {
    const rows = Object.values(this.xlsMethod.getConfigByName(EXlsName.FUND_PARA) ?? {});
    return Object.fromEntries(rows.map(({ id, content }) => [id, content]));
  }

  getFundRewardByDay(fundId: number, day: number): Goods | [] {
    // Days count from 1 and the array from 0, so day 3 reads reward[2]. Day 0, a day past the end
    // or an unknown fund gives an empty array.
    return this.xlsMethod.getByIdAndName(EXlsName.WELFARE_FUND, fundId)?.reward[day - 1] ?? [];
  }
}

registerAccessor('Fund', Fund);

declare module '@/config/accessor' {
  interface Accessors extends Fund {}
}
declare module '@/config/tables' {
  interface Tables {
    fundPara: { id: keyof FundParams; content: FundParams[keyof FundParams] };
  }
}
