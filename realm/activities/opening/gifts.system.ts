import { ActivityProto, NormalActivityProto } from '@/activities/activityProto';
import { summonsGifts } from '@/activities/opening/gifts/giftRules';
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { onlineMsOf } from '../../player/visits.system';
import { claimedIds, claimOnce, claimReply, type LastingTally } from '../../server/limits';
import type { Player } from '../../server/player';
import { system } from '../../server/system';
import { claimedPrizes, claimPrizes, type Prizes } from '../../social/prizes';
import { notifyNormal } from '../activities';

const MINUTE_MS = 60_000;
const onlineClaims: LastingTally = { key: 'online', per: 'ever' };

const summonsToday = ({ view }: Player): number =>
  view.point[gxls.getter.getPointType(EPointKey.ANY_CARD, EPointCycleType.DAILY)] ?? 0;

const forSummons: Prizes = {
  layer: 'lyInfinteCallMain',
  until: 'day',
  tally: () => ({ key: 'infiniteCall', per: 'day' }),
  all: (player) => summonsGifts().map(({ id, goods }) => ({ id, isEarned: summonsToday(player) >= id, goods })),
  unclaimed: 'mailed',
};

export default system({
  prizes: [forSummons],

  normalRecords: {
    infiniteCall: (player) => ({
      num: summonsToday(player),
      receivedIds: claimedPrizes(player, forSummons),
    }),
    onlineReward: (player) => ({ receivedIds: claimedIds(player, onlineClaims) }),
  },

  routes: {
    [NormalActivityProto.ONLINE_REWARD](player, { ids = [] }) {
      const minutes = onlineMsOf(player) / MINUTE_MS;
      const result = claimOnce(player, onlineClaims, ids, (id) => {
        const row = gxls.getter.getByIdAndName(EXlsName.ONLINE_REWARD, id);
        return row && { isEarned: row.time <= minutes, goods: goodsOf(row.reward) };
      });
      return claimReply(result, () => notifyNormal(player, 'onlineReward'));
    },

    [ActivityProto.GET_INFINITECALL_INFO]: (player) => player.realm.lists.normalRecords.infiniteCall!(player),

    [ActivityProto.GET_INFINITECALL_REWARD](player, { id = 0 }) {
      return claimReply(claimPrizes(player, forSummons, [id]), () => notifyNormal(player, 'infiniteCall'));
    },
  },
});
