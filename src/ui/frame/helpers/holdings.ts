import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { gutil_char } from '@/core/text/gutil';
import { sprintf } from '@/core/text/sprintf';
import { gui } from '../gui';
import { getTxt } from '@/config/lookups/tableRows';

/** Ids below this are currencies, which the user record counts. The bag counts everything else. */
const FIRST_ITEM = 1000;

/** The counters for what the player has. The user and bag managers install their own functions here. */
export const holdings = {
  /** By the currency's key in the player's record. */
  currency: (_key: string): number => 0,
  item: (_id: number): number => 0,
};

/** How much the player has of an item or currency, by its id or by the currency's key. */
export function getNumById(id: number | string): number {
  const number = Number(id);
  if (Number.isNaN(number)) return holdings.currency(String(id));
  if (number >= FIRST_ITEM) return holdings.item(number);
  const key = gxls.getter.getByIdAndName(EXlsName.ID_TO_ATTR, number)?.attr;
  return key ? holdings.currency(key) : 0;
}

/** Like `hasEnoughSpends`, but silent by default. */
export const isItemsEnough = (goods: readonly Goods[], tells = false): boolean => hasEnoughSpends(goods, tells);

/** Returns whether the player can pay. It shows a tip for the first missing item unless `tells` is false. */
export function hasEnoughSpends(costs: readonly Goods[], tells = true): boolean {
  const missing = costs.find(([id, num]) => getNumById(id) < num);
  if (missing && tells) {
    const item = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, missing[0]);
    gui.showTips(sprintf(gutil_char('NOT_ENOUGH'), getTxt(EXlsName.TXT_ITEM, item?.txtItem)));
  }
  return !missing;
}
