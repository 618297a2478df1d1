/** Prayers at the tower. Each brings one gift of a floor. */
import { FestivalActivityPrayTowerProto } from '@/activities/festival/festivalProto';
import { floorsOf } from '@/activities/festival/tower/prayRules';
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { drawPricesOf } from '@/activities/template/drawCosts';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { ETemplateActivityId } from '@/core/constants/activities';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomWeight } from '@/core/math/random';
import { give, pay } from '../../server/goods';
import { Refusal, refuse, system } from '../../server/system';
import { addDraws } from '../template/lottery';
import { notifyTemplate, openPart } from '../template/template';

const FESTIVAL = ETemplateActivityId.DXJRHD;

export default system({
  routes: {
    /** `randomLayer` is the highest floor that lit up, counted from 1 at the top. */
    [FestivalActivityPrayTowerProto.BUY_PRAY_TOWER](player, { num = 0 }) {
      const part = openPart(player, FESTIVAL, { kind: ETemplateSubActivity.LOTTERY });
      if (part instanceof Refusal) return part;
      const floors = floorsOf(part.row).map((floor, index) => ({ ...floor, index }));
      const prices = floors[0] && drawPricesOf(floors[0].id);
      if (!prices || (num !== 1 && num !== 10)) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = pay(player, [prices.items[num === 1 ? 0 : 1]]);
      if (refusal) return refusal;
      addDraws(player, part, num);
      const lit = getRandomWeight(floors, num);
      const gifts = lit.flatMap(({ rewards }) =>
        getRandomWeight(rewards.map(([id, count, weight]) => ({ goods: [id, count] satisfies Goods, weight }))),
      );
      const { items } = give(player, gxls.getter.addXlsGoods(gifts.map(({ goods }) => goods)));
      notifyTemplate(player, FESTIVAL, 'lottery');
      return { randomLayer: Math.min(...lit.map(({ index }) => index)) + 1, reward: items };
    },
  },
});
