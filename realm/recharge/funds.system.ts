import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { addDays, getDayStartTime } from '@/core/time/days';
import { dueFundDays, EFundType } from '@/recharge/funds/fundRules';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import type { Fund } from '@/recharge/rechargeTypes';
import { give } from '../server/goods';
import type { Player } from '../server/player';
import { refuse, system } from '../server/system';
import type { Product } from './products';
import { notifyRecharge } from './rechargeData';

declare module '../server/system' {
  interface PlayerRecord {
    funds: { th?: Fund; hh?: Fund };
  }
}

const keys = { [EFundType.TH]: 'th', [EFundType.HH]: 'hh' } as const;
const rewardsOf = (type: EFundType) => gxls.getter.getByIdAndName(EXlsName.WELFARE_FUND, type)?.reward ?? [];

function productOf(type: EFundType): Product {
  return {
    offer: (_player, { row }) => goodsOf(row.reward),
    deliver({ data, realm }) {
      const startTs = realm.now();
      const endTs = addDays(getDayStartTime(startTs), rewardsOf(type).length);
      data.funds[keys[type]] = { id: type, payed: true, startTs, endTs, receiveDays: [] };
    },
  };
}

/** Claims one day, or all that are due. */
function claim(player: Player, type: EFundType, day: number | undefined) {
  const fund = player.data.funds[keys[type]];
  const days = dueFundDays(fund, type, player.realm.now()).filter((due) => !day || due === day);
  if (!fund || !days.length) return refuse(EStatusCode.CONDITION_NOT_MET);
  (fund.receiveDays ??= []).push(...days);
  notifyRecharge(player, 'fundManager');
  const goods = rewardsOf(type).filter((_, index) => days.includes(index + 1));
  return { days, reward: give(player, gxls.getter.addXlsGoods(goods)).items };
}

export default system({
  start: () => ({ funds: {} }),
  products: { [ERechargeType.FUND_TH]: productOf(EFundType.TH), [ERechargeType.FUND_HH]: productOf(EFundType.HH) },

  rechargeParts: {
    fundManager: ({ view }) => view.funds,
  },

  routes: {
    [ChongZhiProto.GET_RECEIVE_TH]: (player, { day }) => claim(player, EFundType.TH, day),
    [ChongZhiProto.GET_RECEIVE_HH]: (player, { day }) => claim(player, EFundType.HH, day),
  },
});
