import { Bar, ink, ItemCell, ref, SignButton, size, Text, TextButton } from '@/ui/kit';
import { CostLine } from '@/items/kit';
import { Comparison } from './comparison';
import { LyFuBaoChongZhu } from './lyFuBaoChongZhu';

export default (
  <node name="lyFuBaoChongZhu">
    <LyFuBaoChongZhu content={ref('content')} />
    <node name="content" width={636} height={920}>
      <ItemCell name="jade" x={-246} y={396} />
      <Text name="tName" x={-172} y={420} align="left" width={400} height={40} size={size.large} bold />
      <TextButton name="btnPreview" tid="LYSMCARDGFYULAN_0" metal="jade" small x={-82} y={366} width={180} />
      <SignButton name="btnRules" sign="help" x={272} y={420} />
      <Comparison tid="GEAR_RESULT" y={54} />
      <node name="lucky" y={-248}>
        <Text name="luckyTip" size={size.small} color={ink.darkFaint} />
        <Bar y={-36} width={480} look="gold" text="" />
      </node>
      <CostLine onPaper y={-338} />
      <TextButton name="btnSave" tid="GEAR_SAVE" metal="jade" x={-146} y={-410} width={268} />
      <TextButton name="btnRecast" x={146} y={-410} width={268} />
    </node>
  </node>
);
