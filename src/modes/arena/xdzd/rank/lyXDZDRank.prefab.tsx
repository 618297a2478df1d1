/*
 * Sets up the ranking screen with two tabs, the ranking itself and the rewards for its places.
 */
import { TapScreen } from '@/ui/kit';
import { LyXDZDRank } from './lyXDZDRank';

export default (
  <TapScreen
    name="lyXDZDRank"
    layer={LyXDZDRank}
    scene="tournament"
    pages={[
      { layerName: 'pfXDZDRank', tid: 'TRIAL_RANKING', btnSpf: ['ui:icon-podium'] },
      { layerName: 'pfXDZDRankReward', tid: 'LYXLDC_REWARDS', btnSpf: ['ui:icon-trophy-cup'] },
    ]}
  />
);
