import { EBagType } from '@/core/constants/bagTypes';
import { EXlsName, gxls, isItemsEnough } from '@/game';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { shangHuiMgr } from '@/items/shop/shangHuiMgr';
import { goodsOnSale, type ShopGood } from '@/items/shop/shopTerms';
import { EShopId } from '@/items/shop/shopTypes';
import { uiLink } from '@/shell/links/uiLink';
import { layer } from '../../screens';
import type { View } from '../../view';
import { followDots } from '../dotTrail';
import { isEvening } from '../facts';
import type { Habit } from '../habit';
import { tabsOf, tap, useIfThere } from '../hands';
import { backTo, isOnTop } from '../overlays';
import { follow, visit } from '../ways';

/** The first goods of the general store, by their place in the list: lanterns at half price, cores, stones, herbs. */
const BARGAINS = [0, 1, 2, 5];
/** What the treasury sells for the later kinds of gear: the link that gives it a use, and the daily amount. */
const SUPPLIES = [
  [7350, 'Magatama pouch', 4],
  [7350, 'Jade dust', 2],
  [4043, 'Pill gourd', 4],
  [4043, 'Pill marrow', 1],
] as const;
/** Tabs of the house of rarities, with their link, their shop and the gear that it sells. */
const SHELVES = [
  [3048, 'Tools', EShopId.SHOP13, EBagType.FA_QI],
  [3049, 'Soils', EShopId.SHOP14, EBagType.XI_RANG],
] as const;
const PIECES_A_DAY = 2;

const placeOf = (shop: View, name: string) => shop.parts('grid name').findIndex(({ text }) => text === name);

/** Buys so many of a good, or as many as the shop allows. */
async function buy(shop: View, index: number, count?: number): Promise<void> {
  const dialog = await follow(shop.part('grid btn', index), 'lyShangHuiSelect');
  if (!count) await useIfThere(dialog, 'max');
  for (let more = 1; more < (count ?? 0); more++) await tap(dialog, 'add');
  await tap(dialog, 'btnGo');
  await backTo(shop.node.name);
}

/** Tries each good in sight. One that is locked or too dear opens no dialog, or refuses. */
export async function buyAffordable(shop: View): Promise<void> {
  for (let index = shop.parts('grid btn').length - 1; index >= 0; index--) {
    await tap(shop, 'grid btn', index);
    if (isOnTop('lyShangHuiSelect')) await tap(layer('lyShangHuiSelect'), 'btnGo');
    await backTo(shop.node.name);
  }
}

/** Takes the merchants' gifts and buys the day's bargains. */
export const market: Habit = {
  needs: 'lyShangHuiMain',
  onceADay: true,
  async play() {
    const guild = await visit('lyDFMain', 'lyShangHuiMain');
    await tap(guild, 'tab', 'General store');
    for (const index of BARGAINS) await buy(guild, index);
    await followDots(guild);
  },
};

const supplies = () => SUPPLIES.filter(([link]) => uiLink.checkLink(link));

export const treasury: Habit = {
  isDue: () => isEvening() && supplies().length,
  onceADay: true,
  async play() {
    const guild = await visit('lyDFMain', 'lyShangHuiMain');
    await tap(guild, 'tab', 'Treasury');
    for (const [, name, count] of supplies()) {
      await guild.part('grid').scrollTo('name', name);
      // The price stands below the name.
      await guild.part('grid').drag({ y: 120 });
      await buy(guild, placeOf(guild, name), count);
    }
  },
};

const shelves = () => SHELVES.filter(([link]) => uiLink.checkLink(link));

/** The name of the cheapest piece of gear on a shelf that the player can pay for. */
function bargainOf(shopId: EShopId, type: EBagType): string | undefined {
  const itemOf = ({ row }: ShopGood) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, row.items[0]![0])!;
  const [cheapest] = goodsOnSale(shangHuiMgr.getShop(shopId))
    .filter((good) => !good.isSoldOut && itemOf(good).type === type && isItemsEnough(good.row.price ?? []))
    .map(itemOf)
    .sort((a, b) => a.quality - b.quality);
  return cheapest && getItemNameByID(cheapest.id);
}

export const rarities: Habit = {
  isDue: () => isEvening() && shelves().length,
  onceADay: true,
  async play() {
    const house = await visit('lyDFMain', 'lyQZGMain');
    for (const [, name, shopId, type] of shelves()) {
      await tap(tabsOf(house).find((tab) => tab.texts.includes(name))!);
      for (let count = 0; count < PIECES_A_DAY && bargainOf(shopId, type); count++)
        await buy(house, placeOf(house, bargainOf(shopId, type)!), 1);
    }
  },
};
