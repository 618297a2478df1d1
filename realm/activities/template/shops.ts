/** The shops of template activities. They are ordinary shops that are open, and keep their counts, for one turn. */
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { contentsOf } from '@/activities/template/templateRules';
import type { ETemplateActivityId } from '@/core/constants/activities';
import { EStatusCode } from '@/core/constants/statusCode';
import { shopRowOf } from '@/items/shop/shopTerms';
import { isShopGiftTaken, sellGood, takeShopGift } from '../../items/shop.system';
import { recordOf, type ShopRule } from '../../items/shops';
import type { Player } from '../../server/player';
import { Refusal, refuse } from '../../server/system';
import { isOpenTo, turnOf } from '../activities';
import { keyOfTemplate, templateKinds } from './template';

/** The rule for an event's shop: `shopRules: { [EShopId.X]: shopOfTemplate(ETemplateActivityId.X) }`. */
export const shopOfTemplate = (activityId: ETemplateActivityId): ShopRule => ({
  // The key is looked up on each call, so the rule can be built before `templateActivity` has
  // registered the activity.
  isOpen: (player) => isOpenTo(player, keyOfTemplate(activityId) ?? ''),
  // Without a turn the period ends at 0.
  periodEndTs: (player) => turnOf(player, keyOfTemplate(activityId) ?? '')?.endTs ?? 0,
});

/**
 * Returns a list of one record or none, so that `flatMap` drops a shop id that has no row.
 */
function shopRecord(player: Player, shopId: number) {
  const row = shopRowOf(shopId);
  if (!row) return [];
  const { id, items, buyItems } = recordOf(player, row);
  // A taken gift is shown by the shop's own id: shop 12 has `freeItems` of [12] afterwards, and []
  // before.
  return [{ id, items, buyItems, freeItems: isShopGiftTaken(player, id) ? [id] : [] }];
}

/**
 * Reduces a shop's result to the plain item list that a kind returns; `serve` wraps it in `reward`
 * again.
 */
const rewardOf = (result: ReturnType<typeof sellGood>) => (result instanceof Refusal ? result : result.reward.items);

templateKinds[ETemplateSubActivity.SHOPS] = {
  record: (player, { row }) => ({ shops: contentsOf(row).flatMap((id) => shopRecord(player, id)) }),
  // The shop id comes from the request, so it must belong to this part. Otherwise one open part
  // would give access to the shops of others.
  buy: (player, { row }, { shopId, shopItemId, num }) =>
    contentsOf(row).includes(shopId)
      ? rewardOf(sellGood(player, shopId, shopItemId, num))
      : refuse(EStatusCode.INVALID_PARAM),
  // Needs no such check, because the route finds the part by this very shop id.
  takeGift: (player, _part, shopId) => rewardOf(takeShopGift(player, shopId)),
};
