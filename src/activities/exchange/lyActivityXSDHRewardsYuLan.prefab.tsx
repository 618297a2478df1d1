import { ETileListView, ref } from '@/ui/kit';
import { OwnPrize, PrizeList } from '@/modes/bosses/kit/prizeRow';
import { LyActivityXSDHRewardsYuLan } from './lyActivityXSDHRewardsYuLan';

export default (
  <node name="lyActivityXSDHRewardsYuLan">
    <LyActivityXSDHRewardsYuLan content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={860}>
      <PrizeList top={8} bottom={170} />
      <OwnPrize tid="XSDH_OWN_RANK" y={-364} />
    </node>
  </node>
);
