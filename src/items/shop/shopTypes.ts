import type { Node } from '@/engine/node';
import type { Goods } from '@/config/tables';
import { EShopId } from '@/core/constants/shops';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';

export { EShopId };

/** The group in which the server keeps a shop. */
export enum EShopType {
  NORMAL = 1,
  NPC = 2,
  CITY = 3,
  DONG_TIAN = 4,
  ACTIVITY = 5,
}

/** When a shop's stock, or the bought count of one good, resets. */
export enum EShopRefreshType {
  NONE = 0,
  DAY = 1,
  WEEK = 2,
  MONTH = 3,
  /** The shop refreshes with each round of an event. */
  PERIOD = 4,
  SELLOUT = 5,
  /** Each good resets by its own type. */
  ITEM = 6,
}

export enum EShopItemLimitType {
  VIP = 1,
  SERVER_DAY = 2,
}

/** The same numbers under the keys that red-dot rules use. */
export const shopItemLimitType = { vip: EShopItemLimitType.VIP, severDay: EShopItemLimitType.SERVER_DAY } as const;

/** The place from which the player entered a shop. */
export enum ESHANGHUIENTER {
  SHANGHUI = 0,
  ZM,
  NPC,
  CITY,
  FUDI,
  ACTIVITY,
}

/** The screen that opened the buy dialog. */
export enum ELySHOpenParmType {
  SHANG_HUI = 0,
  ARENA_LI_LIAN,
  NPC_SHOP,
  CITY_SHOP,
  FU_DI,
  DYZS,
  WAR,
  ACTIVITY,
  TEMPLATE_ACTIVITY,
  JZJX,
  XLDC,
}

export interface ShopRow {
  id: number;
  type: EShopType;
  refreshType?: EShopRefreshType;
  /** The base cost of a paid refresh. Without it the player can't refresh the shop. */
  refreshSpend?: Goods[];
  /** Free and paid refreshes in a cycle. Without `refreshMax` the paid ones are unlimited. */
  refreshFree?: number;
  refreshMax?: number;
  /** Added to the cost by each paid refresh of the cycle. */
  spendAdd?: number;
  /** The daily free gift. */
  reward?: Goods[];
  buildingId?: number;
  moneyBarId?: number;
  /** Server only: the link whose conditions a buyer must meet. */
  linkId?: number;
  /** Server only: how many goods are drawn by weight. Without it all goods are on sale. */
  slots?: number;
  /** Server only: used free refreshes return after this many seconds, and not with the cycle. */
  freeSeconds?: number;
}

export interface ShopItemRow {
  id: number;
  shopId: number;
  items: Goods[];
  /** A good without a price is free. */
  price?: Goods[];
  originPrice?: Goods[];
  /** Purchases in a cycle; 0 or absent for no limit. */
  maxNum?: number;
  /** The shop level that unlocks it. */
  level?: number;
  refreshType?: EShopRefreshType;
  /** The price in tenths of the original one. */
  discount?: number;
  mustBuy?: 1;
  limit?: [kind: EShopItemLimitType, value: number][];
  /** Server only: its weight in a shop with `slots`; 1 by default. */
  weight?: number;
}

export interface BoughtItem {
  id: number;
  num: number;
}

/** The player's state in one shop. A missing number reads as 0 and a missing list as empty. */
export interface ShopRecord {
  id: number;
  /** Ids of the goods on sale. */
  items?: number[];
  buyItems?: BoughtItem[];
  level?: number;
  /** Free and paid refreshes used in this cycle. */
  free?: number;
  buy?: number;
  /** When the goods refresh next, and when the used free refreshes return. */
  refreshTs?: number;
  freeEndTs?: number;
}

export const shopGroupKeys = {
  [EShopType.NORMAL]: 'normal',
  [EShopType.NPC]: 'npc',
  [EShopType.CITY]: 'city',
  [EShopType.DONG_TIAN]: 'dongTian',
  [EShopType.ACTIVITY]: 'activity',
} as const;

export type ShopData = Partial<Record<(typeof shopGroupKeys)[EShopType], ShopRecord[]>> & {
  /** The shops whose gift has been claimed today. */
  freeRewardShopIds?: number[];
};

export const SHANGHUI_PROTO = {
  BUY: 'main.shopHandler.buy',
  REFRESH: 'main.shopHandler.refresh',
  REFRESH_AUTO: 'main.shopHandler.refreshAuto',
  REFRESH_FREE: 'main.shopHandler.refreshFree',
  RECEIVE_FREE_REWARD: 'main.shopHandler.receiveFreeReward',
} as const;

export const ShangHuiEvent = {
  ...replyEvents(SHANGHUI_PROTO),
  /** A shop page tells the layer that hosts it what the title bar should show. */
  REFRESH_TITLE: 'main-shopHandler-refreshTitle',
} as const;

const sourceLinks: [shop: EShopId, link: number][] = [
  [EShopId.SHOP1, 3022], [EShopId.SHOP2, 3023], [EShopId.SHOP4, 3025], [EShopId.SHOP5, 3024], [EShopId.SHOP6, 3020],
  [EShopId.SHOP7, 5003], [EShopId.SHOP8, 3026], [EShopId.SHOP10, 3033], [EShopId.SHOP11, 3044], [EShopId.SHOP12, 3047],
  [EShopId.SHOP13, 3048], [EShopId.SHOP14, 3049], [EShopId.SHOP15, 3050], [EShopId.SHOP16, 5014], [EShopId.SHOP18, 3073],
  [EShopId.SHOP19, 3074], [EShopId.SHOP20, 3075], [EShopId.SHOP21, 3076], [EShopId.SHOP22, 3077], [EShopId.SHOP23, 3078],
  [EShopId.SHOP24, 3079], [EShopId.SHOP26, 3101], [EShopId.SHOP27, 3102], [EShopId.SHOP28, 3103], [EShopId.JF1, 3055],
]; // prettier-ignore

export const FU_DI_SHOPS = Array.from({ length: 9 }, (_, index) => ({
  shopId: EShopId.DT1 + index,
  linkId: 3035 + index,
  mapId: 1 + index,
  moneyBarId: 38 + index,
}));

/** The shops that can be offered as the source of an item. FuDi shops have the map id of their building. */
export const ShopIdsInfo: Partial<Record<number, { linkId: number; mapId?: number }>> = Object.fromEntries([
  ...sourceLinks.map(([shopId, linkId]) => [shopId, { linkId }]),
  ...FU_DI_SHOPS.map(({ shopId, linkId, mapId }) => [shopId, { linkId, mapId }]),
]);

declare module '@/config/tables' {
  interface Tables {
    shopGroup: ShopRow;
    shopItems: ShopItemRow;
  }
}
declare module '@/net/loginData' {
  interface LoginData {
    shop: ShopData;
  }
}
declare module '@/core/events/gameEvents' {
  interface GameEvents extends ReplyEventsOf<Omit<typeof SHANGHUI_PROTO, 'REFRESH_AUTO' | 'REFRESH_FREE'>> {
    /** The server's periodic reset raises these two as well. */
    [ShangHuiEvent.REFRESH_AUTO]: void;
    [ShangHuiEvent.REFRESH_FREE]: void;
    [ShangHuiEvent.REFRESH_TITLE]: { page: Node; data: { name?: string; linkID: number; itemMonitorID?: number } };
  }
}
