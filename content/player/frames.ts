import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { EShopId, EShopRefreshType, ShopIdsInfo } from '@/items/shop/shopTypes';
import { MEDITATION } from '../growth/cultivation/links';
import { trialLooks } from '../growth/cultivation/trials';
import { bubbleItem, headFrameItem } from '../growth/looks';
import { idsOf } from '../ids';
import { goods } from '../items/shops/define';
import { range } from '../numbers';
import { addTo } from '../table';

const SHOP = EShopId.SHOP11;
const ranks = range(1, 7);

const linksOf = (itemOf: (rank: number) => number) =>
  ranks.map((rank) => ({
    id: 1001 + rank,
    link: trialLooks.includes(itemOf(rank)) ? MEDITATION : ShopIdsInfo[SHOP]!.linkId,
  }));

/** The frames and bubbles that no trial gives are sold in the treasury, below its weekly goods. */
const wares: [number: number, itemOf: (rank: number) => number, rank: number][] = [
  [1, headFrameItem, 3],
  [2, bubbleItem, 2],
  [3, bubbleItem, 4],
  [4, bubbleItem, 6],
  [5, bubbleItem, 7],
];

export default [
  ...goods(
    SHOP,
    idsOf('player'),
    wares.map(([number, itemOf, rank]) => [number, [itemOf(rank), 1], [EResourceId.XIAN_YU, 150 * rank]]),
    { refreshType: EShopRefreshType.MONTH, maxNum: 1 },
  ),
  addTo(EXlsName.HEAD_ICON_FRAME, linksOf(headFrameItem)),
  addTo(EXlsName.BUBBLE_FRAME, linksOf(bubbleItem)),
];
