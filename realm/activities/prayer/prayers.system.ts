/** The star prayers: draws from a pool that the player sees and can change. */
import { NormalActivityProto } from '@/activities/activityProto';
import { type Blessing, EBlessingType } from '@/activities/normal/normalData';
import { FREE_REFRESH_HOURS, prayCost, prayItem, type PrayItemRow, prayRow } from '@/activities/prayer/prayRules';
import { getStarPrayDiscount } from '@/battle/attributes/perks';
import { gxls } from '@/config/gxls';
import { goodsOf, rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomItems, getRandomWeight } from '@/core/math/random';
import { HOUR_MS } from '@/core/time/days';
import { perksOf } from '../../recharge/rechargeData';
import { give, pay } from '../../server/goods';
import { isLinkOpen } from '../../server/links';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { notifyNormal } from '../activities';

interface Prayer {
  /** The pool, with its grand prize first, and how many of each are left. */
  pool: { id: number; num: number }[];
  /** Favour gained since the chests last started over, and the claimed ones. */
  active: number;
  receivedIds: number[];
  freeEndTs: number;
}

declare module '../../server/system' {
  interface PlayerRecord {
    prayers: Partial<Record<EBlessingType, Prayer>>;
  }
}

const OTHERS = 7;
/** The client's clock may be a little ahead. */
const TOLERANCE_MS = 5000;
const TYPES = [EBlessingType.MIDDLE_BLESSING, EBlessingType.BIG_BLESSING];

function newPool(type: EBlessingType): Prayer['pool'] {
  const prizes = rowsOf(EXlsName.PRAY_ITEMS).filter((prize) => prize.type === type);
  const pick = (isGrand: boolean, count: number): PrayItemRow[] =>
    getRandomItems(
      prizes.filter((prize) => !!prize.isGrand === isGrand),
      count,
    );
  return [...pick(true, 1), ...pick(false, OTHERS)].map(({ id, count }) => ({ id, num: count }));
}

const newPrayer = (type: EBlessingType): Prayer => ({ pool: newPool(type), active: 0, receivedIds: [], freeEndTs: 0 });

/** The weight falls with the number that is left, so that the shown chances hold at every prayer. */
const weighed = (pool: Prayer['pool']) =>
  pool.map(({ id, num }) => ({ id, num, weight: num * (prayItem(id)?.weight ?? 0) }));

function drawFrom(prayer: Prayer, type: EBlessingType): number {
  const [prize] = getRandomWeight(weighed(prayer.pool).filter(({ weight }) => weight > 0));
  if (!prize) {
    prayer.pool = newPool(type);
    return drawFrom(prayer, type);
  }
  prayer.pool.find(({ id }) => id === prize.id)!.num--;
  return prize.id;
}

/** When every chest is claimed, the favour beyond the last one counts towards the next round of chests. */
function startChestsOver(prayer: Prayer, type: EBlessingType): void {
  const chests = prayRow(type)!.activeLevel.map(([, lucky]) => lucky);
  if (!chests.every((lucky) => prayer.receivedIds.includes(lucky))) return;
  prayer.active -= Math.max(...chests);
  prayer.receivedIds = [];
}

const prayerOf = ({ data }: Player, id: number): [Prayer, EBlessingType] | undefined => {
  const type = TYPES.find((each) => each === id);
  return type === undefined ? undefined : [(data.prayers[type] ??= newPrayer(type)), type];
};

export default system({
  start: ({ standIn }) => ({
    prayers: standIn ? {} : Object.fromEntries(TYPES.map((type) => [type, newPrayer(type)])),
  }),

  normalRecords: {
    starPray: ({ view, realm }) =>
      Object.fromEntries(
        TYPES.flatMap((type): [EBlessingType, Blessing][] => {
          const prayer = view.prayers[type];
          if (!prayer) return [];
          const { pool, active, receivedIds, freeEndTs } = prayer;
          const isFree = freeEndTs <= realm.now();
          return [[type, { id: type, items: weighed(pool), active, receivedIds, freeEndTs: isFree ? 0 : freeEndTs }]];
        }),
      ),
  },

  routes: {
    [NormalActivityProto.STAR_PRAY](player, { id = 0, num = 1 }) {
      const found = prayerOf(player, id);
      const cost = prayCost(id, num, getStarPrayDiscount(gxls.getter, perksOf(player)));
      if (!found || !cost) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = isLinkOpen(player, 'lyXBMain') ? pay(player, [cost]) : refuse(EStatusCode.NOT_OPEN);
      if (refusal) return refusal;
      const [prayer, type] = found;
      const ids = Array.from({ length: num }, () => drawFrom(prayer, type));
      if (prayer.pool.every(({ num: left }) => !left)) prayer.pool = newPool(type);
      prayer.active += num;
      const bonus = gxls.getter.arrayMultiplyByTimes(prayRow(type)!.prayReward, num);
      const { items } = give(
        player,
        gxls.getter.addXlsGoods([...ids.flatMap((each) => prayItem(each)!.items), ...bonus]),
      );
      notifyNormal(player, 'starPray');
      return { ids, reward: items };
    },

    [NormalActivityProto.GET_STAR_PRAY_ACTIVITY_REWARD](player, { id = 0, num = 0 }) {
      const [prayer, type] = prayerOf(player, id) ?? [];
      const chest = type && prayRow(type)!.activeLevel.find(([, lucky]) => lucky === num);
      if (!prayer || !chest) return refuse(EStatusCode.INVALID_PARAM);
      if (prayer.receivedIds.includes(num)) return refuse(EStatusCode.ALREADY_RECEIVED);
      if (prayer.active < num) return refuse(EStatusCode.CONDITION_NOT_MET);
      prayer.receivedIds.push(num);
      startChestsOver(prayer, type!);
      const { items } = give(player, goodsOf(chest[0]));
      notifyNormal(player, 'starPray');
      return { reward: items };
    },

    [NormalActivityProto.REFRESH_STAR_PRAY](player, { id = 0 }) {
      const [prayer, type] = prayerOf(player, id) ?? [];
      if (!prayer || !type) return refuse(EStatusCode.INVALID_PARAM);
      if (!isLinkOpen(player, 'lyXBMain')) return refuse(EStatusCode.NOT_OPEN);
      const now = player.realm.now();
      // The client doesn't ask for confirmation once its own clock says that the refresh is free.
      if (prayer.freeEndTs <= now + TOLERANCE_MS) prayer.freeEndTs = now + FREE_REFRESH_HOURS * HOUR_MS;
      else {
        const refusal = pay(player, prayRow(type)!.refreshSpend.slice(0, 1));
        if (refusal) return refusal;
      }
      prayer.pool = newPool(type);
      notifyNormal(player, 'starPray');
    },

    /** The client's countdown has ended. */
    [NormalActivityProto.REFRESH_STAR_PRAY_FREE](player, { id = 0 }) {
      const [prayer] = prayerOf(player, id) ?? [];
      if (!prayer) return refuse(EStatusCode.INVALID_PARAM);
      if (prayer.freeEndTs <= player.realm.now() + TOLERANCE_MS) prayer.freeEndTs = 0;
      notifyNormal(player, 'starPray');
    },
  },
});
