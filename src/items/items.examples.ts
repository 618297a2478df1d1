/*
 * Holds sample arguments for opening layers, keyed by the layer's name. Most are plain objects,
 * some are functions that build the arguments when called, and satisfies checks them against
 * LayerExamples without widening their types.
 */
import type { Goods } from '@/config/tables';
import { byLanguage } from '@/core/text/byLanguage';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { ITEM_DETAIL_TYPE } from './itemTypes';

/**
 * Amounts rise with the place in the list, from 1 for item 1102 to 16 for item 3101, so cells are
 * easy to tell apart. With 16 entries, the 6.25 each gets in lyRewardGeneralShow adds up to 100.
 */
const pool = [1102, 3003, 1004, 1303, 1302, 3002, 1003, 3103, 3105, 1101, 1301, 3001, 3102, 3106, 3104, 3101].map(
  (id, index): Goods => [id, 1 + index, 1 + index],
);

/**
 * In lyRewardsPopup, index >> 1 lets two neighbouring ranks share a reward: 1303, 1303, 1302,
 * 1302, 1301, 1301.
 */
export default {
  lyItemDetail2: { id: 1004, detailType: ITEM_DETAIL_TYPE.BAG, num: 3 },
  lyItemDetailBox: { id: 1302, detailType: ITEM_DETAIL_TYPE.BAG, num: 12 },
  lyItemDetailMix: { id: 1303 },
  lyShowReward: {
    items: [
      { id: 3101, num: 10 },
      { id: 3003, num: 5 },
      { id: 202, num: 300 },
    ],
  },
  lyShowReward2: {
    items1: [3101, 3003, 202].map((id) => ({ id, num: 10 })),
    items2: [1101, 1102, 1301, 1302, 3002, 201].map((id) => ({ id, num: 2 })),
  },
  lyShowReward1: { reward: pool, key: 'YFYK' },
  lyItemSource: { id: 3002 },
  // Being a function, this picks the language when the example is asked for, not when the module
  // loads.
  lyRewardDetail: () => ({
    rewards: pool.slice(0, 3),
    des: byLanguage('通关本章后可领取', 'Clear this chapter to claim them'),
  }),
  lyRewardGeneralShow: { title: 'VIP 1', data: pool.map(([id, num]) => ({ id, num, per: 6.25 })) },
  lyRewardsPreview: { title: 'VIP 1', dec: 'VIP 1 – VIP 15', rewards: pool, isTop: true },
  lyRewardsPopup: {
    data: ['I', 'II'].map((tabTxt) => ({
      tabTxt,
      myRank: 7,
      data: [
        [1, 1],
        [2, 2],
        [3, 3],
        [4, 10],
        [11, 50],
        [-1, -1],
      ].map(([rankMin = 0, rankMax = 0], index) => ({ rankMin, rankMax, reward: 1303 - (index >> 1) })),
    })),
  },
  lySelectItem: { items: pool.slice(0, 4), defaultIdx: 1, callback: () => undefined },
  // Both languages share the one cost string, so the icon and the amount are the same in each.
  lyOperatorResource: () => {
    const cost = "<img src='fire-gem.azure' width=40 height=40 align=center /> ×1";
    return { desc: byLanguage(`是否消耗${cost}继续？`, `Spend ${cost} to go on?`), resourceId: 3001, consumeNum: 1 };
  },
  lyShangHuiSelect: { type: 0, shopId: 1, xlsId: 1200101, cb: () => undefined },
  lyCommonRewardPreview: {
    rewards: [
      [3101, 10],
      [3003, 5],
      [202, 300],
    ],
  },
} satisfies LayerExamples;
