import { gxls } from '@/config/gxls';
import { getConfigByFilter, goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { addDays, getDayStartTime } from '@/core/time/days';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import type { MonthCardRow } from '@/recharge/rechargeRows';
import { monthCardStatus } from '@/recharge/rechargeRules';
import type { MonthCard } from '@/recharge/rechargeTypes';
import { midnightHere, momentOf } from '../server/days';
import { give } from '../server/goods';
import type { Player } from '../server/player';
import { refuse, system } from '../server/system';
import { notifyRecharge } from './rechargeData';

declare module '../server/system' {
  interface PlayerRecord {
    monthCards: Record<number, MonthCard | undefined>;
  }
}

const rowOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.MONTH_CARD, id);
const cardOf = ({ data }: Player, id: number) => (data.monthCards[id] ??= { endTs: 0, pay: 0, receivedTs: 0 });

/** A card ends at midnight, so that it has as many claims as days. A running card is extended. */
function activate(player: Player, { id, days }: MonthCardRow): void {
  const card = cardOf(player, id);
  card.endTs = addDays(Math.max(card.endTs, getDayStartTime(player.realm.now())), days);
}

export default system({
  start: ({ rich, createTs }) => {
    const running = { endTs: addDays(getDayStartTime(createTs), 21), pay: 0, receivedTs: 0 };
    const cards = getConfigByFilter(EXlsName.MONTH_CARD, ({ type }) => rich && type === 1);
    return { monthCards: Object.fromEntries(cards.map(({ id }) => [id, { ...running }])) };
  },

  rechargeParts: {
    monthCard: ({ view }) => view.monthCards,
  },

  newDay({ data }) {
    for (const card of Object.values(data.monthCards)) if (card?.endTs) card.endTs = midnightHere(card.endTs);
  },

  // Money counts towards an earned card only while that card doesn't run. A large sum buys several months at once.
  onPurchase(player, { money }) {
    if (!money) return;
    for (const row of getConfigByFilter(EXlsName.MONTH_CARD, ({ needPay }) => !!needPay)) {
      const card = cardOf(player, row.id);
      if (card.endTs > player.realm.now()) continue;
      card.pay += money;
      for (; card.pay >= row.needPay!; card.pay -= row.needPay!) activate(player, row);
    }
  },

  products: {
    [ERechargeType.MONTH_CARD]: {
      offer(_player, { row, giftId }) {
        const card = rowOf(giftId);
        if (card?.pay !== row.id) return refuse(EStatusCode.INVALID_PARAM);
        return row.isOpen ? goodsOf(card.payReturn) : refuse(EStatusCode.SALE_CLOSED);
      },
      deliver: (player, { giftId }) => activate(player, rowOf(giftId)!),
    },
  },

  routes: {
    [ChongZhiProto.GET_MONTHCARD_REWARD](player, { id = 0 }) {
      const row = rowOf(id);
      if (!row) return refuse(EStatusCode.INVALID_PARAM);
      const status = monthCardStatus(player.view.monthCards[id], player.realm.now());
      if (status === EReceiveStatus.UNFINISHED) return refuse(EStatusCode.CONDITION_NOT_MET);
      if (status === EReceiveStatus.RECEIVED) return refuse(EStatusCode.ALREADY_RECEIVED);
      cardOf(player, id).receivedTs = momentOf(player.realm.now());
      notifyRecharge(player, 'monthCard');
      return { reward: give(player, goodsOf(row.reward)).items };
    },
  },
});
