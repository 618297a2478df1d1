import { ink, ref, Rich, Text, TextButton } from '@/ui/kit';
import { GoodsRow } from '../../kit/goodsRow';
import { LyMakeLianyuRewards } from './lyMakeLianyuRewards';

export default (
  <node name="lyMakeLianyuRewards">
    <LyMakeLianyuRewards content={ref('content')} />
    <node name="content" width={600} height={380}>
      <Text name="tips" top={8} width={560} height={64} color={ink.dark} />
      <GoodsRow name="rewardsLayout" y={48} cell={112} align="center" />
      <Rich name="curInterGralsTips" y={-54} color={ink.dark} />
      <TextButton name="btnGetRewards" tid="LYMAKELIANYUREWARD_4" width={240} bottom={16} />
    </node>
  </node>
);
