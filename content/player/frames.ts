import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { EShopId, EShopRefreshType, ShopIdsInfo } from '@/items/shop/shopTypes';
import { MEDITATION } from '../growth/cultivation/links';
import { trialLooks } from '../growth/cultivation/trials';
import { bubbleItem, headFrameItem } from '../growth/looks';
import { idsOf } from '../ids';
import { type GoodContent, goods } from '../items/shops/define';
import { range } from '../numbers';
import { addTo } from '../table';

const id = idsOf('player');
const SHOP = EShopId.SHOP11;
const ranks = range(1, 7);

const linksOf = (itemOf: (rank: number) => number) =>
  ranks.map((rank) => ({
    id: 1001 + rank,
    link: trialLooks.includes(itemOf(rank)) ? MEDITATION : ShopIdsInfo[SHOP]!.linkId,
  }));

/** The frames and bubbles that no trial gives are sold in the treasury, below its weekly goods. */
const wares = [headFrameItem, bubbleItem].flatMap((itemOf) =>
  ranks
    .filter((rank) => !trialLooks.includes(itemOf(rank)))
    .map((rank): GoodContent => [[itemOf(rank), 1], [EResourceId.XIAN_YU, 150 * rank]]),
); // prettier-ignore

export default [
  ...goods(SHOP, id(1), wares, { refreshType: EShopRefreshType.MONTH, maxNum: 1 }),
  addTo(EXlsName.HEAD_ICON_FRAME, linksOf(headFrameItem)),
  addTo(EXlsName.BUBBLE_FRAME, linksOf(bubbleItem)),
];
