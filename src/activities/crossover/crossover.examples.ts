import { ERankingType } from '@/core/constants/rankings';

export default {
  lyIPLinkRank: { rankType: ERankingType.TSRQ },
  lyIPLinkXKJSBuyZL: { payId: 2850100, subActivityID: 5003 },
  lyIPLinkYaotaSaoDangTips: { sdID: 3, free: 2, buy: 4, costFunc: (num: number) => [[202, 20 * num]], cb: () => {} },
};
