/** The wishes of template activities: one for each event, which outlasts its turn together with its count. */
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { paidWith } from '@/activities/template/drawCosts';
import { drawsUsed, headStartOf, wishOf, wishPricesOf, type WishState } from '@/activities/template/wishes/wishRules';
import { cardOfItem } from '@/cards/recruit/wish/wishRules';
import { ETemplateActivityId } from '@/core/constants/activities';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { checkRoom } from '../../cards/ownCards';
import { grantWishes } from '../../cards/recruit/grantWishes';
import { amountOf, pay } from '../../server/goods';
import { addCount, countsOf } from '../../server/limits';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { nextDayOf, type Part, partTally, templateKinds } from './template';

/** The item of the wish, the draws since it was last granted, and the turn in which they were counted. */
interface EventWish {
  id: number;
  curNum: number;
  round: number;
}

declare module '../../server/system' {
  interface Hooks {
    /** Runs after a player has wished so many times. */
    onWish(player: Player, activityId: number, num: number): void;
  }
  interface PlayerRecord {
    /** By activity. */
    eventWishes: Record<number, EventWish>;
  }
}

const [FREE, CURRENCY] = [1, 2];
const ofDay = (player: Player, part: Part) => partTally(player, part, 'wishes', EPointCycleType.DAILY);

/** A new turn may begin with some draws already counted. */
function wishIn({ view }: Player, { activityId, turn }: Part): EventWish {
  const { id = 0, curNum = 0, round = 0 } = view.eventWishes[activityId] ?? {};
  const isNewTurn = round !== turn.round;
  return { id, curNum: isNewTurn ? Math.max(curNum, headStartOf(activityId)) : curNum, round: turn.round };
}

function stateOf(player: Player, part: Part): WishState {
  const { [FREE]: free = 0, [CURRENCY]: buy = 0 } = countsOf(player, ofDay(player, part));
  const { id, curNum } = wishIn(player, part);
  return { id, curNum, free, buy, refreshTs: nextDayOf(player, part) };
}

templateKinds[ETemplateSubActivity.XIN_YUAN] = {
  record: (player, part) => ({ xinYuan: stateOf(player, part) }),

  setWish(player, part, itemId) {
    if (!wishOf(part.activityId, itemId)) return refuse(EStatusCode.INVALID_PARAM);
    player.data.eventWishes[part.activityId] = { ...wishIn(player, part), id: itemId };
  },

  drawWish(player, part, { num, spendType }) {
    const { activityId } = part;
    const state = stateOf(player, part);
    const [wish, prices] = [wishOf(activityId, state.id), wishPricesOf(activityId)];
    if (!wish || !prices || (num !== 1 && num !== 10)) return refuse(EStatusCode.INVALID_PARAM);
    const payment = paidWith(prices, drawsUsed(state), num, spendType, amountOf(player, prices.items[0][0]));
    if (!payment) return refuse(EStatusCode.NOT_ENOUGH_ITEM);
    const refusal = (cardOfItem(wish.itemId) && checkRoom(player, num)) ?? pay(player, payment.costs);
    if (refusal) return refusal;

    if (!payment.costs.length) addCount(player, ofDay(player, part), FREE, num);
    if (payment.paidDraws) addCount(player, ofDay(player, part), CURRENCY, payment.paidDraws);
    const { drawn, misses } = grantWishes(player, wish.row, num, state.curNum ?? 0);
    player.data.eventWishes[activityId] = { ...wishIn(player, part), curNum: misses };
    for (const hook of player.realm.hooks('onWish')) hook(player, activityId, num);
    return drawn.map(([id, count]) => ({ id, num: count }));
  },
};

/** The rich account wishes for the nine dragons of fire, for the god of the candle and for a guest. */
const RICH_WISHES = {
  [ETemplateActivityId.SHEN_QI]: { id: 7003, curNum: 18, round: 0 },
  [ETemplateActivityId.SHEN_KA]: { id: 1_414_201, curNum: 0, round: 0 },
  [ETemplateActivityId.LDHD]: { id: 57_201, curNum: 34, round: 0 },
};

export default system({ start: ({ rich }) => ({ eventWishes: rich ? { ...RICH_WISHES } : {} }) });
