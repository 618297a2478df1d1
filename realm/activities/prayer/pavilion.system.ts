/** The treasure pavilion. Each exchange gives one of the goods of the treasure's pool, a nobler one less often. */
import { XunBaoProto } from '@/activities/prayer/xunBaoTypes';
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomWeight } from '@/core/math/random';
import { give, isCount, pay } from '../../server/goods';
import { isLinkOpen } from '../../server/links';
import { isReached } from '../../server/points';
import { refuse, system } from '../../server/system';

const weightOf = (item: number) => 2 ** -(gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, item)?.quality ?? 1);

export default system({
  routes: {
    [XunBaoProto.KAI_QI_XUN_BAO](player, { id = 0, num = 1 }) {
      const treasure = gxls.getter.getByIdAndName(EXlsName.TREASURE_PARA, id);
      if (!treasure || !isCount(num, treasure.max)) return refuse(EStatusCode.INVALID_PARAM);
      if (!isLinkOpen(player, 'lyXBMain')) return refuse(EStatusCode.NOT_OPEN);
      if (!isReached(player, treasure.point ?? 0, treasure.para ?? 0)) return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = pay(player, gxls.getter.arrayMultiplyByTimes(treasure.spend1.slice(0, 1), num));
      if (refusal) return refusal;
      const pool = goodsOf(treasure.reward).map((goods) => ({ goods, weight: weightOf(goods[0]) }));
      const won = getRandomWeight(pool, num).map(({ goods }) => goods);
      return { reward: give(player, gxls.getter.addXlsGoods(won)).items };
    },
  },
});
