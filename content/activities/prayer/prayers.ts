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

/** Prizes and chests are numbered within their prayer. */
type Prize = [number: number, goods: Goods, weight: number, count: number];

interface Prayer {
  type: EBlessingType;
  one: number;
  ten: number;
  refresh: number;
  bonus: number;
  grand: [number: number, ...goods: Goods][];
  others: Prize[];
  /** The lucky value of each chest, with what it holds. */
  chests: [number: number, lucky: number, ...goods: Goods[]][];
}

const prayers: Prayer[] = [
  {
    type: MIDDLE_BLESSING, one: 10, ten: 95, refresh: 20, bonus: 4,
    grand: [[0, CHOICE, 1], [1, LAMP, 3], [2, ELIXIR, 2], [3, STAR_SOUL, 6]],
    others: [
      [50, [SAND, 5], 14, 3], [51, [LANTERN, 1], 14, 3], [52, [CASKET, 1], 10, 2], [53, [CORE, 2000], 16, 3], [54, [STONES, 75_000], 16, 3],
      [55, [THRESHOLD, 10], 14, 3], [56, [PILL, 1], 12, 2], [57, [JADE, 30], 12, 3], [58, [JADE, 60], 6, 1], [59, [STAR_SOUL, 1], 8, 2],
    ],
    chests: [[0, 10, [LANTERN, 2]], [1, 30, [CORE, 4000]], [2, 60, [LAMP, 1]], [3, 100, [CASKET, 2]], [4, 150, [STAR_SOUL, 5]], [5, 200, [CHOICE, 1]]],
  },
  {
    type: BIG_BLESSING, one: 30, ten: 285, refresh: 50, bonus: 12,
    grand: [[0, itemOf(FOX), 1], [1, itemOf(GODDESS), 1], [2, itemOf(PENG), 1], [3, itemOf(DRAGON), 1], [4, STAR_SOUL, 20]],
    others: [
      [50, [LAMP, 1], 10, 2], [51, [STAR_SOUL, 2], 10, 2], [52, [CASKET, 2], 14, 3], [53, [JADE, 100], 14, 3], [54, [CORE, 10_000], 16, 3],
      [55, [STONES, 300_000], 16, 3], [56, [THRESHOLD, 40], 14, 3], [57, [ELIXIR, 1], 6, 1], [58, [SAND, 20], 12, 3], [59, [LANTERN, 4], 12, 2],
    ],
    chests: [[0, 10, [CASKET, 1]], [1, 30, [LAMP, 2]], [2, 60, [STAR_SOUL, 6]], [3, 100, [CHOICE, 1]], [4, 150, [ELIXIR, 2]], [5, 200, [CHOICE, 3]]],
  },
]; // prettier-ignore

const chestId = (type: number, number: number) => id(5100 + 20 * type + number);
const prizeId = (type: number, number: number) => 100 * type + number;

export const pools = [
  table(
    EXlsName.STAR_PRAY,
    prayers.map(({ type, one, ten, refresh, bonus, chests }) => ({
      id: type,
      spend: [[1, INCENSE, one], [10, INCENSE, ten]],
      refreshSpend: [[JADE, refresh]],
      prayReward: [[TALLY, bonus]],
      activeLevel: chests.map(([number, lucky]) => [chestId(type, number), lucky]),
    })),
    { refreshSpend: EXlsName.GLOBAL_ITEM, prayReward: EXlsName.GLOBAL_ITEM, activeLevel: EXlsName.GLOBAL_REWARD },
  ),
  table(
    EXlsName.PRAY_ITEMS,
    prayers.flatMap(({ type, grand, others }) => [
      ...grand.map(([number, ...prize]) => ({
        id: prizeId(type, number), type, items: [prize], weight: 6, count: 1,
        isGrand: 1 as const,
      })),
      ...others.map(([number, prize, weight, count]) => ({
        id: prizeId(type, number), type, items: [prize], weight, count,
      })),
    ]),
    { items: EXlsName.GLOBAL_ITEM },
  ),
  rewards(
    prayers.flatMap(({ type, chests }) => chests.map(([number, , ...prize]) => ({ id: chestId(type, number), goods: prize }))),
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
  PRAY_ODDS: t('概率', 'Odds'),
  PRAY_CHEST: t('星缘%s', 'At %s'),
}); // prettier-ignore
