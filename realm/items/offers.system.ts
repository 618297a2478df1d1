// The daily deal, the flash sale's free reward and the discount shop. The recharge system takes the payments.
import { ActivityProto } from '@/activities/activityProto';
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EStatusCode } from '@/core/constants/statusCode';
import { isDiscountUnlocked } from '@/items/offers/offerRules';
import { DAILY_DISCOUNT } from '@/recharge/rechargeRules';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { purchasesOf } from '../recharge/orders.system';
import type { Product } from '../recharge/products';
import { addCount, buyWithinLimit, claimedIds, countsOf, type Tally } from '../server/limits';
import type { Player } from '../server/player';
import { Refusal, refuse, system } from '../server/system';
import { claimedPrizes, claimPrizes, type Prizes } from '../social/prizes';
import { currentMainTask } from '../social/tasks/worldTasks.system';

declare module '../server/system' {
  interface PlayerRecord {
    offers: {
      /** Money and vouchers spent in all; the flash sale shows from a certain sum on. */
      spent: number;
      /** The discount shop: the goods bought before, the repeat purchases left, and progress to the big gift. */
      boughtIds: number[];
      repeats: number;
      process: number;
    };
  }
}
declare module '@/config/tables' {
  interface GlobalParams {
    /** The flash sale's free reward of each day. */
    miaoShaReward: Goods[];
  }
}

const DISCOUNTED = Array.from({ length: 9 }, (_, index) => 40101 + index);
const BIG_GIFT = DISCOUNTED.at(-1);
const PURCHASES_PER_BIG_GIFT = 10;

const flashReward: Tally = { key: 'offers.flashReward', per: 'day' };
const spentToday: Tally = { key: 'offers.spentToday', per: 'day' };
const [MONEY, VOUCHERS] = [0, 1];

function progressOf(player: Player) {
  const { [MONEY]: money = 0, [VOUCHERS]: costNum = 0 } = countsOf(player, spentToday);
  const point = gxls.getter.getPointType(EPointKey.DAILY_TASK_ACTIVITY, EPointCycleType.DAILY);
  return { rechargePrice: Math.round(100 * money), activeNum: player.view.point[point] ?? 0, costNum };
}

/** The tasks of the discount shop. Each brings one more repeat purchase. */
const repeats: Prizes = {
  layer: 'lyCZMain',
  until: 'day',
  tally: () => ({ key: 'offers.discountTasks', per: 'day' }),
  all(player) {
    const { rechargePrice, activeNum, costNum } = progressOf(player);
    return [
      { id: 1, isEarned: true, goods: [] },
      { id: 2, isEarned: rechargePrice >= 600, goods: [] },
      { id: 3, isEarned: activeNum >= 100, goods: [] },
      { id: 4, isEarned: costNum >= 30, goods: [] },
      { id: 5, isEarned: rechargePrice >= 10000, goods: [] },
    ];
  },
  taken: (player, ids) => void (player.data.offers.repeats += ids.length),
  unclaimed: 'mailed',
};

const discounted: Product = {
  offer(player, { row }) {
    const { boughtIds, repeats, process } = player.view.offers;
    const progress = { mainTaskId: currentMainTask(player)?.id ?? Infinity, level: player.view.userInfo.lv };
    if (!isDiscountUnlocked(row.id, progress)) return refuse(EStatusCode.NOT_OPEN);
    const isAllowed = row.id === BIG_GIFT ? process >= PURCHASES_PER_BIG_GIFT : repeats || !boughtIds.includes(row.id);
    return isAllowed ? goodsOf(row.reward) : refuse(EStatusCode.NO_TIMES_LEFT);
  },
  deliver({ data: { offers } }, { row }) {
    offers.process += row.id === BIG_GIFT ? -PURCHASES_PER_BIG_GIFT : 1;
    if (row.id === BIG_GIFT) return;
    if (offers.boughtIds.includes(row.id)) offers.repeats--;
    else offers.boughtIds.push(row.id);
  },
};

export default system({
  prizes: [repeats],
  start: ({ rich }) => ({ offers: { spent: rich ? 648 : 0, boughtIds: [], repeats: 0, process: rich ? 13 : 0 } }),

  onPurchase(player, { money, vouchers }) {
    player.data.offers.spent += money + vouchers;
    addCount(player, spentToday, MONEY, money);
    addCount(player, spentToday, VOUCHERS, vouchers);
  },

  singleProducts: Object.fromEntries(DISCOUNTED.map((id) => [id, discounted])),

  routes: {
    [ActivityProto.GET_DAILY_DEAL]: (player) => ({ status: purchasesOf(player)[DAILY_DISCOUNT.id] ? 1 : 0 }),
    [ActivityProto.GET_MIANFEI_COST]: ({ view }) => ({ costNum: view.offers.spent }),
    [ActivityProto.GET_MIAOSHA_INFO]: (player) => ({ status: claimedIds(player, flashReward).length }),

    [ActivityProto.GET_MIAOSHA_REWARD](player) {
      const goods = gxls.getter.getGlobalParamById('miaoShaReward') ?? [];
      const claim = buyWithinLimit(player, flashReward, { id: 1, goods, price: [], limit: 1 });
      return claim instanceof Refusal ? claim : { status: 1, reward: claim.reward.items };
    },

    [ActivityProto.GET_DISCOUNTSHOP_INFO](player) {
      const { boughtIds: historyBuyIds, repeats: num, process } = player.view.offers;
      const taskIds = claimedPrizes(player, repeats);
      return { ...progressOf(player), taskIds, historyBuyIds, num, process, maxProcess: PURCHASES_PER_BIG_GIFT };
    },

    [ActivityProto.GET_DISCOUNTSHOP_TASK_REWARD](player, { taskId = 0 }) {
      const claim = claimPrizes(player, repeats, [taskId]);
      return claim instanceof Refusal ? claim : {};
    },
  },
});
