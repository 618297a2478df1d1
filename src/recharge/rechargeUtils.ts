import { getConfigByFilter } from '@/config/lookups/tableRows';
import { env } from '@/core/start/env';
import { EXlsName, gd, type Goods, gutil_char, iconNameOf, sprintf_g } from '@/game';
import { GDK_PRODUCT_DICT } from '@/sdk/gjsf';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import type { RechargeRow } from './rechargeRows';

/** The platform's product id for each price: a static value of `gd`. */
export const GDK_MONEY_TO_PRODUCT = 'GDK_MONEY_TO_PRODUCT';

/** How a price appears in each language's texts. */
const pricePatterns: Partial<Record<string, RegExp>> = { 'zh-tw': /NT\$(\d+(?:\.\d+)?)/g };

/** The row's product id on this platform; empty if it has none. */
export const productIdOf = (row: RechargeRow): string => String(row[sdk.sdkType] ?? '');

function platformPrice(money: number): string | undefined {
  const product = gd.statics<Record<number, string>>(GDK_MONEY_TO_PRODUCT)?.[money];
  return (product && gd.statics<Record<string, string>>(GDK_PRODUCT_DICT)?.[product]) || undefined;
}

/** Prices for platforms whose store sets its own. Without an answer from the store, the table's prices stay. */
export const RechargeUtils = {
  /** Asks the store for the price of one product at each of the table's prices. */
  loadChannelProduct(): void {
    const rows = getConfigByFilter(EXlsName.RECHARGE, (row) => Number(row.money) > 0 && !!productIdOf(row));
    const products = Object.fromEntries(rows.map((row) => [Number(row.money), productIdOf(row)]));
    gd.statics(GDK_MONEY_TO_PRODUCT, products);
    sdk.onMsg(SdkMsg.QUERY_GOODS, Object.values(products));
  },

  localizedPrice(text: string): string {
    const pattern = pricePatterns[env.gutil_code ?? ''];
    return pattern ? text.replace(pattern, (shown, amount: string) => platformPrice(Number(amount)) ?? shown) : text;
  },

  localizedMoney(money: number): number {
    const amount = env.gutil_code && platformPrice(money)?.match(/\d[\d.]*/)?.[0];
    return amount ? parseFloat(amount) : money;
  },
};

/** The label of a price, such as "¥30" or "Free". */
export const priceText = (money: number): string =>
  money ? RechargeUtils.localizedPrice(gutil_char('LYCZMAIN_5') + money) : gutil_char('sameless_120');

/** A price in an item, as rich text. */
export const goodsPriceText = ([item, num]: Goods): string => sprintf_g('sameless_174', iconNameOf(item), num);
