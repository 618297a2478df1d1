// The star prayers: two kinds of pools with their prizes, costs and chests.
import { EBlessingType } from '@/activities/normal/normalData';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EShopRefreshType } from '@/items/shop/shopTypes';
import { itemOf } from '../../cards/cards';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { goods } from '../../items/shops/define';
import { TALLY } from '../../modes/miniGames/tally';
import {
  CASKET,
  CHOICE,
  CORE,
  ELIXIR,
  JADE,
  LAMP,
  LANTERN,
  PILL,
  SAND,
  STAR_SOUL,
  STONES,
  THRESHOLD,
} from '../../recharge/goods';
import { rewards } from '../../recharge/sale';
import { t, table, texts } from '../../table';

const id = idsOf('activities');
const { MIDDLE_BLESSING, BIG_BLESSING } = EBlessingType;

/** What the stars are asked with. */
export const INCENSE = id(5100);
const [FOX, GODDESS, PENG, DRAGON] = [3101, 5401, 3202, 5201];

type Prize = [goods: Goods, weight: number, count: number];

interface Prayer {
  type: EBlessingType;
  one: number;
  ten: number;
  refresh: number;
  bonus: number;
  grand: Goods[];
  others: Prize[];
  /** The lucky value of each chest, with what it holds. */
  chests: [lucky: number, ...goods: Goods[]][];
}

const prayers: Prayer[] = [
  {
    type: MIDDLE_BLESSING, one: 10, ten: 95, refresh: 20, bonus: 4,
    grand: [[CHOICE, 1], [LAMP, 3], [ELIXIR, 2], [STAR_SOUL, 6]],
    others: [
      [[SAND, 5], 14, 3], [[LANTERN, 1], 14, 3], [[CASKET, 1], 10, 2], [[CORE, 2000], 16, 3], [[STONES, 75_000], 16, 3],
      [[THRESHOLD, 10], 14, 3], [[PILL, 1], 12, 2], [[JADE, 30], 12, 3], [[JADE, 60], 6, 1], [[STAR_SOUL, 1], 8, 2],
    ],
    chests: [[10, [LANTERN, 2]], [30, [CORE, 4000]], [60, [LAMP, 1]], [100, [CASKET, 2]], [150, [STAR_SOUL, 5]], [200, [CHOICE, 1]]],
  },
  {
    type: BIG_BLESSING, one: 30, ten: 285, refresh: 50, bonus: 12,
    grand: [[itemOf(FOX), 1], [itemOf(GODDESS), 1], [itemOf(PENG), 1], [itemOf(DRAGON), 1], [STAR_SOUL, 20]],
    others: [
      [[LAMP, 1], 10, 2], [[STAR_SOUL, 2], 10, 2], [[CASKET, 2], 14, 3], [[JADE, 100], 14, 3], [[CORE, 10_000], 16, 3],
      [[STONES, 300_000], 16, 3], [[THRESHOLD, 40], 14, 3], [[ELIXIR, 1], 6, 1], [[SAND, 20], 12, 3], [[LANTERN, 4], 12, 2],
    ],
    chests: [[10, [CASKET, 1]], [30, [LAMP, 2]], [60, [STAR_SOUL, 6]], [100, [CHOICE, 1]], [150, [ELIXIR, 2]], [200, [CHOICE, 3]]],
  },
]; // prettier-ignore

const chestId = (type: number, index: number) => id(5100 + 20 * type + index);
const prizeId = (type: number, index: number) => 100 * type + index;

export const pools = [
  table(
    EXlsName.STAR_PRAY,
    prayers.map(({ type, one, ten, refresh, bonus, chests }) => ({
      id: type,
      spend: [[1, INCENSE, one], [10, INCENSE, ten]],
      refreshSpend: [[JADE, refresh]],
      prayReward: [[TALLY, bonus]],
      activeLevel: chests.map(([lucky], index) => [chestId(type, index), lucky]),
    })),
    { refreshSpend: EXlsName.GLOBAL_ITEM, prayReward: EXlsName.GLOBAL_ITEM, activeLevel: EXlsName.GLOBAL_REWARD },
  ),
  table(
    EXlsName.PRAY_ITEMS,
    prayers.flatMap(({ type, grand, others }) => [
      ...grand.map((prize, index) => ({
        id: prizeId(type, index), type, items: [prize], weight: 6, count: 1,
        isGrand: 1 as const,
      })),
      ...others.map(([prize, weight, count], index) => ({
        id: prizeId(type, 50 + index), type, items: [prize], weight, count,
      })),
    ]),
    { items: EXlsName.GLOBAL_ITEM },
  ),
  rewards(
    prayers.flatMap(({ type, chests }) => chests.map(([, ...prize], index) => ({ id: chestId(type, index), goods: prize }))),
  ),
]; // prettier-ignore

export const incense = [
  ...items([
    {
      id: INCENSE,
      type: EBagType.PROP,
      icon: 'incense.violet',
      quality: 4,
      name: t('祈星香', 'Star incense'),
      desc: t('点燃此香，星宿便会低头听愿。', 'Light it, and the stars lean down to hear a wish.'),
    },
  ]),
  ...goods(11, id, [[5900, [INCENSE, 10], [JADE, 50]]], { refreshType: EShopRefreshType.WEEK, maxNum: 30 }),
  ...goods(1, id, [[5910, [INCENSE, 10], [STONES, 200_000]]], { refreshType: EShopRefreshType.DAY, maxNum: 1 }),
];

export default texts({
  PFMIDDLEBLESSING: t(
    "消耗<img src='%s' width=36 height=36 align=center/>%s，立即更换奖池？",
    "Spend <img src='%s' width=36 height=36 align=center/>%s on new prizes?",
  ),
  LYBLESSINGTIPS_0: t('祈福概率', 'Chances'),
  LYBLESSINGTIPS_1: t('概率随奖池剩余变化，已取尽者不再出现。', 'The chances follow what is left. A prize that is gone doesn’t return until the next pool.'),
  LYBLESSINGTIPS_2: t('星光未落，请稍候', 'Wait until the stars have answered'),
  // The same dialog shows the pools of the ceremony and of the card challenge.
  PFACTIVITYCEREMONYMAIN_1: t('以上为每次抽取的概率。', 'These are the chances of each draw.'),
  PFXINYUANZHAOHUAN_2: t('以上为每次召唤的概率，所选心愿亦在其中。', 'These are the chances of each summons. Your wish is among them.'),
  PRAY_ONE: t('祈福一次', 'Pray once'),
  PRAY_TEN: t('祈福十次', 'Pray ten times'),
  PRAY_LUCK: t('星缘', 'Favour'),
  PRAY_SKIP: t('跳过', 'Skip'),
  PRAY_SHOP: t('购香', 'Incense'),
  PRAY_ODDS: t('概率', 'Chances'),
  PRAY_CHEST: t('星缘%s', 'At %s'),
}); // prettier-ignore
