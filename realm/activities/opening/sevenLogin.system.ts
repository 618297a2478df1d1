import { NormalActivityProto } from '@/activities/activityProto';
import { goodsOfDay, LOGIN_DAYS } from '@/activities/opening/gifts/sevenLoginRules';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { checkRoom } from '../../cards/ownCards';
import { kindOf } from '../../server/goods';
import { addCount, claimedIds, claimOnce, claimReply, type LastingTally } from '../../server/limits';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { notifyNormal } from '../activities';
import { EBagType } from '@/core/constants/bagTypes';

const claims: LastingTally = { key: 'sevenLogin', per: 'ever' };

/** The days on which the player has logged in, seven at most. */
function daysOf({ view }: Player): number {
  const days = view.point[gxls.getter.getPointType(EPointKey.LOGIN_DAY, EPointCycleType.FOREVER)] ?? 0;
  return Math.min(LOGIN_DAYS, days);
}

export default system({
  /** The test account has taken its first reward, so that no pop-up greets it. */
  created(player) {
    if (player.view.rich) addCount(player, claims, 1, 1);
  },

  normalRecords: {
    sevenLogin: (player) => ({ day: daysOf(player), receivedIds: claimedIds(player, claims) }),
  },

  onPoint(player, key) {
    if (key === EPointKey.LOGIN_DAY && claimedIds(player, claims).length < LOGIN_DAYS)
      notifyNormal(player, 'sevenLogin');
  },

  routes: {
    [NormalActivityProto.SEVEN_LOGIN](player, { day = 0 }) {
      const row = gxls.getter.getByIdAndName(EXlsName.SEVEN_LOGIN, day);
      if (!row) return refuse(EStatusCode.INVALID_PARAM);
      const goods = goodsOfDay(row);
      const refusal = kindOf(goods[0]) === EBagType.CARD ? checkRoom(player, 1) : undefined;
      if (refusal) return refusal;
      return claimReply(
        claimOnce(player, claims, [day], () => ({ isEarned: day <= daysOf(player), goods: [goods] })),
        () => notifyNormal(player, 'sevenLogin'),
      );
    },
  },
});
