import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';

/** What the next sacrifice costs a member who has made `made` today. */
export function sacrificeCost(made: number): Goods {
  const { jiSiSpend, jiSiSpendAdd } = gxls.getter.getJmConfig();
  const [item, num] = jiSiSpend[0]!;
  return [item, num + made * (jiSiSpendAdd[0]?.[1] ?? 0)];
}
