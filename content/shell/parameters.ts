import { parameters } from '../parameters';
import { pointId } from './points';

/** The start of the game, its guide, and the speed of battles. */
export default parameters({
  /** Seconds until the opening of a new character can be skipped. */
  createRoleFristTime: 3,
  skipGuideLv: 10,

  skipUnlock: [[pointId('actorLevel'), 8]],
  skipPrivilege: 4,
  skipPtUnlock: 1,
  guideFightTimes: 1,

  /** Rewards of the host platforms. */
  zhuoMianReward: [[202, 100], [1101, 5]],
  xiaLaReward: [[202, 50], [201, 10000]],
  xiaLaReward2: [[201, 10000], [1201, 2]],
  teQuanReward: [[202, 50], [1001, 5]],

  /** The reward for each unlocked feature. */
  funcNoticeReward: [[202, 20], [201, 5000]],

  rankingLikeNum: 3,
  rankingLikeReward: [[201, 2000]],
  cashCoupon: [[2226, 1, 1]],
}); // prettier-ignore
