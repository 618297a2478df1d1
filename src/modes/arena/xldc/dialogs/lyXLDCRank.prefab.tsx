/*
 * Sets up the ranking dialog with two tabs, standings first and rewards second, over an empty
 * content node.
 */
import { ref } from '@/ui/kit';
import { LyXLDCRank } from './lyXLDCRank';

export default (
  <node name="lyXLDCRank">
    <LyXLDCRank
      content={ref('content')}
      tapInfos={[
        { layerName: 'pfXLDCRankSingle', tid: 'LYXLDC_4' },
        { layerName: 'pfXLDCRankRewardSingle', tid: 'LYXLDC_REWARDS' },
      ]}
    />
    <node name="content" width={600} height={860} />
  </node>
);
