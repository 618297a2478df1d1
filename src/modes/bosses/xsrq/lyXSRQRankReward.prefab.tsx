import { ETileListView, ref } from '@/ui/kit';
import { OwnPrize, PrizeList } from '../kit/prizeRow';
import { LyXSRQRankReward } from './lyXSRQRankReward';

export default (
  <node name="lyXSRQRankReward">
    <LyXSRQRankReward content={ref('content')} SV={ref('list', ETileListView)} />
    <node name="content" width={600} height={900}>
      <PrizeList top={8} bottom={170} />
      <OwnPrize tid="XSRQ_OWN_RANK" y={-384} />
    </node>
  </node>
);
