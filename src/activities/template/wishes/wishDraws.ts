// How a wish is offered, paid and sent, from the page of its event and from the results.
import { colorStr, gd, getNumById, type Goods, gui, gutil_char, sprintf } from '@/game';
import { hasRoomFor, holds, priceQuestion } from '@/cards/recruit/askToDraw';
import { cardOfItem } from '@/cards/recruit/wish/wishRules';
import { ETemplateActivityId } from '@/core/constants/activities';
import type { PendingRequest } from '@/core/events/pendingRequest';
import { getItemNameByID } from '@/items/cells/itemLooks';
import type { DrawCount } from '@/items/kit';
import { type DrawPayment, drawPayment, freeDrawsLeft, LotterySpend } from '../drawCosts';
import { tempActivityMgr } from '../tempActivityMgr';
import type { TemplateActivityProto } from '../templateProto';
import { drawsUsed, drawsToGuarantee, type Wish, wishOf, wishPricesOf, type WishState } from './wishRules';

type WishRequest = PendingRequest<(typeof TemplateActivityProto)['XINYUAN_DRAW']>;

interface WishTexts {
  free: string;
  /** Until the free draws return. */
  refresh: string;
  /** How many draws are left, and the name of the wish. */
  within: string;
  /** The question before jade is spent. Without it a draw is paid as the button says. */
  jade?: { all: string; rest: string; muteKey: string };
}

const guests: WishTexts = {
  free: 'LYIPLINKRECRUIT_4',
  refresh: 'LYIPLINKRECRUIT_5',
  within: 'LYIPLINKRECRUIT_3',
  jade: { all: 'LYIPLINKRECRUIT_8', rest: 'LYIPLINKRECRUIT_9', muteKey: 'pfIPLinkRecruit' },
};

const wishTexts: Partial<Record<number, WishTexts>> = {
  [ETemplateActivityId.SHEN_KA]: { free: 'LYDFRECRUIT_10', refresh: 'LYDFRECRUIT_11', within: 'PFXINYUANZHAOHUAN_0' },
  [ETemplateActivityId.SHEN_QI]: {
    ...guests,
    within: 'ACTIVITYARTIFATC_14',
    jade: { all: 'ACTIVITYARTIFATC_13', rest: 'LYIPLINKRECRUIT_9', muteKey: 'pfArtifactRecruit' },
  },
};
export const wishTextsOf = (activityId: number): WishTexts => wishTexts[activityId] ?? guests;

export const wishStateOf = (activityId: number): WishState =>
  tempActivityMgr.getActivityInfoByActivityId(activityId).xinYuan ?? {};

/** The confirmed wish of an event. */
export const currentWish = (activityId: number): Wish | undefined => wishOf(activityId, wishStateOf(activityId).id);

export const wishName = ({ itemId }: Wish): string => getItemNameByID(itemId);

/** "Within 12 draws: Zhujiu". */
export function guaranteeText(activityId: number, wish: Wish): string {
  const left = drawsToGuarantee(wish, wishStateOf(activityId));
  return sprintf(gutil_char(wishTextsOf(activityId).within), left, wishName(wish));
}

/** How so many draws are paid now; nothing if the event has no prices. */
function wishPayment(activityId: number, num: DrawCount): DrawPayment | undefined {
  const prices = wishPricesOf(activityId);
  return prices && drawPayment(prices, drawsUsed(wishStateOf(activityId)), num, getNumById);
}

/** The costs on a draw button. Of a mixed payment they are the items, of which some are missing. */
export function shownCosts(activityId: number, num: DrawCount): Goods[] {
  const payment = wishPayment(activityId, num);
  return payment?.spend === LotterySpend.mix
    ? [wishPricesOf(activityId)!.items[num === 1 ? 0 : 1]]
    : (payment?.costs ?? []);
}

/** "Free: 1"; empty once the free draws are used. */
export function freeText(activityId: number): string {
  const prices = wishPricesOf(activityId);
  const left = prices ? freeDrawsLeft(prices, drawsUsed(wishStateOf(activityId))) : 0;
  return left ? sprintf(gutil_char(wishTextsOf(activityId).free), colorStr(String(left), '#63e172')) : '';
}

/** Checks the wish, the room for cards and the price, asks before jade is spent, and then passes on the sent request. */
export function askToWish(activityId: number, num: DrawCount, onSent: (request: WishRequest) => void): void {
  const [wish, payment] = [currentWish(activityId), wishPayment(activityId, num)];
  // Results may still be open when their event has ended.
  const { endTs = 0 } = tempActivityMgr.getActivityInfoByActivityId(activityId);
  if (endTs <= gd.sysTs || !payment) return gui.tidTip('sameless_178');
  if (!wish) return gui.tidTip('PFXINYUANZHAOHUAN_1');
  if (cardOfItem(wish.itemId) && !hasRoomFor(num)) return;
  const send = () => onSent(tempActivityMgr.xinYuanTemplateDraw(activityId, num, payment.type));
  const [cost, topUp] = payment.costs;
  const { jade } = wishTextsOf(activityId);
  if (payment.spend === LotterySpend.prop && !holds(cost!)) return;
  if (payment.spend === LotterySpend.money && jade)
    return gui.confirm(priceQuestion(jade.all, cost!), send, jade.muteKey);
  if (payment.spend === LotterySpend.mix && jade)
    return gui.confirm(
      priceQuestion(jade.rest, topUp!, payment.paidDraws, getItemNameByID(cost![0])),
      send,
      jade.muteKey,
    );
  send();
}
