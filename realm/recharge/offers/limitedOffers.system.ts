// Offers that a player is granted once, on reaching a condition, and that run for some hours.
import type { ConditionGift } from '@/activities/normal/normalData';
import { gxls } from '@/config/gxls';
import { getConfigByFilter, goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import type { Player } from '../../server/player';
import { isReached } from '../../server/points';
import { refuse, system } from '../../server/system';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The end time of each offer that was granted, by its CONDITION_GIFT row. */
    limitedOffers: Record<number, number | undefined>;
  }
}

function runningOffers({ view, realm }: Player): ConditionGift[] {
  const offers = Object.entries(view.limitedOffers).map(([id, refreshTs = 0]) => ({ id: Number(id), refreshTs }));
  return offers.filter(({ refreshTs }) => refreshTs > realm.now());
}

export default system({
  // A rich account has had every offer, and the last one of each type still runs.
  start({ rich, createTs }) {
    const offers = getConfigByFilter(EXlsName.CONDITION_GIFT, () => rich);
    const endOf = (id: number, type?: number) =>
      offers.findLast((offer) => offer.type === type)?.id === id ? createTs + 12 * HOUR_MS : 0;
    return { limitedOffers: Object.fromEntries(offers.map(({ id, type }) => [id, endOf(id, type)])) };
  },

  normalRecords: {
    conditionGift: (player) => ({ conditionGiftInfos: runningOffers(player) }),
  },

  // Only the highest offer that the point has reached is granted, so that passing several at once brings one pop-up.
  onPoint(player, key) {
    const points = gxls.getter.getPointIdsByKey(key);
    const offer = getConfigByFilter(
      EXlsName.CONDITION_GIFT,
      ({ point = 0, para = 0 }) => points.includes(point) && isReached(player, point, para),
    ).at(-1);
    if (!offer || player.view.limitedOffers[offer.id] !== undefined) return;
    const refreshTs = (player.data.limitedOffers[offer.id] = player.realm.now() + (offer.hours ?? 0) * HOUR_MS);
    // The client pops up the first offer of a push, so the push carries only the new one.
    player.notify({
      activity: { normalActivity: { conditionGift: { conditionGiftInfos: [{ id: offer.id, refreshTs }] } } },
    });
  },

  products: {
    [ERechargeType.CONDITION_GIFT]: {
      offer(player, { row, giftId }) {
        const packs = gxls.getter.xlxItem2Array(gxls.getter.getByIdAndName(EXlsName.CONDITION_GIFT, giftId)?.pay);
        if (!packs.includes(row.id)) return refuse(EStatusCode.INVALID_PARAM);
        return runningOffers(player).some(({ id }) => id === giftId)
          ? goodsOf(row.reward)
          : refuse(EStatusCode.SALE_CLOSED);
      },
    },
  },
});
