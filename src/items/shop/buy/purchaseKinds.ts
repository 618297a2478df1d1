import { EMgr, gmgr, type Goods, gui } from '@/game';
import { shangHuiMgr, shGetHasBuyData } from '../shangHuiMgr';
import { goodRowOf, shopRowOf } from '../shopTerms';
import { ELySHOpenParmType, EShopId, EShopType } from '../shopTypes';

/** The parameters of the buy dialog. The dialog sends no request itself; `cb` gets the chosen count. */
export interface PurchaseRequest {
  type: ELySHOpenParmType;
  shopId?: number;
  /** The good's row in SHOP_ITEMS. */
  xlsId?: number;
  activityID?: number;
  /** The highest count of a good that has no purchase limit. */
  maxNum?: number;
  cb(num: number): void;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShangHuiSelect: PurchaseRequest;
  }
}

/** The offer that the dialog sells. A SHOP_ITEMS row with `bought` added fits this type. */
export interface Purchase {
  items: readonly Goods[];
  price?: readonly Goods[];
  maxNum?: number;
  bought: number;
  /** For tries and supplies of a mode, which have their own title and wording. */
  isTries?: boolean;
  /** The player's score, where that is spent in place of an item. */
  score?: () => number;
}

type PurchaseKind = (request: PurchaseRequest) => Purchase | undefined;

const fromGroup =
  (group: EShopType): PurchaseKind =>
  ({ shopId = 0, xlsId = 0 }) => {
    const row = goodRowOf(xlsId);
    const isWish = shopId === EShopId.HD1;
    const bought = shGetHasBuyData(isWish ? EShopType.ACTIVITY : group, shopId, xlsId)?.num ?? 0;
    return row && { ...row, bought, score: isWish ? () => gmgr.get(EMgr.WC_DATA)?.xinYuanScore ?? 0 : undefined };
  };

/** By caller type. A mode that sells tries or keeps its own counts adds its entry beside its manager. */
export const purchaseKinds: Partial<Record<ELySHOpenParmType, PurchaseKind>> = {
  [ELySHOpenParmType.SHANG_HUI]: fromGroup(EShopType.NORMAL),
  [ELySHOpenParmType.NPC_SHOP]: fromGroup(EShopType.NPC),
  [ELySHOpenParmType.CITY_SHOP]: fromGroup(EShopType.CITY),
  [ELySHOpenParmType.FU_DI]: fromGroup(EShopType.DONG_TIAN),
  [ELySHOpenParmType.ACTIVITY]: fromGroup(EShopType.ACTIVITY),
};

const callerTypes: Record<EShopType, ELySHOpenParmType> = {
  [EShopType.NORMAL]: ELySHOpenParmType.SHANG_HUI,
  [EShopType.NPC]: ELySHOpenParmType.NPC_SHOP,
  [EShopType.CITY]: ELySHOpenParmType.CITY_SHOP,
  [EShopType.DONG_TIAN]: ELySHOpenParmType.FU_DI,
  [EShopType.ACTIVITY]: ELySHOpenParmType.ACTIVITY,
};

/** Lets the player choose how many of a shop's good to buy, and buys them. */
export function openBuyDialog(shopId: number, id: number): void {
  const shop = shopRowOf(shopId);
  if (!shop) return;
  const cb = (num: number) => shangHuiMgr.buy({ shopId, id, num });
  gui.openLayer('lyShangHuiSelect', { type: callerTypes[shop.type], shopId, xlsId: id, cb });
}
