import { activityCards } from '@/activities/hub/activityCards';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';

/** The trials' cards in the activities hub, by their ACTIVE_SHOW row, with the red dot that each follows. */
const dots = {
  21: 'lyLLMain_lyLLZiYuanFuBen',
  22: 'lyLLMain_lyLLClimbingTower',
  23: 'lyLLMain_lyXinMoChallenge',
  24: 'lyLLMain_lySLMJMain',
  25: 'lyLLMain_lySGZCMain_lyBZSMain',
};

for (const [id, dot] of Object.entries(dots)) activityCards[Number(id)] = { hasDot: () => redPointMgr.getIsShow(dot) };
