import { getServerOpenDay, gui, gutil_char, sprintf_g } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { getItemNameByID } from '../../cells/itemLooks';
import { ownedState } from '../../kit/shopCell';
import { hasSubscription, vipLevel } from '../../playerStanding';
import { type ShopGood, unmetLimit } from '../shopTerms';
import { EShopId, EShopItemLimitType } from '../shopTypes';

export const needsSubscription = (shopId: number): boolean => shopId === EShopId.SHOP31 && !hasSubscription();

/** Handles a tap on a good: tells the player why it can't be bought, or goes on to `buy`. */
export function offerGood({ row, isSoldOut, isLocked }: ShopGood, buy: () => void): void {
  if (needsSubscription(row.shopId)) {
    const cb = () => uiLink.open('lyFLMain:2');
    return gui.confirm(gutil_char('PFFLDINGYUE_11'), cb);
  }
  if (isSoldOut) return gui.tidTip('LYSHANGHUISELECT_13');
  if (isLocked) return gui.tidTip('LYFDSHOP_2');
  const unmet = unmetLimit(row, { vipLv: vipLevel(), serverDay: getServerOpenDay(serverOpenTs()) });
  if (unmet) return gui.tidTip(unmet[0] === EShopItemLimitType.VIP ? 'PFVIPMAIN_5' : 'sameless_132', unmet[1]);

  const itemId = row.items[0]?.[0] ?? 0;
  const owned = ownedState(itemId);
  if (!owned) return buy();
  gui.confirm(
    sprintf_g(owned === 'study' ? 'LYSHANGHUISELECT_18' : 'LYSHANGHUISELECT_17', getItemNameByID(itemId)),
    buy,
    `PfShangHuiMainItem${owned}`,
  );
}
