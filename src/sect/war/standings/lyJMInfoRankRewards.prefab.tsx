import { PrizeList } from '@/modes/bosses/kit/prizeRow';
import { ETileListView, ref } from '@/ui/kit';
import { LyJMInfoRankRewards } from './lyJMInfoRankRewards';

export default (
  <node name="lyJMInfoRankRewards">
    <LyJMInfoRankRewards content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={860}>
      <PrizeList top={8} bottom={8} />
    </node>
  </node>
);
