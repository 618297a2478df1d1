// God travel. Its requests carry no target, so one claim or quick reward also harvests the resource pools.
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import { HOUR_MS } from '@/core/time/days';
import { EBagUseType } from '@/items/itemTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import {
  quickOffer,
  travelCap,
  travelPeriod,
  travelPillGain,
  travelRow,
  withTravelBonus,
} from '@/world/godTravel/godTravelRules';
import { FIRST_TRAVEL_LEVEL, type ShenYouRecord, TravelLink } from '@/world/godTravel/godTravelTypes';
import { quickLimits } from '@/world/resources/poolRules';
import { WanJieProto } from '@/world/worldProto';
import { EShenYouSpendType } from '@/world/worldTypes';
import { perksOf } from '../recharge/rechargeData';
import { amountOf, give, pay } from '../server/goods';
import { addCount, countsOf, type Tally } from '../server/limits';
import type { Player } from '../server/player';
import { count, isReached } from '../server/points';
import { refuse, system } from '../server/system';
import { mainTaskPoint } from './areas';
import { emptyPools, poolYield } from './resources/pools.system';

declare module '../server/system' {
  interface PlayerRecord {
    /** `receivedTs` is null until god travel opens. */
    godTravel: { id: number; receivedTs: number | null };
  }
}

/** Today's quick rewards, by their kind. */
const QUICK: Tally = { key: 'world.quickRewards', per: 'day' };
/** The first visit finds something to claim. */
const HEAD_START_MS = HOUR_MS;
const RICH_HEAD_START_MS = 3 * HOUR_MS;

function recordOf(player: Player): ShenYouRecord {
  const { id, receivedTs } = player.view.godTravel;
  const { FREE, BUY, EXTRA } = EShenYouSpendType;
  const { [FREE]: free = 0, [BUY]: buy = 0, [EXTRA]: extra = 0 } = countsOf(player, QUICK);
  return { id, free, buy, extra, ...(receivedTs !== null && { receivedTs }) };
}

/** The record, and the same counters in the form that the pools' panel reads. */
function stateOf(player: Player): { shenYou: ShenYouRecord; speedUpTimes: number } {
  const shenYou = recordOf(player);
  const freeLeft = quickLimits(perksOf(player)).free - shenYou.free!;
  return { shenYou, speedUpTimes: freeLeft > 0 ? -freeLeft : shenYou.buy! };
}

const notifyState = (player: Player) => player.notify({ world: stateOf(player) });

/** Raises god travel to a level of SHEN_YOU_REWARD. A level that is not higher changes nothing. */
export function raiseGodTravel(player: Player, id: number): void {
  if (id <= player.view.godTravel.id || !travelRow(id)) return;
  player.data.godTravel.id = id;
  notifyState(player);
}

/** The highest level that the main line has earned up to this task. */
const levelAt = (mainTask: number): number =>
  getConfigByFilter(EXlsName.SHEN_YOU_REWARD, ({ task = 0 }) => task <= mainTask).at(-1)?.id ?? FIRST_TRAVEL_LEVEL;

/** Starts the accrual if the link has opened. Returns whether it did. */
function setOut(player: Player): boolean {
  const link = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, TravelLink.MAIN);
  if (player.view.godTravel.receivedTs !== null || !link || !isReached(player, link.point ?? 0, link.para ?? 0))
    return false;
  player.data.godTravel = {
    id: Math.max(player.view.godTravel.id, levelAt(player.view.point[mainTaskPoint()] ?? 0)),
    receivedTs: player.realm.now() - (player.view.rich ? RICH_HEAD_START_MS : HEAD_START_MS),
  };
  return true;
}

/** The yield of a span of time. Periods end at fixed times, so a claim never loses a period that has begun. */
function travelYield(player: Player, fromTs: number, toTs: number): Goods[] {
  const { id, receivedTs } = player.view.godTravel;
  const row = travelRow(id);
  if (!row || receivedTs === null) return [];
  const every = (seconds: number, goods: Goods[]) =>
    gxls.getter.arrayMultiplyByTimes(goods, Math.floor(toTs / 1000 / seconds) - Math.floor(fromTs / 1000 / seconds));
  const { itemRewardTime = Infinity } = gxls.getter.getWorldConfig();
  const goods = [...every(travelPeriod(), row.regularReward), ...every(itemRewardTime, row.itemReward)];

  const { dispatchNum } = gxls.getter.getDispatchPara();
  const room = dispatchNum ? dispatchNum - amountOf(player, EResourceId.YOU_LI) : Infinity;
  return withTravelBonus(goods, { ...perksOf(player), xianShu: player.realm.lists.growthReaders.xianShu?.(player) })
    .map(([item, num]): Goods => [item, item === EResourceId.YOU_LI ? Math.min(num, room) : num])
    .filter(([, num]) => num > 0);
}

/** The goods that a claim would pay now. */
function accrued(player: Player): Goods[] {
  const now = player.realm.now();
  const since = player.view.godTravel.receivedTs ?? now;
  return gxls.getter.addXlsGoods(
    travelYield(player, since, Math.min(now, since + 1000 * travelCap(perksOf(player)))),
    poolYield(player, ({ calcTs }) => now - calcTs),
  );
}

export default system({
  start: () => ({ godTravel: { id: FIRST_TRAVEL_LEVEL, receivedTs: null } }),
  dailyVisit: notifyState,

  itemUses: {
    [EBagUseType.SHEN_YOU_PROMOTE]: ({ view }, row, num) =>
      gxls.getter.arrayMultiplyByTimes([travelPillGain(row, travelRow(view.godTravel.id)?.regularReward)], num),
  },

  onPoint(player, key) {
    if (key === EPointKey.ACTOR_LEVEL && setOut(player)) notifyState(player);
  },

  worldState(player) {
    setOut(player);
    return stateOf(player);
  },

  onWorldTask(player, { id }) {
    const [level] = getConfigByFilter(EXlsName.SHEN_YOU_REWARD, ({ task }) => task === id);
    if (level) raiseGodTravel(player, level.id);
  },
  onPrivilegeGranted: notifyState,

  routes: {
    [WanJieProto.GET_SHENYOU_INFO]: (player) => ({ reward: accrued(player).map(([id, num]) => ({ id, num })) }),

    [WanJieProto.RECEIVE_REWARD](player) {
      const goods = accrued(player);
      if (!goods.length) return refuse(EStatusCode.CONDITION_NOT_MET);
      emptyPools(player);
      if (player.view.godTravel.receivedTs !== null) {
        player.data.godTravel.receivedTs = player.realm.now();
        count(player, EPointKey.SHEN_YOU_NUM);
        notifyState(player);
      }
      return { reward: give(player, goods).items };
    },

    [WanJieProto.SPEEDUP_REWARD](player, { type }) {
      const ms = 1000 * (gxls.getter.getWorldConfig().speedTime ?? 0);
      const goods = gxls.getter.addXlsGoods(
        travelYield(player, 0, ms),
        poolYield(player, () => ms),
      );
      if (!goods.length) return refuse(EStatusCode.CONDITION_NOT_MET);
      const gap = player.view.cultivation.worldAvgLv - player.view.userInfo.lv;
      const offer = quickOffer(recordOf(player), perksOf(player), gap);
      // A player pays only for the kind that was asked for, and never while a free one is left.
      const isAgreed = offer.type === type || offer.type === EShenYouSpendType.FREE;
      if (!offer.left || !isAgreed) return refuse(EStatusCode.NO_TIMES_LEFT);
      const refusal = pay(player, offer.price);
      if (refusal) return refusal;
      addCount(player, QUICK, offer.type, 1);
      count(player, EPointKey.GUA_JI_SPEED_UP);
      notifyState(player);
      return { reward: give(player, goods).items };
    },
  },
});
