import { GoodsRow } from '@/items/kit';
import { ref, TextButton } from '@/ui/kit';
import { LyYunshiReward } from './lyYunshiReward';

export default (
  <node name="lyYunshiReward">
    <LyYunshiReward content={ref('content')} />
    <node name="content" width={520} height={260}>
      <GoodsRow width={500} align="center" gap={35} top={24} />
      <TextButton name="btnOK" tid="OK" bottom={8} width={260} />
    </node>
  </node>
);
