import {
  EAudio,
  EMgr,
  EXlsName,
  gaudio,
  gd,
  gmgr,
  gnet,
  gui,
  gxls,
  IManager,
  isItemsEnough,
  type PendingRequest,
  showReward,
} from '@/game';
import { assign, mixins } from '@/core/data/objects';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { addPointSources } from '@/shell/points/pointSources';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { uiLink } from '@/shell/links/uiLink';
import { vipLevel } from '../playerStanding';
import { goodRowOf, goodsOnSale, paidRefreshLimit, shopGoodOf, shopRowOf } from './shopTerms';
import {
  type BoughtItem,
  EShopId,
  EShopType,
  SHANGHUI_PROTO,
  ShangHuiEvent,
  type ShopData,
  shopGroupKeys,
  type ShopRecord,
} from './shopTypes';

declare module '@/core/registry' {
  interface Managers {
    shangHui: ShangHuiManager;
  }
}

const GIFT_DOT = 'lyDFMain_lyShangHuiMain_gift';
const EXCHANGE_DOT = 'lyActivityXSDH_pfActivityExchang';
const dotsOfActivityShops: Partial<Record<number, RedPointName>> = {
  [EShopId.HD1]: 'lyDFMain_lyActivityWishCard_xinyuanExchange',
  [EShopId.HD2]: 'lyNewSeverGift_seven',
  [EShopId.HD3]: 'lyNewSeverGift_fourteen',
  [EShopId.XSHD1]: EXCHANGE_DOT,
  [EShopId.XSHD2]: EXCHANGE_DOT,
  [EShopId.XSHD3]: EXCHANGE_DOT,
  [EShopId.XSHD4]: EXCHANGE_DOT,
};

/** Holds the player's state in every shop that the server keeps, and sends purchases and refreshes. */
export class ShangHuiManager extends IManager {
  private _data: ShopData = {};
  private readonly fdMaxLevelMap = new Map<number, number>();

  constructor() {
    super(EMgr.SHANG_HUI);
    this.onLoginData((_isNew, { shop }) => this.setData(shop));
    this.onPush('shop', this.notify);
    this.onPush('refreshShop', this.refreshData);
    this.follow(SHANGHUI_PROTO, {
      BUY({ body }) {
        gui.tidTip(body.shopId === EShopId.SHOP29 ? 'LYZCBAOKU_1' : 'sameless_98');
        gaudio.effect(1, EAudio.BUY);
      },
      RECEIVE_FREE_REWARD: showReward,
    });
  }

  // --- What the server tells

  setData(data: ShopData | undefined): void {
    this._data = data ?? {};
  }

  /** Merges changed shop records. It raises no shop event; screens redraw on the reply that follows. */
  notify(_route: string, push: ShopData): void {
    const levelled = (push.dongTian ?? []).filter(({ id, level }) => {
      const stored = this.getShopItem(EShopType.DONG_TIAN, id);
      return !stored.id || (level !== undefined && level !== (stored.level ?? 0));
    });
    for (const key of Object.values(shopGroupKeys)) {
      for (const record of push[key] ?? []) {
        const group = (this._data[key] ??= []);
        const stored = group.find(({ id }) => id === record.id);
        if (stored) mixins(record, stored);
        else group.push(record);
      }
    }
    if (push.freeRewardShopIds)
      this._data.freeRewardShopIds = [...new Set([...(this._data.freeRewardShopIds ?? []), ...push.freeRewardShopIds])];
    const point = gxls.getter.getPointType(EPointKey.SHOP_UNLOCK, EPointCycleType.FOREVER);
    pointMgr.notify_structure(levelled.map(({ id }) => [point, id]));
    this.announce(push);
  }

  /** Applies the periodic reset, whose fields replace the stored ones. */
  refreshData(_route: string, push: ShopData): void {
    assign(this._data, push);
    this.announce(push);
    this.emit(ShangHuiEvent.REFRESH_AUTO);
  }

  private announce({ activity = [], dongTian = [], freeRewardShopIds }: ShopData): void {
    redPointMgr.refresh(activity.flatMap(({ id }) => dotsOfActivityShops[id] ?? []));
    if (freeRewardShopIds) redPointMgr.refresh(GIFT_DOT);
    const ids = dongTian.flatMap(({ id }) => shopRowOf(id)?.buildingId ?? []);
    if (ids.length) this.emit('world-logic-npc-refresh', { ids });
  }

  // --- Queries

  getData(): ShopData {
    return this._data;
  }

  /** The record of a shop; empty if the group doesn't hold it. */
  getShopItem(type: EShopType, shopId: number): Partial<ShopRecord> {
    return this._data[shopGroupKeys[type]]?.find(({ id }) => id === Number(shopId)) ?? {};
  }

  /** Like `getShopItem`, in the group that the shop's row names. */
  getShop(shopId: number): Partial<ShopRecord> {
    return this.getShopItem(shopRowOf(shopId)?.type ?? EShopType.NORMAL, shopId);
  }

  /** Whether the shop has a daily gift that hasn't been claimed. */
  hasGift(shopId: number): boolean {
    return !!shopRowOf(shopId)?.reward && !this._data.freeRewardShopIds?.includes(shopId);
  }

  /** The level of a DongTian shop. */
  countPointNum(shopId: number): number {
    return this.getShopItem(EShopType.DONG_TIAN, shopId).level ?? 0;
  }

  /** Paid refreshes allowed in a cycle. */
  getShopBuyMaxNum(shopId: number): number {
    return paidRefreshLimit(shopId, vipLevel());
  }

  /** Returns the id of the good, or of the shop's first good, that isn't sold out; else 0. */
  hasGoods(type: EShopType, shopId: number, goodId?: number): number {
    const shop = this.getShopItem(type, shopId);
    if (!goodId) return shop.items?.find((id) => this.hasGoods(type, shopId, id)) ?? 0;
    const row = goodRowOf(goodId);
    if (!row) console.warn(`please check ${EXlsName.SHOP_ITEMS} ID:${goodId}`);
    return row && !shopGoodOf(row, shop).isSoldOut ? goodId : 0;
  }

  /** Whether the player can pay for the good, or for any good, that isn't sold out. */
  hasGoodsCanBuy(type: EShopType, shopId: number, goodId?: number): boolean {
    const ids = goodId ? [goodId] : (this.getShopItem(type, shopId).items ?? []);
    return ids.some((id) => this.hasGoods(type, shopId, id) && isItemsEnough(goodRowOf(id)!.price ?? []));
  }

  /** Whether a DongTian shop has reached its top level and the player can pay for a good of that level. */
  canBuyMaxLevelFDGoods(type: EShopType, shopId: number, goodId?: number): boolean {
    const shop = this.getShopItem(type, shopId);
    const top = this.getFDShopMaxLevel(shopId);
    if ((shop.level ?? 0) < top) return false;
    if (goodId) return this.hasGoodsCanBuy(type, shopId, goodId);
    return goodsOnSale(shop).some(({ row }) => (row.level ?? 0) >= top && this.hasGoodsCanBuy(type, shopId, row.id));
  }

  getFDShopMaxLevel(shopId: number): number {
    const level = this.fdMaxLevelMap.get(shopId) || shGetFuDdiMaxLevel(shopId);
    this.fdMaxLevelMap.set(shopId, level);
    return level;
  }

  /** Whether the shop of the running exchange activity has a good that the player can pay for. */
  canExchangeProps(): boolean {
    const { id, shopEndTs = 0 } = gmgr.get(EMgr.ACTIVITY)?.getXSDHCurRotateInfo() ?? {};
    if (!id || shopEndTs <= gd.sysTs) return false;
    const shop = shopRowOf(Number(gxls.getter.getByIdAndName(EXlsName.XSHD, id)?.shopId));
    return !!shop && this.hasGoodsCanBuy(shop.type, shop.id);
  }

  // --- Requests

  buy(body: { shopId: number; id: number; num: number }): PendingRequest<typeof SHANGHUI_PROTO.BUY> {
    return gnet.request(SHANGHUI_PROTO.BUY, body);
  }
  /** The server spends a free refresh while the shop has one left. */
  refresh(body: { shopId: number }): PendingRequest<typeof SHANGHUI_PROTO.REFRESH> {
    return gnet.request(SHANGHUI_PROTO.REFRESH, body);
  }
  /** Asks for the shops whose refresh time has come. */
  refreshAuto(): void {
    gnet.query(SHANGHUI_PROTO.REFRESH_AUTO, {});
  }
  /** Asks for the free refreshes that have come back. */
  refreshFree(shopId: number): void {
    gnet.query(SHANGHUI_PROTO.REFRESH_FREE, { shopId });
  }
  /** These two make the screens redraw without a request. */
  _refreshAuto(): void {
    this.emit(ShangHuiEvent.REFRESH_AUTO);
  }
  _refreshFree(): void {
    this.emit(ShangHuiEvent.REFRESH_FREE);
  }
}

export const shangHuiMgr = new ShangHuiManager();

export const shGetHasBuyData = (type: EShopType, shopId: number, goodId: number): BoughtItem | null =>
  shangHuiMgr.getShopItem(type, shopId).buyItems?.find(({ id }) => id === goodId) ?? null;

/** The highest level among the goods of a DongTian shop. */
export const shGetFuDdiMaxLevel = (shopId: number): number =>
  Math.max(0, ...goodsOnSale(shangHuiMgr.getShopItem(EShopType.DONG_TIAN, shopId)).map(({ row }) => row.level ?? 0));

addPointSources({ [EPointKey.SHOP_UNLOCK]: (shopId) => shangHuiMgr.countPointNum(shopId) });

addRedPointRules({
  [GIFT_DOT]: () =>
    !!shangHuiMgr.getData().normal?.some(({ id }) => {
      const { type, linkId = 0 } = shopRowOf(id) ?? {};
      // The shops of activities stand elsewhere.
      return type !== EShopType.ACTIVITY && shangHuiMgr.hasGift(id) && uiLink.check(linkId);
    }),
});
