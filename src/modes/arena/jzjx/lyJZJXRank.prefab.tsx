import { TapScreen } from '@/ui/kit';
import { LyJZJXRank } from './lyJZJXRank';

export default (
  <TapScreen
    name="lyJZJXRank"
    layer={LyJZJXRank}
    scene="ninthHeaven"
    pages={[
      { layerName: 'pfJZJXRank', tid: 'TRIAL_RANKING', btnSpf: ['ui:icon-podium'] },
      { layerName: 'pfJZJXRankReward', tid: 'LYLLARENAREWARDS_2', btnSpf: ['ui:icon-trophy-cup'] },
      { layerName: 'pfJZJXRankReward2', tid: 'LYLLARENAREWARDS_1', btnSpf: ['ui:icon-present'] },
    ]}
  />
);
