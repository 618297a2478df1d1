/** What can be turned into what, and how much of it, for the economy's tests. */
import type { ItemRow } from '@/config/rows/items';
import type { Goods } from '@/config/tables';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { RechargeRow } from '@/recharge/rechargeRows';
import { EBagUseType } from '@/items/itemTypes';
import type { ShopItemRow } from '@/items/shop/shopTypes';
import type { HuntBoxRow } from '@/modes/miniGames/hunt/huntTypes';
import { rowsOf } from './ledger';

interface Exchange {
  takes: Goods;
  /** With chance, what it gives on average. */
  gives: Goods[];
}

/** The average of a draw, whose entries have weights. */
function drawn(pool: readonly (readonly number[])[]): Goods[] {
  const weights = pool.reduce((sum, [, , weight = 1]) => sum + weight, 0);
  return pool.map(([id = 0, num = 0, weight = 1]) => [id, (num * weight) / weights]);
}

const rows = <Row>(table: string) => rowsOf(table) as unknown as Row[];

function openings({ id, effect, effectPara, sellPrice }: ItemRow): Exchange[] {
  const { RANDOM_GIFT, SPECIAL_GIFT } = EBagUseType;
  const contents = effect === RANDOM_GIFT || effect === SPECIAL_GIFT ? goodsOf(effectPara as number) : [];
  const ways = effect === RANDOM_GIFT ? [drawn(contents)] : contents.map((one) => [one]);
  return [...ways, ...(sellPrice ? [sellPrice as Goods[]] : [])].map((gives) => ({ takes: [id, 1], gives }));
}

/** Exchanges with a price in one kind of goods. */
export const exchanges: Exchange[] = [
  ...rows<ShopItemRow>(EXlsName.SHOP_ITEMS).flatMap(({ price = [], items }) =>
    price.length === 1 ? [{ takes: price[0]!, gives: items }] : [],
  ),
  ...rows<RechargeRow>(EXlsName.RECHARGE).flatMap(({ money, xianYu = [], reward }) =>
    !money && xianYu.length === 1 ? [{ takes: xianYu[0]!, gives: goodsOf(reward) }] : [],
  ),
  ...rows<HuntBoxRow>('dxxbBox').flatMap(({ spend = [], sureReward, luckReward }) =>
    spend.map((takes) => ({ takes, gives: [...sureReward, ...drawn(luckReward)] })),
  ),
  ...rows<{ rewards: number[][]; singleItem?: Goods[]; singleYu?: Goods[] }>(EXlsName.TEMPLATE_LOTTERY).flatMap(
    ({ rewards, singleItem = [], singleYu = [] }) =>
      [...singleItem, ...singleYu].map((takes) => ({ takes, gives: drawn(rewards) })),
  ),
  ...rows<ItemRow>(EXlsName.GLOBAL_ITEM).flatMap(openings),
];

/** How much of a currency comes back for one that is spent, by the best chain of exchanges. */
export function returnOf(currency: number): number {
  const worth = new Map([[currency, 1]]);
  let best = 0;
  for (let length = 0; length < 6; length++) {
    for (const { takes: [item, num], gives } of exchanges) {
      const value = gives.reduce((sum, [id, amount]) => sum + amount * (worth.get(id) ?? 0), 0) / num;
      if (item === currency) best = Math.max(best, value);
      else worth.set(item, Math.max(worth.get(item) ?? 0, value));
    }
  }
  return best;
} // prettier-ignore
