/*
 * Draws soils from a pool in which the current turn features a few, with a guarantee that builds
 * up over misses. A request passes the open check and the count check, then pays with the daily
 * free draw, jade or items. After that the prizes are split into featured and ordinary ones for
 * the shared lottery, which also returns the new number of misses. That number is stored in the
 * player's record, while the free and jade draws are daily limits.
 */
import { NormalActivityProto } from '@/activities/activityProto';
import { mixedPrice, soilParams, soilPrice, soilPrizes } from '@/activities/draws/soil/soilDrawRules';
import { goodsOf } from '@/config/lookups/tableRows';
import { EDrawSpendType } from '@/core/constants/goods';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { drawRewards } from '../../cards/recruit/lottery';
import { amountOf, give, pay } from '../../server/goods';
import { type Tries, triesOf, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { type Refusal, refuse, system } from '../../server/system';
import { activity, isOpenTo, notifyNormal, turnOf } from '../activities';

/**
 * Adds this system's saved data to the common player record, so that `player.data.soilDraw` is
 * typed wherever the record is used.
 */
declare module '../../server/system' {
  interface PlayerRecord {
    /** The draws since the last featured soil. They outlast a turn. */
    soilDraw: { misses: number };
  }
}

const KEY = 'drawXiRang';

const freeTries = (): Tries => ({ key: 'soilDraw.free', per: 'day', free: 1 });
/**
 * Counts draws and not requests: a ten-draw paid in jade uses ten. Draws that jade tops up for
 * lack of items count here as well.
 */
const jadeTries = (): Tries => ({ key: 'soilDraw.jade', per: 'day', free: soilParams().currencyMax });

/** The soils that a turn features. Each turn has the next ones in the pool. */
function featuredIn(player: Player): number[] {
  const { redRewards, upCount } = soilParams();
  // Rounds start at 1, so the first turn begins at index 0. With two featured soils and a pool of
  // five, round 3 begins at index 4 and wraps round to index 0 for its second soil. Without a
  // turn, round 1 is assumed.
  const first = ((turnOf(player, KEY)?.round ?? 1) - 1) * upCount;
  return Array.from({ length: upCount }, (_, index) => redRewards[(first + index) % redRewards.length]![0]);
}

/**
 * Returns nothing when the draw is paid and a refusal otherwise. A spend type other than free,
 * jade or item is refused.
 */
function payDraw(player: Player, num: number, type: EDrawSpendType): Refusal | undefined {
  if (type === EDrawSpendType.FREE)
    return num === 1 ? useTries(player, freeTries()) : refuse(EStatusCode.INVALID_PARAM);
  if (type === EDrawSpendType.CURRENCY) return useTries(player, jadeTries(), num) ?? pay(player, soilPrice(type, num));
  if (type !== EDrawSpendType.ITEM) return refuse(EStatusCode.INVALID_PARAM);
  const price = soilPrice(type, num);
  const held = amountOf(player, price[0]![0]);
  // With enough items the draw costs items alone and leaves the jade limit untouched.
  if (held >= price[0]![1]) return pay(player, price);
  // Too few items are topped up with jade, and `madeUp` is the number of draws charged to the jade
  // limit. If the item part comes to 0, it is left out of the price.
  const { items, jade, madeUp } = mixedPrice(num, held);
  return useTries(player, jadeTries(), madeUp) ?? pay(player, items[1] ? [items, jade] : [jade]);
}

export default system({
  start: ({ rich }) => ({ soilDraw: { misses: rich ? 23 : 0 } }),
  events: { [KEY]: activity(KEY) },

  normalRecords: {
    // Reports the free and jade draws already used today, not those left.
    [KEY]: (player) => ({
      free: triesOf(player, freeTries()).used,
      currency: triesOf(player, jadeTries()).used,
      curNum: player.view.soilDraw.misses,
      upList: featuredIn(player),
    }),
  },

  products: {
    [ERechargeType.DRAW_XI_RANG]: {
      offer: (player, { row }) => (isOpenTo(player, KEY) ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED)),
      roundOf: (player) => turnOf(player, KEY)?.round ?? 0,
    },
  },

  routes: {
    [NormalActivityProto.DRAW_XI_RANG](player, { count = 0, spendType = 0 }) {
      if (!isOpenTo(player, KEY)) return refuse(EStatusCode.NOT_OPEN);
      if (count !== 1 && count !== 10) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = payDraw(player, count, spendType);
      if (refusal) return refusal;
      const featured = featuredIn(player);
      const isFeatured = ([id]: readonly number[]) => featured.includes(id!);
      // Every prize lands in exactly one of the two lists. A red soil that this turn doesn't
      // feature is thus an ordinary prize and doesn't come from the featured list.
      const pool = {
        rewards: soilPrizes().filter((prize) => !isFeatured(prize)),
        highRewards: soilPrizes().filter(isFeatured),
        guarantees: soilParams().guarantees,
      };
      const { drawn, misses } = drawRewards(pool, count, player.view.soilDraw.misses);
      // Saved so that the next request goes on from here. Losing this step would restart each
      // request from the old count.
      player.data.soilDraw.misses = misses;
      give(player, drawn);
      notifyNormal(player, KEY);
      return { reward: drawn.map(([id, num]) => ({ id, num })) };
    },
  },
});
