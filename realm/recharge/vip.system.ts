import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { EStatusCode } from '@/core/constants/statusCode';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import { vipLevelOf, vipMonthCardStatus } from '@/recharge/rechargeRules';
import type { RechargeVip } from '@/recharge/rechargeTypes';
import { momentOf } from '../server/days';
import { give, pay } from '../server/goods';
import type { Player } from '../server/player';
import { refuse, system } from '../server/system';
import { notifyRecharge, rechargeDataOf } from './rechargeData';

declare module '../server/system' {
  interface PlayerRecord {
    vip: Omit<RechargeVip, 'lv'>;
  }
}

/** Only money earns VIP points; vouchers earned theirs when they were bought. */
const POINTS_PER_MONEY = 10;

export const vipLvOf = ({ view }: Player): number => vipLevelOf(view.vip.jf);

export function earnVipPoints({ data }: Player, money: number): void {
  data.vip.jf += money * POINTS_PER_MONEY;
}

export default system({
  start: ({ rich }) => ({ vip: { jf: rich ? 6800 : 0, receivedIds: [] } }),

  rechargeParts: {
    vip: (player) => ({ ...player.view.vip, lv: vipLvOf(player) }),
  },

  routes: {
    [ChongZhiProto.BUY_VIP_GIFT](player, { vip = -1 }) {
      const { gift, price = [] } = gxls.getter.getByIdAndName(EXlsName.VIP_BASE, vip) ?? {};
      if (!gift) return refuse(EStatusCode.INVALID_PARAM);
      if (vip > vipLvOf(player)) return refuse(EStatusCode.CONDITION_NOT_MET);
      if (player.view.vip.receivedIds.includes(vip)) return refuse(EStatusCode.ALREADY_RECEIVED);
      const refusal = pay(player, price);
      if (refusal) return refusal;
      player.data.vip.receivedIds.push(vip);
      give(player, goodsOf(gift));
      return notifyRecharge(player, 'vip');
    },

    /** The reward is that of the player's level, whichever level the request names. */
    [ChongZhiProto.GET_VIP_MONTH_CARD_REWARD](player) {
      const status = vipMonthCardStatus(rechargeDataOf(player), player.realm.now());
      if (status === EReceiveStatus.UNFINISHED) return refuse(EStatusCode.CONDITION_NOT_MET);
      if (status === EReceiveStatus.RECEIVED) return refuse(EStatusCode.ALREADY_RECEIVED);
      player.data.vip.receivedTs = momentOf(player.realm.now());
      notifyRecharge(player, 'vip');
      const level = gxls.getter.getByIdAndName(EXlsName.VIP_BASE, vipLvOf(player));
      return { reward: give(player, goodsOf(level?.monthCardReward)).items };
    },
  },
});
