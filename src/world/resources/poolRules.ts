// The production of resource buildings, which the client shows and the realm pays.
import type { PerkOptions } from '@/battle/attributes/growthOptions';
import { getShenYouBuyNum, getShenYouFreeNum } from '@/battle/attributes/perks';
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { ShopRow } from '@/items/shop/shopTypes';
import '../worldAccessor';
import type { ResPool } from '../worldTypes';

/** A resource building; it has the id of its NPC. Times are in seconds. */
export interface ProducerRow {
  id: number;
  /** Buildings of one type share a pool. */
  type: number;
  /** The yield of one cycle. */
  timeReward?: Goods[];
  timeCycle: number;
  /** The longest span of production that the building holds. */
  timeMax: number;
}

declare module '@/config/tables' {
  interface Tables {
    mapBuilding: ProducerRow;
  }
}
declare module '@/items/shop/shopTypes' {
  interface ShopRow {
    /** Server only: each of these main tasks raises a FuDi shop by one level. */
    levelTasks?: number[];
  }
}

/** All of the player's buildings of one type. Without any, `speed` and `total` are those of the type's first building. */
export interface Pool {
  type: number;
  /** The type's first building, which names the pool. */
  first: ProducerRow;
  itemId: number;
  owned: number;
  speed: number;
  cur: number;
  total: number;
}

/** The pools can be collected only when more time than this has passed. */
export const COLLECT_AFTER_MS = 60_000;

export const producerRow = (id: number): ProducerRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.MAP_BUILDING, id);

export const producers = (): ProducerRow[] => getConfigByFilter(EXlsName.MAP_BUILDING, (row) => !!row.timeReward);

/** The FuDi shop that is kept in a building. */
export const storeOf = (npcId: number): ShopRow | undefined =>
  getConfigByFilter(EXlsName.SHOP_GROUP, ({ buildingId }) => buildingId === npcId)[0];

/** The whole cycles that a building has produced and still holds after this time. */
export const cyclesHeld = ({ timeCycle, timeMax }: ProducerRow, ms: number): number =>
  Math.floor(Math.min(Math.max(0, ms) / 1000, timeMax) / timeCycle);

export function poolsAt(entries: readonly ResPool[], now: number): Pool[] {
  const rows = producers();
  const types = [...new Set(rows.map(({ type }) => type))].sort((a, b) => a - b);
  return types.map((type) => {
    const group = rows.filter((row) => row.type === type);
    const first = group[0]!;
    const owned = group.flatMap((row) =>
      entries.filter(({ id }) => id === row.id).map(({ calcTs }) => ({ row, ms: now - calcTs })),
    );
    const counted = owned.length ? owned : [{ row: first, ms: 0 }];
    const sum = (cycles: (row: ProducerRow, ms: number) => number) =>
      counted.reduce((total, { row, ms }) => total + row.timeReward![0]![1] * cycles(row, ms), 0);
    return {
      type,
      first,
      itemId: first.timeReward![0]![0],
      owned: owned.length,
      speed: sum(() => 1),
      cur: sum(cyclesHeld),
      total: sum((row) => cyclesHeld(row, Infinity)),
    };
  });
}

export const isFull = ({ owned, cur, total }: Pool): boolean => owned > 0 && cur >= total;

/** The quick collections of a day: the free ones and those for sale, both with what privileges add. */
export function quickLimits(perks: PerkOptions): { free: number; paid: number } {
  const { speedFree = 0, speedPay = 0 } = gxls.getter.getWorldConfig();
  return {
    free: speedFree + getShenYouFreeNum(gxls.getter, perks),
    paid: speedPay + getShenYouBuyNum(gxls.getter, perks),
  };
}

/** The terms of the next quick collection. `times` is the world data's `speedUpTimes`. */
export function quickTerms(times: number, perks: PerkOptions): { isFree: boolean; left: number; price: Goods[] } {
  if (times < 0) return { isFree: true, left: -times, price: [] };
  const left = Math.max(0, quickLimits(perks).paid - times);
  return { isFree: false, left, price: left ? gxls.getter.getTimeRewardPrice(times) : [] };
}
