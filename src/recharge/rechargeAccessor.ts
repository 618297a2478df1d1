import { registerAccessor, TableAccessor } from '@/config/accessor';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import type { PurchaseRecords, RechargeData } from './rechargeTypes';

type ChainTable = typeof EXlsName.FIRST_CHARGE_NEW | typeof EXlsName.SYXS_GIFT;
type Purchases = Pick<RechargeData, 'record'>;

/** Purchase limits, and the offers that are sold one after another. */
export class Recharge extends TableAccessor {
  /** Whether the RECHARGE row may be bought now. */
  checkLimit(data: Purchases, id: number): boolean {
    const row = this.xlsMethod.getByIdAndName(EXlsName.RECHARGE, id);
    if (!row || !this.checkRechargeByType(data, row.type, id)) return false;
    const bought = data.record[id];
    return !bought || bought.num < (row.limit ?? 0);
  }

  /** Whether the row is the offer that its chain stands at; true for kinds without chains. */
  checkRechargeByType({ record }: Purchases, type: ERechargeType, id: number): boolean {
    if (type === ERechargeType.FIRST_RECHARGE)
      return this.getFirstRechargeCurId(record, EXlsName.FIRST_CHARGE_NEW) === id;
    if (type === ERechargeType.SYXS) return this.getFirstRechargeCurId(record, EXlsName.SYXS_GIFT) === id;
    if (type === ERechargeType.SUBJECT_SUB_ACTIVITY)
      return this.getSubjectRechargeCurIdByType(record, EXlsName.SUBJECT_SUB_ACTIVITY, id) === id;
    return true;
  }

  /** The first offer of the chain that isn't bought. A chain that is broken or loops ends without one. */
  getFirstRechargeCurId(record: PurchaseRecords, table: ChainTable): number | undefined {
    const offers = this.xlsMethod.getConfigByName(table) ?? {};
    const visited = new Set<number>();
    let offer = Object.values(offers).at(0);
    while (offer && !visited.has(offer.id)) {
      if (!record[offer.id]) return offer.id;
      visited.add(offer.id);
      offer = offer.nextShow ? offers[offer.nextShow] : undefined;
    }
    return undefined;
  }

  /** The same for the chain that `id` belongs to. It only leads forward in the table. */
  getSubjectRechargeCurIdByType(
    record: PurchaseRecords,
    table: typeof EXlsName.SUBJECT_SUB_ACTIVITY,
    id: number,
  ): number | undefined {
    const type = this.xlsMethod.getByIdAndName(table, id)?.type;
    const chain = this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_SUBJECT_SUB_ACTIVITY, type) ?? [];
    let wanted = chain.at(0)?.id;
    for (const offer of chain) {
      if (offer.id !== wanted) continue;
      if (!record[offer.id]) return offer.id;
      wanted = offer.nextShow;
    }
    return undefined;
  }
}

registerAccessor('Recharge', Recharge);

declare module '@/config/accessor' {
  interface Accessors extends Recharge {}
}
