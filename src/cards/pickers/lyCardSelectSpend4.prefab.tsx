import { ink, ref, Text } from '@/ui/kit';
import { CardPicker, CardPickerView } from '../kit';
import { LyCardSelectSpend4 } from './lyCardSelectSpend4';

export default (
  <node name="lyCardSelectSpend4">
    <LyCardSelectSpend4 content={ref('content')} picker={ref('picker', CardPickerView)} />
    <node name="content" width={624} height={856}>
      <Text name="tips" tid="PFZSDREPLACE_4" top={0} width={600} height={36} color={ink.darkFaint} />
      <CardPicker bottom={0} />
    </node>
  </node>
);
