import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { addDays } from '@/core/time/days';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import type { PrivilegeRow } from '@/recharge/rechargeRows';
import { renewalOf } from '@/recharge/rechargeRules';
import { give, pay } from '../server/goods';
import { addCount, countsOf } from '../server/limits';
import type { Player } from '../server/player';
import { type Refusal, refuse, system } from '../server/system';
import { tallyOfPeriod } from './orders.system';
import { notifyRecharge } from './rechargeData';

declare module '../server/system' {
  interface Hooks {
    /** Runs when a privilege begins. */
    onPrivilegeGranted(player: Player): void;
  }
  interface PlayerRecord {
    /** When each privilege that was ever bought ends; 0 for never. */
    privileges: Record<number, number>;
  }
}

const cardOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.PRIVILEGE, id);
const tallyOf = (card: PrivilegeRow) => tallyOfPeriod('privilege', card.limitType);
const timesBought = (player: Player, card: PrivilegeRow) => countsOf(player, tallyOf(card))[card.id] ?? 0;

function refusalOf(player: Player, card: PrivilegeRow): Refusal | undefined {
  const { levelLimit = 1, openDay = 0, limit } = card;
  if (player.view.userInfo.lv < levelLimit || player.realm.openDay(player.sid) < openDay)
    return refuse(EStatusCode.NOT_OPEN);
  return timesBought(player, card) < limit ? undefined : refuse(EStatusCode.SOLD_OUT_FOR_NOW);
}

/** A privilege that is bought while it runs is extended. */
function grant(player: Player, card: PrivilegeRow): void {
  const { privileges } = player.data;
  privileges[card.id] = card.days ? addDays(Math.max(privileges[card.id] ?? 0, player.realm.now()), card.days) : 0;
  addCount(player, tallyOf(card), card.id, 1);
  for (const hook of player.realm.hooks('onPrivilegeGranted')) hook(player);
}

export default system({
  start: () => ({ privileges: {} }),

  rechargeParts: {
    privilege: (player) =>
      Object.entries(player.view.privileges).flatMap(([id, endTs]) => {
        const card = cardOf(Number(id));
        if (!card) return [];
        const refreshTs = renewalOf(card.limitType, player.realm.now());
        return { id: card.id, endTs, refreshTs, num: timesBought(player, card) };
      }),
  },

  products: {
    [ERechargeType.PRIVILEGE]: {
      offer(player, { row, giftId }) {
        const card = cardOf(giftId);
        if (card?.price !== row.id) return refuse(EStatusCode.INVALID_PARAM);
        return refusalOf(player, card) ?? goodsOf(card.reward);
      },
      deliver: (player, { giftId }) => grant(player, cardOf(giftId)!),
    },
  },

  routes: {
    [ChongZhiProto.GET_BUY_PRIVILEGE](player, { id = 0 }) {
      const card = cardOf(id);
      if (!Array.isArray(card?.price)) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = refusalOf(player, card) ?? pay(player, card.price);
      if (refusal) return refusal;
      grant(player, card);
      notifyRecharge(player, 'privilege');
      return { reward: give(player, goodsOf(card.reward)).items };
    },
  },
});
