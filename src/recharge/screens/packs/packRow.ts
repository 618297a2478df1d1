import { sprintf_g } from '@/game';
import type { Gift } from '@/items/kit';
import { chongZhiMgr } from '../../chongZhiMgr';
import type { CZItem } from '../../rechargeStore';
import { priceText } from '../../rechargeUtils';

/** A shop item as `GiftRowView` shows it. */
export const giftOf = ({ id, pay, name, price, reward, curNum, limitNum }: CZItem): Gift => ({
  title: name,
  goods: reward,
  price: price ? priceText(chongZhiMgr.getPrice(pay)) : undefined,
  limit: limitNum,
  bought: curNum,
  limitText: sprintf_g('LYCZMAIN_19', curNum, limitNum),
  onBuy: () => chongZhiMgr.chong(pay, id),
});
