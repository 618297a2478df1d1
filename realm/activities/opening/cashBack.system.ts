import { ActivityProto } from '@/activities/activityProto';
import type { FanLi } from '@/activities/activityTypes';
import type { Goods } from '@/config/tables';
import { EResourceId } from '@/core/constants/goods';
import { claimedIds, claimOnce, claimReply, type LastingTally } from '../../server/limits';
import type { Player } from '../../server/player';
import { system } from '../../server/system';

const claims: LastingTally = { key: 'cashBack', per: 'ever' };
/** The test account stands for a player who has spent money during the test. */
const MONEY = 648;
const [LAMP, CHOICE] = [1102, 1303];
const goods: Goods[] = [
  [EResourceId.XIAN_YU, 10 * MONEY],
  [LAMP, 10],
  [CHOICE, 1],
];

const cashBackOf = (player: Player): FanLi | undefined =>
  player.view.rich
    ? {
        money: MONEY,
        reward: goods.map(([id, num]) => ({ id, num })),
        isReceived: claimedIds(player, claims).length > 0,
      }
    : undefined;

export default system({
  login: (player) => ({ external: { fanLi: cashBackOf(player) } }),

  routes: {
    [ActivityProto.FANLI_REWARD](player) {
      const claim = claimOnce(player, claims, [1], () => ({ isEarned: !!player.view.rich, goods }));
      return claimReply(claim, () => player.notify({ activity: { fanLi: cashBackOf(player) } }));
    },
  },
});
