import { EBtnShow, isShowActiv } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { shopRowOf } from '../shopTerms';
import { EShopId } from '../shopTypes';

export interface ShopEntry {
  shopID: number;
  /** The link that unlocks and names the shop. */
  linkID: number;
  /** A feature switch that must be on. */
  activeName?: string;
}

/** A top tab: one shop, or several that have grand tabs. */
export type ShopTab = ShopEntry | ShopEntry[];

const shop = (shopID: EShopId, linkID: number, activeName?: string): ShopEntry => ({ shopID, linkID, activeName });

/** The top tabs of each of the guild's bottom tabs. */
const btnShopIDs: ShopTab[][] = [
  [
    [shop(EShopId.SHOP1, 3022), shop(EShopId.SHOP31, 3171)],
    shop(EShopId.SHOP2, 3023),
    shop(EShopId.SHOP11, 3044),
    shop(EShopId.JF1, 3055),
    [shop(EShopId.SHOP18, 3073), shop(EShopId.SHOP19, 3074), shop(EShopId.SHOP20, 3075), shop(EShopId.SHOP21, 3076)],
  ],
  [shop(EShopId.SHOP5, 3024), shop(EShopId.SHOP4, 3025), shop(EShopId.SHOP8, 3026), shop(EShopId.SHOP32, 3172)],
  [shop(EShopId.SHOP7, 5003), shop(EShopId.SHOP16, 5014)],
  [
    shop(EShopId.SHOP12, 3047, EBtnShow.LYBZSMAIN),
    [shop(EShopId.SHOP26, 3101), shop(EShopId.SHOP27, 3102), shop(EShopId.SHOP28, 3103)],
    shop(EShopId.SHOP25, 3114),
  ],
  [shop(EShopId.SHOP15, 3050, EBtnShow.LYYFYKMAIN), shop(EShopId.SHOP30, 3165, EBtnShow.LYJZJXMAIN)],
  [[shop(EShopId.SHOP22, 3077), shop(EShopId.SHOP23, 3078), shop(EShopId.SHOP24, 3079)]],
];

/** The names of grouped top tabs, by the link of the first member. */
export const tabReplaceNames: Partial<Record<number, string>> = {
  3022: 'PFSHANGHUIMAIN_3',
  3073: 'PFSHANGHUIMAIN_0',
  3077: 'PFSHANGHUIMAIN_1',
  3101: 'PFSHANGHUIMAIN_2',
};

export const membersOf = (tab: ShopTab | undefined): ShopEntry[] => [tab ?? []].flat();

const isOpen = ({ shopID, linkID, activeName = '' }: ShopEntry) =>
  !!shopRowOf(shopID) && isShowActiv(activeName) && uiLink.check(linkID);

/** The shops that the player can use, by bottom tab. An empty tab keeps its index. */
export const openLayout = (): ShopTab[][] =>
  btnShopIDs.map((tabs) => tabs.map((tab) => membersOf(tab).filter(isOpen)).filter((members) => members.length));
