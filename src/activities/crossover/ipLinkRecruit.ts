/*
 * Answers whether the invitations have a free draw left, enough of the item that a draw costs, or
 * a free pack, reading the current data on each call and keeping no state.
 */
import { getNumById } from '@/game';
import { freeDrawsLeft } from '../template/drawCosts';
import { hasFreePack } from '../template/templateLists';
import { drawsUsed, wishPricesOf } from '../template/wishes/wishRules';
import { ipLinkId, ipLinkInfo } from './ipLinkRecord';
import { ipLinkPart } from './ipLinkRules';
import { IPLinkSub } from './ipLinkTypes';

/** What waits on the page of the invitations. */
export class IPLinkRecruit {
  refreshFree(): boolean {
    const prices = wishPricesOf(ipLinkId());
    return !!prices && freeDrawsLeft(prices, drawsUsed(ipLinkInfo().xinYuan ?? {})) > 0;
  }

  /** Whether the player holds a letter. */
  refreshProp(): boolean {
    // Looks at the first price only: if it asks for 1 of an item, holding 1 is enough. Without
    // prices there is no item, and the answer is false.
    const [item, num] = wishPricesOf(ipLinkId())?.items[0] ?? [];
    return !!item && getNumById(item) >= num!;
  }

  refreshGift(): boolean {
    return hasFreePack(ipLinkId(), ipLinkPart(IPLinkSub.PACKS)?.id ?? 0);
  }
}
