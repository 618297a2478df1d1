import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { addDays } from '@/core/time/days';
import { isSubscribed } from '@/recharge/rechargeRules';
import type { RechargeData } from '@/recharge/rechargeTypes';
import { subscriptionHead, subscriptionTerms } from '@/recharge/welfare/welfareRules';
import { refuse, system } from '../../server/system';

declare module '../../server/system' {
  interface PlayerRecord {
    subscription: NonNullable<RechargeData['subscriptionCard']>;
  }
}

const daysOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.SUBSCRIPTION_CARD, id)?.days ?? 0;

export default system({
  start: () => ({ subscription: {} }),

  rechargeParts: {
    subscriptionCard: ({ view }) => view.subscription,
  },

  products: {
    [ERechargeType.SUBSCRIPTION_CARD]: {
      offer({ view: { subscription }, realm }, { row }) {
        const [contents] = subscriptionTerms();
        if (!contents || isSubscribed(subscription, realm.now())) return refuse(EStatusCode.SOLD_OUT_FOR_NOW);
        const once = subscription.payed ? [] : [...goodsOf(contents.limitReward), ...subscriptionHead()];
        const bonus = contents.addReward.flatMap(([days, reward]) => (daysOf(row.id) >= days ? goodsOf(reward) : []));
        return [...once, ...goodsOf(contents.reward), ...bonus];
      },
      deliver({ data, realm }, { row }) {
        data.subscription = { payed: true, startTs: realm.now(), endTs: addDays(realm.now(), daysOf(row.id)) };
      },
    },
  },
});
