import { ref } from '@/ui/kit';
import { LyWMZBRank } from './lyWMZBRank';

export default (
  <node name="lyWMZBRank">
    <LyWMZBRank
      content={ref('content')}
      tapInfos={[
        { layerName: 'pfWMZBRankSingle', tid: 'LYWMZB_PERSONS' },
        { layerName: 'pfWMZBRankSingle', tid: 'LYWMZB_SECTS' },
      ]}
    />
    <node name="content" width={600} height={850} />
  </node>
);
