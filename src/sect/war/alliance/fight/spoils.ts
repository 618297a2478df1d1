import { gutil_char, showRewardsByLY } from '@/game';
import type { ResponseOf } from '@/core/events/reply';
import { showRewardsTwoRow } from '@/ui/frame/helpers/rewards';
import type { WmzbProto } from '../wmzbProto';

export type Spoils = ResponseOf<typeof WmzbProto.FIGHT_JM_CITY>;

/** Shows what an attack has brought. What beaten defenders have dropped gets a row of its own. */
export function showSpoils({ reward = [], coreReward = [] }: Spoils): void {
  if (coreReward.length)
    showRewardsTwoRow({
      rewards1: reward,
      rewards2: coreReward,
      title1: gutil_char('LYWMZBCITYMAP_35'),
      title2: gutil_char('LYWMZBCITYMAP_36'),
    });
  else if (reward.length) showRewardsByLY(reward);
}
