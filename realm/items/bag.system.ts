import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { ItemRow } from '@/config/rows/items';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import type { BagData } from '@/items/bag/bagData';
import { bagKeyOf, EBagType } from '@/core/constants/bagTypes';
import { pillGain } from '@/growth/cultivation/cultivationRules';
import { BagProto } from '@/items/bag/bagData';
import { EBagUseType } from '@/items/itemTypes';
import '@/player/userAccessor';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { give, isCount, itemGivers, pay, SINGLE, takeFromBag } from '../server/goods';
import type { Player } from '../server/player';
import { count as countPoint } from '../server/points';
import { type Refusal, refuse, system } from '../server/system';

declare module '../server/system' {
  interface Lists {
    /** What using an item does, by use type. */
    itemUses: Partial<Record<number, Use>>;
    /** What composing fragments does, by bag type. It takes precedence over the item's effect. */
    compositions: Partial<Record<number, Use>>;
  }
  interface PlayerRecord {
    bag: BagData;
  }
}

const rowOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
const times = (goods: readonly Goods[], factor: number): Goods[] => gxls.getter.arrayMultiplyByTimes(goods, factor);

/** Returns the goods that using an item `uses` times yields. `choice` is the index that the player picked. */
type Use = (player: Player, row: ItemRow, uses: number, choice: number) => Goods[] | Refusal;

/** What the player's talents add to cultivation pills; the spell system replaces these. */
export const pillPerks = {
  /** Further pills a day. */
  number: (_player: Player): number => 0,
  /** A bonus in parts of 10000 on what each gives. */
  effect: (_player: Player): number => 0,
};

/** A stack of every item that lies in the bag and stacks, for the test account. Each kind of gear gives its own pieces. */
function oneOfEach(): BagData {
  const bag: BagData = {};
  for (const { id, type } of rowsOf(EXlsName.GLOBAL_ITEM)) {
    if (type && type !== EBagType.CARD && !SINGLE.includes(type) && !itemGivers[id])
      (bag[bagKeyOf(type)] ??= []).push({ id, num: 100 + ((id * 37) % 900) });
  }
  return bag;
}

export default system({
  itemUses: {
    [EBagUseType.EXCHANGE]: (_player, { effectPara }, count) => times(effectPara as Goods[], count),
    [EBagUseType.XIU_LIAN](player, row, count) {
      const taken = player.view.point[gxls.getter.getPointType(EPointKey.XIU_WEI_DAN, EPointCycleType.DAILY)] ?? 0;
      const limit = gxls.getter.getXiuWeiDanLimit(player.view.userInfo.lv) + pillPerks.number(player);
      if (taken + count > limit) return refuse(EStatusCode.NO_TIMES_LEFT);
      countPoint(player, EPointKey.XIU_WEI_DAN, count);
      return [[EResourceId.XIU_WEI, pillGain(row, player.view.userInfo.lv, pillPerks.effect(player)) * count]];
    },
    [EBagUseType.RANDOM_GIFT]: (_player, { effectPara }, count) =>
      Array.from({ length: count }, () => gxls.getter.getRandomItemsByRewardId(Number(effectPara))!),
    [EBagUseType.SPECIAL_GIFT](_player, { effectPara }, count, choice) {
      const chosen = gxls.getter.getRewardById(Number(effectPara))?.[choice];
      return chosen ? times([chosen], count) : refuse(EStatusCode.INVALID_PARAM);
    },
  },

  start: ({ rich }) => ({
    bag: rich
      ? oneOfEach()
      : {
          prop: [
            { id: 1001, num: 5 },
            { id: 1101, num: 10 },
            { id: 1301, num: 2 },
          ],
        },
  }),
  login: ({ data }) => ({ bag: data.bag }),

  routes: {
    [BagProto.ITEM_USE](player, { items = [] }) {
      const { compositions, itemUses } = player.realm.lists;
      const gains: Goods[] = [];
      for (const { id = 0, num = 0, idx = 0 } of items) {
        const row = rowOf(id);
        const use = compositions[row?.type ?? 0] ?? itemUses[row?.effect ?? 0];
        if (!row || !use || !isCount(num)) return refuse(EStatusCode.INVALID_PARAM);
        if (player.view.userInfo.lv < (row.levelUse ?? 0)) return refuse(EStatusCode.CONDITION_NOT_MET);
        const refusal = pay(player, [[id, num * (row.effectSpend || 1)]]);
        if (refusal) return refusal;
        const result = use(player, row, num, idx);
        if (!Array.isArray(result)) return result;
        gains.push(...result);
      }
      return { reward: give(player, gxls.getter.addXlsGoods(gains)) };
    },

    [BagProto.ITEM_SELL](player, { items = [] }) {
      const gains: Goods[] = [];
      for (const { id = 0, num = 0, _id } of items) {
        const price = rowOf(id)?.sellPrice;
        const held =
          player.data.bag[bagKeyOf(rowOf(id)?.type ?? 0)]?.reduce(
            (sum, item) => sum + (item?.id === id && (!_id || item._id === _id) ? item.num : 0),
            0,
          ) ?? 0;
        if (!price || !isCount(num)) return refuse(EStatusCode.INVALID_PARAM);
        if (held < num) return refuse(EStatusCode.NOT_ENOUGH_ITEM);
        takeFromBag(player, id, num, _id);
        gains.push(...times(price, num));
      }
      return { reward: give(player, gains) };
    },
  },
});
