import { ETileListView, ref } from '@/ui/kit';
import { OwnPrize, PrizeList } from '../kit/prizeRow';
import { LyActivityRewardsYuLan } from './lyActivityRewardsYuLan';

export default (
  <node name="lyActivityRewardsYuLan">
    <LyActivityRewardsYuLan content={ref('content')} sv={ref('list', ETileListView)} />
    <node name="content" width={600} height={780}>
      <PrizeList top={8} bottom={170} />
      <OwnPrize tid="XSRQ_SERVER" y={-324} />
    </node>
  </node>
);
