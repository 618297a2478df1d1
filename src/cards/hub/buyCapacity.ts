/*
 * Asks the player to confirm a purchase of card capacity, or shows a tip once the limit is
 * reached.
 */
import { gui, gxls, hasEnoughSpends, iconNameOf, sprintf_g } from '@/game';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { vipKeys } from '@/recharge/rechargeTypes';
import { cardMgr } from '../cardMgr';

/** Offers more room for cards. */
export function askToBuyCapacity(): void {
  const { getter } = gxls;
  const { cardBagIncrease } = chongZhiMgr.getVipPrivilegeByKey(vipKeys.shenMoBag);
  // The VIP bonus doesn't use up the limit: a capacity of 550 with a bonus of 50 is compared as
  // 500.
  if (cardMgr.getCardMaxNum() - cardBagIncrease >= (getter.getGlobalParamById('cardMax') ?? 0)) {
    gui.tidTip('LYSMMAIN_4');
    return;
  }
  const price = getter.getGlobalParamById('cardExpend') ?? [];
  const [item, num] = price[0] ?? [];
  const icon = iconNameOf(item);
  const buy = () => {
    // The price is checked on confirming, when the purse may differ from when the question opened.
    if (hasEnoughSpends(price)) cardMgr.extendCardNum({ num: 1 });
  };
  gui.confirm(sprintf_g('LYSMMAIN_5', `'${icon}'`, num, getter.getGlobalParamById('cardIncrement') ?? 0), buy);
}
