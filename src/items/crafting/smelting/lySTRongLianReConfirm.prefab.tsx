import { ink, ref, Text } from '@/ui/kit';
import { GoodsRow } from '../../kit/goodsRow';
import { Answers } from '../pieces';
import { LySTRongLianReConfirm } from './lySTRongLianReConfirm';

export default (
  <node name="lySTRongLianReConfirm">
    <LySTRongLianReConfirm content={ref('content')} />
    <node name="content" width={600} height={340}>
      <GoodsRow top={16} width={560} cell={104} align="center" />
      <Text name="des" y={-12} width={540} height={76} color={ink.dark} />
      <Answers />
    </node>
  </node>
);
