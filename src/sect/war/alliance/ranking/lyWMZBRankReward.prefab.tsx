import { ref } from '@/ui/kit';
import { LyWMZBRankReward } from './lyWMZBRank';

export default (
  <node name="lyWMZBRankReward">
    <LyWMZBRankReward
      content={ref('content')}
      tapInfos={[
        { layerName: 'pfWMZBRankRewardSingle', tid: 'LYWMZB_PERSONS' },
        { layerName: 'pfWMZBRankRewardSingle', tid: 'LYWMZB_SECTS' },
      ]}
    />
    <node name="content" width={600} height={850} />
  </node>
);
