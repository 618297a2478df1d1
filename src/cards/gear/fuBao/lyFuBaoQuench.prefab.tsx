import { ink, ref, SignButton, Sprite, Text } from '@/ui/kit';
import { CostButton } from '@/items/kit';
import { GearSlot } from '../kit';
import { Comparison } from './comparison';
import { LyFuBaoQuench } from './lyFuBaoQuench';

export default (
  <node name="lyFuBaoQuench">
    <LyFuBaoQuench content={ref('content')} />
    <node name="content" width={636} height={900}>
      <GearSlot name="before" x={-152} y={386} />
      <node y={386} width={48} height={48}>
        <Sprite frame="ui:sign-next" color={ink.darkTitle} />
      </node>
      <GearSlot name="after" x={152} y={386} />
      <SignButton name="btnPreview" sign="search" color={ink.darkTitle} x={272} y={410} />
      <Comparison tid="GEAR_QUENCHED" y={44} />
      <Text name="tip" y={-266} width={600} height={36} color={ink.dark} />
      <CostButton onPaper y={-374} width={300} />
    </node>
  </node>
);
