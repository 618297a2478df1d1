import { ETileListView, ref } from '@/ui/kit';
import { PrizeList } from '../kit/prizeRow';
import { LyJZFYReward } from './lyJZFYReward';

export default (
  <node name="lyJZFYReward">
    <LyJZFYReward content={ref('content')} sv={ref('list', ETileListView)} />
    <node name="content" width={600} height={848}>
      <PrizeList top={8} bottom={8} />
    </node>
  </node>
);
