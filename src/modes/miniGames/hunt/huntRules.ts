import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { HOUR_MS } from '@/core/time/days';
import type { Growth } from '@/core/time/regeneration';
import type { HuntGiftRow } from './huntTypes';

/** The hunt's turns in the table of activities. */
export const HUNT_TURNS = 'dxxb';
/** Opens a box. Keys are kept in the hunt's record, not in the bag. */
export const BOX_KEY = 2062;
/** The ways to the trader. His goods change with each hunt, and so does the open one. */
export const huntShopLinks = [8910, 8911];
/** How keys grow back. */
export const keyGrowth = (): Growth => ({ everyMs: 2 * HOUR_MS, limit: huntParam('dxxbBoxKeyLimit') });

/** The constants in DXXB_PARA. */
export interface HuntParams {
  /** The server's day from which on the hub lists the hunt. */
  dxxbFirstOpenTime: number;
  /** Keys grow back up to this number. */
  dxxbBoxKeyLimit: number;
  /** The great box appears once so many others are open. */
  dxxbGetHighBoxTime: number;
  /** The figure can walk by itself once the player has opened so many. */
  dxxbBoxOpenNumber: number;
  dxxbResetExpend: Goods[];
  /** The packs of the key shop, each with the number of its picture. */
  dxxbGiftRecharge: [pay: number, icon: number][];
}

export const huntParam = <Name extends keyof HuntParams>(name: Name): HuntParams[Name] =>
  gxls.getter.getDxxbParamById(name) as HuntParams[Name];

/** The goods to pick from, a list for each of a pack's three slots. */
export const choicesOf = ({ optionalReward1, optionalReward2, optionalReward3 }: HuntGiftRow): Goods[][] =>
  [optionalReward1, optionalReward2, optionalReward3].map(([rewards = []]) =>
    rewards.flatMap((reward) => goodsOf(reward).slice(0, 1)),
  );
