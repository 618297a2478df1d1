import { ink, Note, Panel, ref, size, Text, Title } from '@/ui/kit';
import { GearSlot } from '../kit';
import { LyFubaoQuenchYuLan } from './lyFubaoQuenchYuLan';

export default (
  <node name="lyFubaoQuenchYuLan">
    <LyFubaoQuenchYuLan content={ref('content')} />
    <node name="content" width={620} height={560}>
      {[1, 2, 3].map((level) => (
        <Panel name={`row${level}`} ground="dialog" y={360 - 160 * level} width={600} height={152}>
          <GearSlot x={-220} />
          <Note name="step" x={-144} y={44} align="left" />
          <Title name="tName" x={-144} y={4} align="left" width={420} height={42} size={size.large} />
          <Text name="desc" x={-144} y={-38} align="left" size={24} />
        </Panel>
      ))}
      <Text tid="LYFUBAOQUENCHYULAN_1" y={-238} width={580} size={size.small} color={ink.darkFaint} />
    </node>
  </node>
);
