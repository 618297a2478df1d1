/*
 * Connects the ceremony to the red dots and to the shared handling of template activities. Each
 * dot's rule looks up the part its screen shows, checks that the activity runs, and only then asks
 * whether something is due. The join at the end ties fields of the activity's record to the dots
 * that depend on them. All of this is registered when the module is loaded.
 */
import { EMgr, gmgr, isItemsEnough } from '@/game';
import { ETemplateActivity } from '@/core/constants/activities';
import { goodRowOf } from '@/items/shop/shopTerms';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { drawPricesOf, freeDrawsLeft } from '../drawCosts';
import { joinTemplate } from '../templateJoins';
import { hasFreePack, hasTaskToClaim } from '../templateLists';

const TYPE = ETemplateActivity.QING_DIAN;

/** Whether a dot of the running ceremony is lit; it gets the part that a screen shows. */
const during = (screen: string, isDue: (activityId: number, subId: number) => boolean) => () => {
  const activities = gmgr.get(EMgr.TEMPLATEACTIVITY);
  const { activityId, subId } = activities.getActivityIdsByName(TYPE, screen);
  return !!subId && activities.isRunning(TYPE) && isDue(activityId, subId);
};

/**
 * Fetches the manager at each call, since this module only registers rules while it loads.
 */
const infoOf = (id: number) => gmgr.get(EMgr.TEMPLATEACTIVITY).getActivityInfoByActivityId(id);

/** The first visit to the shop is worth a dot; whoever has bought something knows the way. */
function canAffordFirstGood(activityId: number): boolean {
  const [shop] = infoOf(activityId).shops ?? [];
  // Any purchase puts the dot out for good, even if other goods are still affordable.
  if (!shop || shop.buyItems?.length) return false;
  return !!shop.items?.some((id) => isItemsEnough(goodRowOf(id)?.price ?? []));
}

addRedPointRules({
  lyActivityCeremony_pfActivityCeremonyMain: during('pfActivityCeremonyMain', (activityId, subId) => {
    // Only free draws light this dot, not silk in stock. A part without prices leaves it dark.
    const prices = drawPricesOf(subId);
    return !!prices && freeDrawsLeft(prices, infoOf(activityId).lottery ?? {}) > 0;
  }),
  lyActivityCeremony_pfActivityCeremonyTask: during('pfActivityCeremonyTask', hasTaskToClaim),
  lyActivityCeremony_pfActivityCeremonyAutumnTask: during('pfActivityCeremonyAutumnTask', hasTaskToClaim),
  lyActivityCeremony_pfActivityCeremonyXDGift: during('pfActivityCeremonyXDGift', hasTaskToClaim),
  lyActivityCeremony_pfActivityCeremonyShop: during('pfActivityCeremonyShop', canAffordFirstGood),
  lyActivityCeremony_pfActivityCeremonyGiftShop: during('pfActivityCeremonyGiftShop', hasFreePack),
});

/**
 * Adds the key to the known red points for type checking; nothing happens here at run time.
 */
declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    lyActivityCeremony_pfActivityCeremonyGiftShop: true;
  }
}

// The lottery field names the task dot too, because weaving also advances the tasks of the scroll:
// after 40 weaves the row for 35 can be claimed.
joinTemplate({
  type: TYPE,
  dots: [
    [['lottery'], 'lyActivityCeremony_pfActivityCeremonyMain', 'lyActivityCeremony_pfActivityCeremonyTask'],
    [['shops'], 'lyActivityCeremony_pfActivityCeremonyShop'],
    [['recharge'], 'lyActivityCeremony_pfActivityCeremonyGiftShop'],
    [
      ['pointTask', 'point'],
      'lyActivityCeremony_pfActivityCeremonyTask',
      'lyActivityCeremony_pfActivityCeremonyAutumnTask',
      'lyActivityCeremony_pfActivityCeremonyXDGift',
    ],
  ],
  // The page itself says that it is over.
  layers: ['lyCeremonyBattlePass', 'lyCeremonyDrawRecord'],
});
