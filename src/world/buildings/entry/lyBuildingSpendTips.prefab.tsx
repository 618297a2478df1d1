/*
 * Lays out the unlock dialog: a line of text, the cost drawn as cells, and the one button that
 * pays.
 */
import { CostLine } from '@/items/kit';
import { ink, ref, Text, TextButton } from '@/ui/kit';
import { LyBuildingSpendTips } from './lyBuildingSpendTips';

export default (
  <node name="lyBuildingSpendTips">
    <LyBuildingSpendTips content={ref('content')} />
    <node name="content" width={600} height={380}>
      <Text name="lbDesc" top={12} width={540} height={84} color={ink.dark} />
      <CostLine cells onPaper top={112} />
      <TextButton name="btnPay" tid="BUILDING_UNLOCK" bottom={24} width={260} />
    </node>
  </node>
);
