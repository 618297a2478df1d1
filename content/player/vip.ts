import { EXlsName } from '@/config/xlsName';
import { range } from '../numbers';
import { table } from '../table';

const TOP_LEVEL = 15;
const giftOf = (level: number) => 14000 + level;

/** Bonuses in parts of 10000, further purchases a day, and places in the bag. */
export default table(
  EXlsName.VIP_BASE,
  range(0, TOP_LEVEL + 1).map((level) => ({
    id: level,
    level,
    xianShiIncrease: 500 * level,
    xiuWeiIncrease: 300 * level,
    lingQiIncrease: 300 * level,
    timeLimitIncrease: level,
    resScriptBuy: Math.floor(level / 2),
    hunQiBuy: Math.floor(level / 3),
    xiRangBuy: Math.floor(level / 4),
    cardBagIncrease: 10 * level,
    langXuanIncrease: 200 * level,
    xingXiuDiscount: 100 * level,
    ...(level && { gift: giftOf(level), price: [[202, 100 * level]], originalPrice: [[202, 300 * level]] }),
  })),
  { gift: EXlsName.GLOBAL_REWARD, price: EXlsName.GLOBAL_ITEM },
);

export const gifts = table(
  EXlsName.GLOBAL_REWARD,
  range(1, TOP_LEVEL).map((level) => ({ id: giftOf(level), reward: [[1102, level], [3001, 200 * level], [1003, 2 * level]] })),
); // prettier-ignore
