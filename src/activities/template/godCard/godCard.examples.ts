import type { LayerExamples } from '@/ui/frame/base/layers';
import { userMgr } from '@/player/userMgr';
import { godCardInfo } from './godCardMgr';
import { boxesOf, loanedCard } from './godCardRules';

export default {
  lyActivityRewardTask: () => ({ chapterItems: boxesOf(), activityId: godCardInfo().activityId }),
  lyShenKaChallengeRecord: () => ({ activityId: godCardInfo().activityId, sendCB: () => {} }),
  lyShenKaChallengeRecordShared: () => ({ fightId: `${userMgr.uid}-302` }),
  lyShenKaTryOutResonate: () => ({ tryOutCard: { id: loanedCard() }, resonateUID: 'first-3202' }),
} satisfies LayerExamples;
