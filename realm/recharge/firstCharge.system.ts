import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { ChongZhiProto } from '@/recharge/rechargeProto';
import { firstChargeDay, firstChargeTiers } from '@/recharge/rechargeRules';
import type { RechargeData } from '@/recharge/rechargeTypes';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { give } from '../server/goods';
import { isReached } from '../server/points';
import { refuse, system } from '../server/system';
import { notifyRecharge } from './rechargeData';

declare module '../server/system' {
  interface PlayerRecord {
    firstCharge: NonNullable<RechargeData['firstCharge']>;
  }
}

export default system({
  start: ({ rich, createTs }) => ({
    firstCharge: {
      receivedIds: [],
      startTs: Object.fromEntries(rich ? firstChargeTiers().map((tier) => [tier, createTs]) : []),
    },
  }),

  rechargeParts: {
    firstCharge: ({ view }) => view.firstCharge,
  },

  onPurchase(player) {
    const total = gxls.getter.getPointType(EPointKey.PAY_MULTI, EPointCycleType.FOREVER);
    for (const tier of firstChargeTiers())
      if (isReached(player, total, tier)) player.data.firstCharge.startTs[tier] ??= player.realm.now();
  },

  routes: {
    [ChongZhiProto.GET_FIRSTCHARGE_REWARD](player, { pay = 0 }) {
      const { firstCharge } = player.data;
      const today = firstChargeDay(pay, firstCharge, player.realm.now());
      const row = gxls.getter.getTempByIdAndName(EXlsName.TEMP_FIRST_CHARGE, pay)?.find(({ day }) => day === today);
      if (!row) return refuse(EStatusCode.CONDITION_NOT_MET);
      if (firstCharge.receivedIds.includes(row.id)) return refuse(EStatusCode.ALREADY_RECEIVED);
      firstCharge.receivedIds.push(row.id);
      notifyRecharge(player, 'firstCharge');
      return { reward: give(player, goodsOf(row.reward)).items };
    },
  },
});
