import { IRON } from '#content/cards/gear/materials';
import { PINE_NUT } from '#content/modes/veins/define';
import { CORE, LANTERN, SOUL_STONE, THRESHOLD } from '#content/recharge/goods';
import { EBagType } from '@/core/constants/bagTypes';
import { getHunQiIDByCardID } from '@/cards/gear/hunQi/hunQiRules';
import { CARDEQUIPTYPE } from '@/cards/cardTypes';
import { daysBetween } from '@/core/time/days';
import { wornIn } from '@/cards/gear/equipment/slotRules';
import { teamCards } from '@/cards/redPoints/hubDots';
import { convertNum, EResourceId, EXlsName, gd, getNumById, gxls, isItemsEnough } from '@/game';
import { EMakeLink } from '@/items/crafting/makeTypes';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { shangHuiMgr } from '@/items/shop/shangHuiMgr';
import { goodsOnSale, type ShopGood } from '@/items/shop/shopTerms';
import { EShopId, type ShopItemRow } from '@/items/shop/shopTypes';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { layer } from '../../screens';
import type { View } from '../../view';
import { isEvening } from '../facts';
import type { Habit } from '../habit';
import { isInSight, repeat, showPage, tabsOf, tap, use } from '../hands';
import { backTo, isOnTop } from '../overlays';
import { follow, visit } from '../ways';

export const HERB = 3104;
/** What the player buys in the general store each day, until it holds the given amount. */
const BARGAINS = [
  [LANTERN, Infinity],
  [CORE, 5000],
  [THRESHOLD, 200],
  [HERB, 100],
] as const;
/** What the treasury sells for the later kinds of gear: the link that gives it a use, and the daily amount. */
const SUPPLIES = [
  [7350, 'Magatama pouch', 4],
  [7350, 'Jade dust', 2],
  [4043, 'Pill gourd', 4],
  [4043, 'Pill marrow', 1],
] as const;
/** What piles up once the gear is strengthened and squirrels are hired, and how much of it the player keeps. */
const SURPLUS = new Map([
  [SOUL_STONE, 4000],
  [IRON, 1500],
  [HERB, 200],
  [PINE_NUT, 300],
]);
/** Tabs of the house of rarities, with their link, their shop and the gear that it sells. */
const SHELVES = [
  [3048, 'Tools', EShopId.SHOP13, EBagType.FA_QI],
  [3049, 'Soils', EShopId.SHOP14, EBagType.XI_RANG],
] as const;
/** Travel has paid two million by the time that the player comes to the market, and the next card level may cost as much. */
const STONES_TO_SPARE = 4_000_000;
const PIECES_A_DAY = 2;
/** How far a drag moves a list to its next page. */
const PAGE = 400;
export const JADES_OF_A_FUSION = 5;
const JADE_BUDGET = 30_000;
const INCENSE_PRICE = 200_000;
/** A weapon fits only one card, so the player waits until its team has settled. */
const WEAPONS_FROM = 30;
const FREE_RESTOCKS = 3;
const TREASURY = 3044;
const BROCADE_PRICE = 400;
const MOST_BROCADE = 4;

const placeOf = (shop: View, name: string) => shop.parts('grid name').findIndex(({ text }) => text === name);

/** Buys so many of a good, or as many as the shop allows. */
async function buy(shop: View, index: number, count?: number): Promise<void> {
  await order(shop, shop.part('grid btn', index), count);
}

/** Pays for so many of the good whose dialog is open, or for as many as the shop allows. */
async function payFor(dialog: View, count?: number): Promise<void> {
  if (!count && dialog.has('max')) await tap(dialog, 'max');
  for (let more = 1; more < (count ?? 0); more++) await tap(dialog, 'add');
  await tap(dialog, 'btnGo');
}

/** Buys the good that a button offers. */
export async function order(shop: View, button: View, count?: number): Promise<void> {
  await payFor(await follow(button, 'lyShangHuiSelect'), count);
  await backTo(shop.node.name);
}

/** Buys one piece from the house of rarities, whose best good stands above the others. */
async function buyRarity(house: View, name: string): Promise<void> {
  const isBest = house.textOf('best name') === name;
  await order(house, isBest ? house.part('best btn') : house.part('grid btn', placeOf(house, name)), 1);
}

/** Spirit stones are always short. */
const isStones = (name: string): boolean => name === 'Spirit stones';

/** Tries one of a good, or as many as it can. One that is locked or too dear opens no dialog, or refuses. */
export async function tryToBuy(shop: View, name: string, wantsAll = true): Promise<void> {
  await tap(shop, 'grid btn', placeOf(shop, name));
  if (isOnTop('lyShangHuiSelect')) await payFor(layer('lyShangHuiSelect'), wantsAll ? undefined : 1);
  await backTo(shop.node.name);
}

/** Tries each good in sight. */
export async function buyAffordable(shop: View, wantsAll = isStones): Promise<void> {
  const isInReach = (index: number) => index >= 0 && isInSight(shop.part('grid btn', index).node);
  const names = shop.parts('grid name').map(({ text }) => text);
  for (const name of names.reverse()) if (isInReach(placeOf(shop, name))) await tryToBuy(shop, name, wantsAll(name));
}

/** Tries each good of the list, one page after the other. */
export async function buyThroughout(shop: View): Promise<void> {
  const inSight = () => shop.parts('grid name').flatMap(({ node, text }) => (isInSight(node) ? text : []));
  for (let last = ''; last !== inSight().join();) {
    last = inSight().join();
    await buyAffordable(shop, () => true);
    await shop.part('grid').drag({ y: PAGE });
  }
}

/** Buys a good by its name, wherever it is in the list. */
async function buyNamed(shop: View, name: string, count?: number): Promise<void> {
  await shop.part('grid').scrollTo('name', name);
  // The price stands below the name.
  await shop.part('grid').drag({ y: 120 });
  await buy(shop, placeOf(shop, name), count);
}

/** Buys as much as it can of a good that may also be sold at another price. The list must be above it. */
async function buyOffer(shop: View, { items, price }: ShopItemRow): Promise<void> {
  const signs = [getItemNameByID(items[0]![0]), convertNum(price![0]![1])];
  const isOffered = ({ texts }: View) => signs.every((sign) => texts.includes(sign));
  const button = () => shop.parts('grid good').find(isOffered)?.part('btn');
  await repeat(
    () => !button() || !isInSight(button()!.node),
    () => shop.part('grid').drag({ y: PAGE / 2 }),
  );
  await order(shop, button()!);
}

async function openGuild(tab: string, group?: string): Promise<View> {
  const guild = await visit('lyDFMain', 'lyShangHuiMain');
  if (group) await showPage(guild, group);
  await tap(guild, 'tab', tab);
  return guild;
}

/** The larger of the two packs of cores. */
const coresInBulk = () =>
  goodsOnSale(shangHuiMgr.getShop(EShopId.SHOP1)).findLast(({ row }) => row.items[0]![0] === CORE)!.row;

/** Buys the day's bargains, and star souls and cores with the stones that yesterday left over. */
export const market: Habit = {
  needs: 'lyShangHuiMain',
  onceADay: true,
  async play() {
    const guild = await openGuild('General store');
    for (const [item, enough] of BARGAINS)
      if (getNumById(item) < enough) await buy(guild, placeOf(guild, getItemNameByID(item)));
    if (getNumById(EResourceId.XIAN_SHI) < STONES_TO_SPARE) return;
    await buyNamed(guild, 'Star soul');
    const cores = coresInBulk();
    if (isItemsEnough(cores.price!)) await buyOffer(await openGuild('General store'), cores);
  },
};

/** Buys the day's incense for the prayers after the battles, which pay most of the stones. */
export const incense: Habit = {
  needs: 'lyXBMain',
  isDue: () => getNumById(EResourceId.XIAN_SHI) >= INCENSE_PRICE,
  onceADay: true,
  play: async () => buyNamed(await openGuild('General store'), 'Star incense'),
};

const supplies = () => SUPPLIES.filter(([link]) => uiLink.checkLink(link));

const surplusGoods = () =>
  goodsOnSale(shangHuiMgr.getShop(EShopId.SHOP11)).filter(({ row, isSoldOut }) => {
    const [currency = 0] = row.price?.[0] ?? [];
    return !isSoldOut && getNumById(currency) >= (SURPLUS.get(currency) ?? Infinity);
  });

/** Buys what the treasury sells for surplus, from the top of the list to its end. */
async function spendSurplus(shop: View): Promise<void> {
  for (const { row } of surplusGoods()) await buyOffer(shop, row);
}

/** Jade's worth of brocade, which pays for new looks. */
const brocade = () => Math.min(Math.floor(getNumById(EResourceId.XIAN_YU) / BROCADE_PRICE), MOST_BROCADE);

export const treasury: Habit = {
  isDue: () => isEvening() && uiLink.checkLink(TREASURY),
  onceADay: true,
  async play() {
    const guild = await openGuild('Treasury');
    for (const [, name, count] of supplies()) await buyNamed(guild, name, count);
    if (brocade()) await buyNamed(guild, 'Cloud brocade', brocade());
    await spendSurplus(await openGuild('Treasury'));
  },
};

/** Buys the plainest jades, as many as one fusion takes. */
export const plainJades: Habit = {
  isDue: () => uiLink.checkLink(EMakeLink.JADE) && getNumById(EResourceId.XIAN_SHI) >= JADE_BUDGET,
  onceADay: true,
  play: async () => buyNamed(await openGuild('General store'), 'Moss jade', JADES_OF_A_FUSION),
};

/** Spends the currencies of the battlefield's modes, and the souls of released cards. */
export const spoils: Habit = {
  needs: 'lyXSRQMain',
  isDue: isEvening,
  onceADay: true,
  async play() {
    await buyAffordable(await openGuild('Godslayer', 'Trials'));
    if (uiLink.check('lyBZSMain')) await buyAffordable(await openGuild('Buzhou shop', 'Trials'));
    // One card needs all the essences that this shop sells in a week.
    const camps = await openGuild('Camps');
    for (const tab of camps.parts('grandTabs tab')) {
      await tap(tab);
      await buyThroughout(camps);
    }
    await buyThroughout(await openGuild('Soul shop'));
  },
};

const today = () => daysBetween(0, gd.sysTs);

/** Empties its purse in one of the stores of each group, another one each evening. The market's stores have habits of their own. */
export const stores: Habit = {
  needs: 'lyShangHuiMain',
  isDue: isEvening,
  onceADay: true,
  async play() {
    const guild = await visit('lyDFMain', 'lyShangHuiMain');
    for (const group of tabsOf(guild).slice(1)) {
      await tap(group);
      const tabs = tabsOf(guild, 'tab');
      await tap(tabs[today() % tabs.length]!);
      await buyThroughout(guild);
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
      await showPage(house, name);
      for (let count = 0; count < PIECES_A_DAY && bargainOf(shopId, type); count++)
        await buyRarity(house, bargainOf(shopId, type)!);
    }
  },
};

/** The name of a weapon on the shelf that a card of the team lacks, and that the player can pay for. */
function wantedWeapon(): string | undefined {
  const lacking = teamCards()
    .filter(({ equipment }) => !wornIn(equipment, CARDEQUIPTYPE.SHENQI))
    .map(({ id }) => getHunQiIDByCardID(id));
  const good = goodsOnSale(shangHuiMgr.getShop(EShopId.SHOP10)).find(
    ({ row, isSoldOut }) => !isSoldOut && lacking.includes(row.items[0]![0]) && isItemsEnough(row.price ?? []),
  );
  return good && getItemNameByID(good.row.items[0]![0]);
}

/** Buys one weapon a day, and restocks the shelf for free to find it. */
export const weapons: Habit = {
  isDue: () => isEvening() && userMgr.lv >= WEAPONS_FROM,
  onceADay: true,
  async play() {
    const house = await visit('lyDFMain', 'lyQZGMain');
    await showPage(house, 'Weapons');
    for (let count = 0; count < FREE_RESTOCKS && !wantedWeapon(); count++) await use(house.part('btnFresh'));
    if (wantedWeapon()) await buyRarity(house, wantedWeapon()!);
  },
};
