import { godCardInfo } from './godCardMgr';
import { boxesOf, loanedCard } from './godCardRules';

export default {
  lyActivityRewardTask: () => ({ chapterItems: boxesOf(), activityId: godCardInfo().activityId }),
  lyShenKaChallengeRecord: () => ({ activityId: godCardInfo().activityId, sendCB: () => {} }),
  lyShenKaTryOutResonate: () => ({ tryOutCard: { id: loanedCard() }, resonateUID: 'first-3202' }),
};
