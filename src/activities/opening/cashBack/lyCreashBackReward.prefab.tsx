import { GoodsRow } from '@/items/kit';
import { ink, ref, Rich, size, TextButton } from '@/ui/kit';
import { LyCreashBackReward } from './lyCreashBackReward';

export default (
  <node name="lyCreashBackReward">
    <LyCreashBackReward content={ref('content')} />
    <node name="content" width={580} height={380}>
      <Rich name="lb_tip" top={10} size={size.body} color={ink.dark} width={540} height={110} />
      <GoodsRow width={560} align="center" gap={20} y={-6} />
      <TextButton name="btnno" tid="CANCLE" metal="jade" bottom={6} left={24} width={240} />
      <TextButton name="btnOK" tid="OK" bottom={6} right={24} width={240} />
    </node>
  </node>
);
