/** Driving off the spirit: firecrackers for coins, which count for a ranking and pay at the stall. */
import { FestivalAvtivityQXCHProto } from '@/activities/festival/festivalProto';
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { gxls } from '@/config/gxls';
import { ETemplateActivityId } from '@/core/constants/activities';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { EShopId } from '@/items/shop/shopTypes';
import { give, isCount, pay } from '../../server/goods';
import { Refusal, refuse, system } from '../../server/system';
import { setScore } from '../../social/rankings';
import { shopOfTemplate } from '../template/shops';
import { openPart } from '../template/template';

const FESTIVAL = ETemplateActivityId.DXJRHD;
const BOARD = ERankingType.DXJRHD_QXCS_BF;

export default system({
  shopRules: {
    [EShopId.DXJRHD]: shopOfTemplate(FESTIVAL),
  },

  routes: {
    [FestivalAvtivityQXCHProto.BUY_QXCH](player, { id = 0, num = 0 }) {
      const part = openPart(player, FESTIVAL, { kind: ETemplateSubActivity.SHOPS });
      if (part instanceof Refusal) return part;
      const { integralConsume, integralGet } = gxls.getter.getGreatFestiBase();
      const index = integralConsume.findIndex(([item]) => item === id);
      const [price, coins] = [integralConsume[index], integralGet[index]];
      if (!price || !coins || !isCount(num, 1e4)) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = pay(player, gxls.getter.arrayMultiplyByTimes([price], num));
      if (refusal) return refusal;
      setScore(player, BOARD, (before) => before + coins[1] * num);
      return { reward: give(player, gxls.getter.arrayMultiplyByTimes([coins], num)).items };
    },
  },
});
