// The stock, counts and cycles of the shops in SHOP_GROUP. A shop catches up with the clock whenever it is read.
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { getRandomItemsByWeight } from '@/core/math/random';
import { addDays, getDayStartTime, getWeekStartTime } from '@/core/time/days';
import { shopRowOf } from '@/items/shop/shopTerms';
import {
  EShopRefreshType,
  EShopType,
  type ShopData,
  shopGroupKeys,
  type ShopItemRow,
  type ShopRecord,
  type ShopRow,
} from '@/items/shop/shopTypes';
import { dayNumber } from '../server/days';
import { countsOf, type Tally } from '../server/limits';
import type { Player } from '../server/player';

interface SavedShop {
  /** Counts the restocks; bought counts without a period of their own belong to one round. */
  round: number;
  /** The drawn goods of a shop with `slots`. */
  stock?: number[];
  /** The end of the cycle in which `free` and `buy` were counted. */
  cycleEndTs: number;
  free: number;
  buy: number;
  freeEndTs: number;
  level?: number;
}

declare module '../server/system' {
  interface Lists {
    /** The rules of shops that follow an event or a membership, by shop id. */
    shopRules: Partial<Record<number, ShopRule>>;
  }
  interface PlayerRecord {
    shops: Record<number, SavedShop>;
  }
}

export interface ShopRule {
  /** A condition for buying and refreshing, beside the shop's link. */
  isOpen?(player: Player): boolean;
  /** The end of the current period, for a shop or goods of the refresh type PERIOD. */
  periodEndTs?(player: Player): number;
  /** Runs after a purchase, for what the system counts. */
  onBought?(player: Player, num: number): void;
}

export const allShops = (): ShopRow[] => rowsOf(EXlsName.SHOP_GROUP);

const catalogueOf = (shopId: number): readonly ShopItemRow[] =>
  gxls.getter.getTempByIdAndName(EXlsName.TEMP_SHOP_ITEMS, shopId) ?? [];

/** When a timed shop restocks next; 0 for other shops. */
function refreshTsOf(player: Player, { id, refreshType }: ShopRow): number {
  const now = player.realm.now();
  const date = new Date(now);
  if (refreshType === EShopRefreshType.DAY) return addDays(getDayStartTime(now), 1);
  if (refreshType === EShopRefreshType.WEEK) return addDays(getWeekStartTime(now), 7);
  if (refreshType === EShopRefreshType.MONTH) return new Date(date.getFullYear(), date.getMonth() + 1).getTime();
  return refreshType === EShopRefreshType.PERIOD ? (player.realm.lists.shopRules[id]?.periodEndTs?.(player) ?? 0) : 0;
}

/** Draws new goods, and forgets the purchases that have no period of their own. */
export function restock(shop: SavedShop, { id, slots }: ShopRow): void {
  shop.round++;
  if (!slots) return;
  const candidates = catalogueOf(id).map((good) => ({ id: good.id, weight: good.weight ?? 1, maxNum: 1 }));
  shop.stock = getRandomItemsByWeight(candidates, slots).map((good) => good.id);
}

/** The player's saved state in a shop, brought up to the present. */
export function savedShop(player: Player, row: ShopRow): SavedShop {
  const now = player.realm.now();
  const shop = (player.data.shops[row.id] ??= { round: 0, cycleEndTs: 0, free: 0, buy: 0, freeEndTs: 0 });
  const refreshTs = refreshTsOf(player, row);
  // A shop without a timed refresh still gets its refreshes back every day.
  const cycleEndTs = refreshTs || addDays(getDayStartTime(now), 1);
  if (dayNumber(shop.cycleEndTs) !== dayNumber(cycleEndTs)) {
    if (refreshTs || !shop.round) restock(shop, row);
    shop.cycleEndTs = cycleEndTs;
    shop.buy = 0;
    if (!row.freeSeconds) shop.free = 0;
  }
  if (shop.freeEndTs && shop.freeEndTs <= now) shop.free = shop.freeEndTs = 0;
  return shop;
}

const calendarPeriods: Partial<Record<EShopRefreshType, 'day' | 'week' | 'month'>> = {
  [EShopRefreshType.DAY]: 'day',
  [EShopRefreshType.WEEK]: 'week',
  [EShopRefreshType.MONTH]: 'month',
};

const tallyKeyOf = ({ shopId, refreshType = EShopRefreshType.NONE }: ShopItemRow) => `shop.${shopId}.${refreshType}`;

/** Where the purchases of a good are counted. */
export function tallyOf(player: Player, good: ShopItemRow): Tally {
  const { shopId, refreshType = EShopRefreshType.NONE } = good;
  const round =
    refreshType === EShopRefreshType.PERIOD
      ? (player.realm.lists.shopRules[shopId]?.periodEndTs?.(player) ?? 0)
      : (player.view.shops[shopId]?.round ?? 0);
  return { key: tallyKeyOf(good), per: calendarPeriods[refreshType] ?? { round } };
}

/** The period is only computed for what was ever bought, because that of an event's shop takes a while. */
function boughtOf(player: Player, good: ShopItemRow): number {
  const isCounted = player.view.tallies?.[tallyKeyOf(good)]?.counts[good.id];
  return isCounted ? (countsOf(player, tallyOf(player, good))[good.id] ?? 0) : 0;
}

/** A shop as the client knows it. */
export function recordOf(player: Player, row: ShopRow): ShopRecord {
  const { stock, free, buy, freeEndTs, level = 1 } = savedShop(player, row);
  const goods = catalogueOf(row.id).filter(({ id }) => !row.slots || stock?.includes(id));
  const buyItems = goods.map((good) => ({ id: good.id, num: boughtOf(player, good) }));
  return {
    id: row.id,
    items: goods.map(({ id }) => id),
    buyItems: buyItems.filter(({ num }) => num),
    free,
    buy,
    freeEndTs,
    refreshTs: refreshTsOf(player, row),
    ...(row.type === EShopType.DONG_TIAN && { level }),
  };
}

export function shopDataOf(player: Player, rows: readonly ShopRow[]): ShopData {
  const data: ShopData = {};
  for (const row of rows) (data[shopGroupKeys[row.type]] ??= []).push(recordOf(player, row));
  return data;
}

/** Sends the present state of shops, for example when the period of an event's shop has ended. */
export function notifyShops(player: Player, ...shopIds: number[]): void {
  player.notify({
    shop: shopDataOf(
      player,
      shopIds.flatMap((id) => shopRowOf(id) ?? []),
    ),
  });
}

/** Sets the level of a DongTian shop, which unlocks its goods up to that level. */
export function setShopLevel(player: Player, shopId: number, level: number): void {
  savedShop(player, shopRowOf(shopId)!).level = level;
  notifyShops(player, shopId);
}
