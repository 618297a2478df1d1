import { TapScreen } from '@/ui/kit';
import { LyYFYKRanking } from './lyYFYKRanking';

export default (
  <TapScreen
    name="lyYFYKRanking"
    layer={LyYFYKRanking}
    scene="mines"
    pages={[
      { layerName: 'pfYFYKRank', tid: 'LYYFYKRANKING_0', btnSpf: ['ui:icon-podium'] },
      { layerName: 'pfYFYKRankReward', tid: 'LYYFYKRANKING_1', btnSpf: ['ui:icon-present'] },
      { layerName: 'pfYFYKSectRank', tid: 'LYYFYKRANKING_5', btnSpf: ['ui:icon-temple-gate'] },
      { layerName: 'pfYFYKSectRankReward', tid: 'LYYFYKRANKING_6', btnSpf: ['ui:icon-trophy-cup'] },
    ]}
  />
);
