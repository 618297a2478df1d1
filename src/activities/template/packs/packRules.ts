// Packs of which the player chooses a part. The client and the realm share these rules.
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';

/** What a pack with choices holds; the id is that of its RECHARGE row. */
export interface OptionalRechargeRow {
  id: number;
  /** One good of each list can be chosen. */
  optionalReward1?: Goods[];
  optionalReward2?: Goods[];
  optionalReward3?: Goods[];
  /** The reward that comes with every choice. */
  returnRewards?: number;
  /** The worth of the pack in percent of its price. */
  multiple?: number;
}

declare module '@/config/tables' {
  interface Tables {
    optionalRecharge: OptionalRechargeRow;
  }
}

export const choicesRow = (packId: number): OptionalRechargeRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.OPTIONAL_RECHARGE, packId);

/** The lists of a pack from which the player chooses; one to three. */
export const optionGroups = ({ optionalReward1, optionalReward2, optionalReward3 }: OptionalRechargeRow): Goods[][] =>
  [optionalReward1, optionalReward2, optionalReward3].flatMap((group) => (group?.length ? [group] : []));

/** The goods at these places, one of each group; nothing if a choice is missing. */
function chosenGoods(row: OptionalRechargeRow, choice: readonly number[]): Goods[] | undefined {
  const groups = optionGroups(row);
  const chosen = groups.map((group, index) => group[choice[index] ?? -1]);
  return choice.length === groups.length && chosen.every((goods) => !!goods) ? (chosen as Goods[]) : undefined;
}

/** Everything that the pack delivers for a choice. */
export function packGoods(packId: number, choice: readonly number[]): Goods[] | undefined {
  const row = choicesRow(packId);
  const chosen = row && chosenGoods(row, choice);
  return chosen && [...chosen, ...goodsOf(row.returnRewards)];
}
