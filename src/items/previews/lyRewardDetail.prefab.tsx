import { ink, ref, Rich, TextButton } from '@/ui/kit';
import { GoodsRow, GoodsRowView } from '../kit';
import { LyRewardDetail } from './lyRewardDetail';

export default (
  <node name="lyRewardDetail">
    <LyRewardDetail content={ref('content')} goods={ref('goods', GoodsRowView)} />
    <node name="content" width={600} height={330}>
      <Rich name="des" imageAtlas="items" top={4} width={560} height={76} color={ink.dark} />
      <GoodsRow width={570} cell={100} gap={40} align="center" y={14} />
      <TextButton name="btnOK" tid="OK" bottom={16} />
    </node>
  </node>
);
